import type { useNavigationContainerRef } from 'expo-router'

/** Done once the pages have changed. Two changes at once would leave a page in a browser's history. */
export const pagesChanged = (container: ReturnType<typeof useNavigationContainerRef>): Promise<void> =>
  new Promise((resolve) => {
    const stop = container.addListener('state', () => {
      stop()
      resolve()
    })
  })
