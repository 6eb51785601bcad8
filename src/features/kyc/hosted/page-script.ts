/**
 * Wraps what shall run in an outside page before its own content. Phones keep no source of functions, so it is a text.
 * In it, `tell(message)` reaches the app as JSON, as soon as the app can hear it. The page never feels an error.
 */
export const pageScript = (body: string): string => `(function () {
  try {
    var unheard = []
    var send = function () {
      try {
        while (unheard.length) {
          window.ReactNativeWebView.postMessage(unheard[0])
          unheard.shift()
        }
      } catch (error) {
        setTimeout(send, 100)
      }
    }
    var tell = function (message) {
      if (unheard.push(JSON.stringify(message)) === 1) send()
    }
    ${body}
  } catch (error) {}
})();
true;`

/** For `pageScript`: passes on what the page posts to its own window. `pick` makes a message of `data`, or nothing. */
export const hearsPage = (pick: string): string => `
    window.addEventListener('message', function (event) {
      try {
        var data = event.data
        var message = data && (${pick})
        if (message) tell(message)
      } catch (error) {}
    })`
