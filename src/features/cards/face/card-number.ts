/** As a card shows them: fours from the left. */
export const groupCardNumber = (number: string): string[] => number.match(/.{1,4}/g) ?? ['']
