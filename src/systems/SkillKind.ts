/** Kinds of skills with a common cooldown. */
export const SkillKind = { Trans: 1, Traction: 2, Gift: 3, Attack: 4 } as const;

export type SkillKind = (typeof SkillKind)[keyof typeof SkillKind];
