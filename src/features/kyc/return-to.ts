/** Where a check leads back to. Only the app's own pages count: "//" would begin another site's address. */
export const resolveKycReturnTo = (value: string | null | undefined): string | undefined => (value?.startsWith('/') && !value.startsWith('//') ? value : undefined)
