/** Props that code asks for by id. */
export const PropId = {
  HealthPotion: 30101,
  StealthPotion: 30105,
  Mask: 30202,
  Eye: 30205,
  Doll: 30206,
  Mirror: 30207,
} as const;
