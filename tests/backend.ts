import { backend } from '@backend/index'
import { openSession } from '@backend/core/sessions'
import { users } from '@backend/sample/people'
import { sendWith, type ResponseEnvelope } from '@/api/endpoint'
import { Refusal } from '@/api/refusal'
import { encodeQuery } from '@/utils/query'

/** Lets the endpoints be called as a user, straight at the stand-in back end. A refusal rejects with its message and code. */
export function callAs(userId: string, compId?: string) {
  const { token, mngToken } = openSession(users.get(userId)!, false, compId)
  sendWith(async (method, path, parameters, { isPC }) => {
    const hasBody = ['POST', 'PUT'].includes(method)
    const address = `/${isPC ? 'management' : 'merchant'}/test${path}${hasBody ? '' : `?${encodeQuery(parameters)}`}`
    const headers = { Authorization: `Bearer ${isPC ? mngToken : token}` }
    const request = { method, headers, body: hasBody ? JSON.stringify({ ver: '1', ...parameters }) : undefined }
    const reply = (await (await backend.request(address, request)).json()) as ResponseEnvelope
    if (!['000000', 200].includes(reply.code)) throw new Refusal(reply.msg, { data: reply })
    return reply
  })
}
