/** People who use the app never see the kit's gallery. */
export const HAS_GALLERY: boolean = __DEV__
