import { queryCustomSign } from '@/api/agreement'
import { answer } from './core/answer'
import { templateSigners } from './sample/forms'

answer(queryCustomSign, ({ templateCode }) => templateSigners.get(templateCode)?.signers ?? [])
