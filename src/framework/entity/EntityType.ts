/** What kind of character takes part in a match. */
export const EntityType = {
  /** A hider. */
  Player: 0,
  /** What a hider becomes without a soul. */
  Puppet: 1,
  /** A creature that a catcher calls. */
  Monster: 2,
  /** A catcher. */
  Boss: 3,
  /** A helper that a hider calls. */
  robot: 4,
} as const;

export type EntityType = (typeof EntityType)[keyof typeof EntityType];
