declare global {
  interface Window {
    /** Left by the platform's page tracker. */
    tracking?: { initPageLoad(): void }
  }
}

export {}
