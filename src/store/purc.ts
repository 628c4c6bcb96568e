import { defineStore } from 'pinia'
import { ref } from 'vue'

export const usePurcStore = defineStore('purc', () => {
  /** seller of a purchase, as pages read it */
  const sellPerson = ref<Record<string, unknown>>({})
  return { sellPerson }
})
