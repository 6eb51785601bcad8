const BLOCKED = ['AF', 'BY', 'CF', 'CN', 'CU', 'CD', 'ER', 'GW', 'IR', 'IQ', 'LB', 'LY', 'ML', 'MM', 'NI', 'KP', 'RU', 'SO', 'SS', 'SD', 'SY', 'VE', 'YE', 'ZW']

/** Whether the due-diligence provider serves people who pay their taxes there. */
export const isKycCountrySupported = (code: string | null | undefined): boolean => !BLOCKED.includes(code ?? '')
