/*
 * Builds the Vue app with Pinia and first hands the endpoints their sender, which picks a request
 * function for each call by its `notoken` option.
 */
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { sendWith } from './api/endpoint'
import './static/app.css'
import { request } from './utils/request'
import { requestNotoken } from './utils/requestNotoken'

/** The app with its services, ready to be mounted. */
export function createTrelvo() {
  sendWith((method, path, parameters, options) =>
    (options.notoken ? requestNotoken : request)(method, path, parameters, options),
  )
  return createApp(App).use(createPinia())
}
