export { hearsPage, pageScript } from './page-script'
