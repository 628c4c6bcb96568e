import { freshRecords } from '@backend/core/records'
import { clearViews } from '@/platform/pages/views'
import './browser'

// Runs before each file of tests. Those that share a page start alike, whatever the last one has left.
freshRecords()
clearViews()
localStorage.clear()
