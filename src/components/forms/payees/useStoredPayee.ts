import { reactive } from 'vue'
import type { Payee } from '@/api/payee'
import type { Field } from '@/components/forms/template/fieldTypes'
import { useStoredForm } from '@/composables/useStoredForm'
import { replaceBy } from '@/utils/lay'

/**
 * A payee who is entered, or read and sent back whole.
 * @param rows those of his form
 * @param read gives what the form begins with, as he is stored now
 */
export function useStoredPayee<P extends Payee>(rows: Field<Payee>[], read: () => Promise<P>) {
  const payee = reactive({}) as P

  function put(other: P) {
    // Another bank empties the place of the account.
    payee.bank = other.bank
    replaceBy(payee, other)
  }

  return { ...useStoredForm<P>({ name: '收款人', record: payee, rows, read, put }), put }
}
