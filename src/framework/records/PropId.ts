/** Props that code asks for. All others are known by their rows alone. */
export const PropId = {
  HealthPotion: 30101,
} as const;
