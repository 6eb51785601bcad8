/** Runs in a page before its own content and shows it in the dark, whatever look it asks for. */
export const DARK_SCHEME_SCRIPT = `(function () {
  try {
    var darken = function () {
      try {
        var meta = document.querySelector('meta[name="color-scheme"]')
        if (!meta && document.head) {
          meta = document.createElement('meta')
          meta.name = 'color-scheme'
          document.head.appendChild(meta)
        }
        if (meta) meta.content = 'dark'
      } catch (error) {}
    }
    document.addEventListener('DOMContentLoaded', darken)
    document.documentElement.style.colorScheme = 'dark'
    darken()
  } catch (error) {}
})();
true;`
