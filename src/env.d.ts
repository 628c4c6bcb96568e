/// <reference types="vite/client" />

interface ImportMetaEnv {
  /**
   * Any name with this prefix type-checks as a string, even an unset one.
   */
  readonly [setting: `VITE_${string}`]: string
}
