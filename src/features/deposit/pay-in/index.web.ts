export * from './route-screens'
