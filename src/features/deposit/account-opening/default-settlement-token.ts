/** The stablecoin that is offered first for what arrives in a currency. */
export const defaultSettlementToken = (currency: string): string => (currency.toUpperCase() === 'EUR' ? 'EURC' : 'USDC')
