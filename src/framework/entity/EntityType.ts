/** Kind of a character. */
export const EntityType = {
  /** Hider. */
  Player: 0,
  /** Hider that lost its soul, and now hunts. */
  Puppet: 1,
  /** Creature that a catcher calls. */
  Monster: 2,
  /** Catcher. */
  Boss: 3,
  /** Helper that a hider calls. */
  robot: 4,
} as const;

export type EntityType = (typeof EntityType)[keyof typeof EntityType];
