import { playImpact } from '@/platform/haptics'

export const triggerSendConfirmGrab = () => playImpact('light')
export const triggerSendConfirmDetent = () => playImpact('soft')
export const triggerSendConfirmTarget = () => playImpact('medium')
export const triggerSendConfirmRayStart = () => playImpact('heavy')
