/** Whether the gallery stands apart from the app. On phones it opens inside: a link reaches the app when it has begun to start. */
export const GALLERY_STANDS_ALONE: boolean = false
