/**
 * Types imported MP4 and WebM files as video sources for expo-video.
 */
declare module '*.mp4' {
  const source: import('expo-video').VideoSource
  export default source
}

declare module '*.webm' {
  const source: import('expo-video').VideoSource
  export default source
}
