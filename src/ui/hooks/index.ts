export { DEBOUNCE_MS, useDebouncedValue } from './debounced-value'
export { useKeyboardHeight, useKeyboardVisible } from './keyboard'
export { useScrollFocusedInputIntoView } from './scroll-focused-input'
export { usePageSettled } from './page-settled'
