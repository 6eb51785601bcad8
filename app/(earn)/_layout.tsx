export { TabGroupLayout as default } from '@/navigation'
