/*
 * Hands the hook's state to the modal, so callers pass nothing.
 */
import { CardTopUpHintModal } from '@/features/cards'
import { useTopUpHint } from './use-top-up-hint'

export const CardTopUpHint = () => <CardTopUpHintModal {...useTopUpHint()} />
