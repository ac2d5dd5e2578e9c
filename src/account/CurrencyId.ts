/** Ids of the currencies among the goods, by their names in the save. `diamond` is shown as soul crystals. */
export const CurrencyId = { gold: 1, diamond: 2, jetton: 4 } as const;
