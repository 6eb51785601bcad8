import { hearsPage, pageScript } from './page-script'

/** Passes on what an identity page says of its check, and tells once when it shows the issuer's error page. */
export const RAIN_HOSTED_INJECTION = pageScript(`
    ${hearsPage(`typeof data.method === 'string' && data.method.indexOf('idCheck.') === 0 && {
          method: data.method,
          code: data.code || null,
          reason: data.reason || null,
          error: data.error || null,
        }`)}

    var watch = function () {
      var hasFailed = function () {
        try {
          // Of a page that is hidden as a whole, browsers give the hidden text as well.
          var text = document.body.getClientRects().length ? document.body.innerText : ''
          return text.indexOf('Oops!') >= 0 && text.indexOf('We ran into an error') >= 0
        } catch (error) {
          return false
        }
      }
      var check = function () {
        if (!hasFailed()) return
        changes.disconnect()
        tell({ method: 'rain.pageError' })
      }
      var changes = new MutationObserver(check)
      changes.observe(document.documentElement, { childList: true, subtree: true })
      check()
    }
    if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', watch)
    else watch()`)
