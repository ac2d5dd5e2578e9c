/** Colours of a power: `heart` in the centre, `rim` towards the edges. */
export interface Power {
  heart: string;
  rim: string;
}

/**
 * `satisfies` checks that every entry has both colours, while `as const` keeps the exact keys. A
 * plain Record type would accept a misspelt power when other modules take their colours from here.
 */
export const POWERS = {
  fire: { heart: "#ffd27a", rim: "#ff4a12" },
  water: { heart: "#b8f0ff", rim: "#1f6fe0" },
  wind: { heart: "#e4ffe6", rim: "#3fb98a" },
  thunder: { heart: "#fff4b0", rim: "#8a5bff" },
  holy: { heart: "#fff2c4", rim: "#e0a63a" },
  life: { heart: "#d8ffb8", rim: "#38b048" },
  cleansing: { heart: "#e8f4ff", rim: "#6ab0d8" },
  relic: { heart: "#f2d6ff", rim: "#8a4ad0" },
  hunger: { heart: "#ff8a8a", rim: "#a01028" },
  shadow: { heart: "#b48aff", rim: "#3a1a6a" },
  curse: { heart: "#d4ff7a", rim: "#4a8a1a" },
} as const satisfies Record<string, Power>;
