const UNSUPPORTED = ['BY', 'CN', 'CU', 'IN', 'IR', 'IQ', 'IL', 'MM', 'NP', 'NI', 'KP', 'RU', 'SY', 'TR', 'UA', 'VE', 'VN']

/** Whether the card issuer serves people who live there. */
export const isKycCountrySupported = (code: string | null | undefined): boolean => !UNSUPPORTED.includes(code ?? '')
