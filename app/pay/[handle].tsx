/** Whoever is signed in never comes here: the link has become a search before. Nobody else can pay. */
export { StartRedirect as default } from '@/navigation'
