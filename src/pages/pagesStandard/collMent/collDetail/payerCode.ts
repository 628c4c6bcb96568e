import { ref } from 'vue'
import { showModal } from '@/platform/dialog'
import { canScan, scanCode } from '@/platform/scan'
import { requestCameraPermission } from '@/utils/devicePermission'

/** The code on the payer's phone, typed where the camera can't read it. Nothing when the user cancels. */
export async function readPayerCode() {
  if (!canScan()) return typePayerCode()
  if (!(await requestCameraPermission())) return
  const code = await scanCode()
  return code === '' ? typePayerCode() : code
}

async function typePayerCode() {
  const code = ref('')
  const { confirm } = await showModal({
    title: '付款码',
    input: { text: code, placeholder: '请输入付款码下方的数字', missing: '请输入付款码' },
  })
  return confirm ? code.value.replaceAll(/\s/g, '') : undefined
}
