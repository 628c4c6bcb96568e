/*
 * Mounts a bare Vue page to measure the app against.
 */
import { createApp } from 'vue'
import Yardstick from './yardstick.vue'

createApp(Yardstick).mount('#app')
