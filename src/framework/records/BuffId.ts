/** Buffs that others ask for, or take away. All others are known by their class alone. */
export const BuffId = {
  /** Cut by the reaper: blows hurt more. */
  Cut: 20102,
  Bleeding: 20103,
  /** Catchers see and hear who carries it, wherever that is. */
  Revealed: 20202,
  /** By the thrown club. */
  Stunned: 20302,
  /** Walks after the catcher who pulls its strings. */
  Controlled: 20502,
  /** Wades through blood. */
  Slowed: 20601,
  /** By the gaze of death: no shield helps. */
  Doomed: 20801,

  /** By a potion, and by a mask. */
  Stealthy: 30105,
  Masked: 30202,
  Amulet: 30203,
  Doll: 30206,
  /** Catchers, by the four weapons; who is bound uses no skill. */
  Blinded: 30301,
  Deafened: 30302,
  Bound: 30304,

  /** A catcher whom the called robot holds, and the sign that the robot is there. */
  Held: 902001,
  Helped: 700101001,

  /** The hiders' own skills. Who is concealed isn't seen while it stands still; the clairvoyant know how all machines stand. */
  Concealed: 700201001,
  Shielded: 700301001,
  LongBreath: 700401001,
  Clairvoyant: 700501001,
  Handy: 700901001,
  Tough: 701001001,
  Lucky: 701101001,
} as const;
