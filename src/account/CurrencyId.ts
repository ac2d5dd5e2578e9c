/** The player's money by its ids among the goods, named as in his save. `diamond` is what players call soul crystals. */
export const CurrencyId = { gold: 1, diamond: 2, jetton: 4 } as const;
