import { USES_RUNTIME_FONTS } from '@/platform/fonts'

export type FontWeight = '400' | '500' | '600' | '700'

const RUNTIME_FACES: Record<string, string> = { 500: 'InterMedium', 600: 'InterSemiBold', 700: 'InterBold' }

/** A built-in family picks its face by the weight; faces loaded at run time have a name each. */
export const fontFamilyForWeight = (weight: string): string => (USES_RUNTIME_FONTS && RUNTIME_FACES[weight]) || 'Inter'
