/** Kinds of skills that cool down by themselves. */
export const SkillKind = { Trans: 1, Traction: 2, Gift: 3, Attack: 4 } as const;

export type SkillKind = (typeof SkillKind)[keyof typeof SkillKind];
