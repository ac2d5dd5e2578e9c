/** Buffs that other code asks for by id. */
export const BuffId = {
  // On hiders, from catchers' skills
  /** Cut by the reaper: takes more harm from blows. */
  Cut: 20102,
  Bleeding: 20103,
  /** Hunters see and hear the hider everywhere. */
  Revealed: 20202,
  Stunned: 20302,
  /** Walks to the catcher that controls it. */
  Controlled: 20502,
  /** Gaze of death: shields don't help. */
  Doomed: 20801,

  // On hiders, from props
  /** Stealth potion. */
  Stealthy: 30105,
  Masked: 30202,
  Amulet: 30203,
  Doll: 30206,

  // On hunters, from weapons
  Blinded: 30301,
  Deafened: 30302,

  /** A catcher that the called robot holds. */
  Held: 902001,

  // On hiders, from their own skills
  /** Its robot is there. */
  Helped: 700101001,
  /** Invisible while it stands still. */
  Concealed: 700201001,
  Shielded: 700301001,
  /** Holds its breath longer. */
  LongBreath: 700401001,
  /** Knows the state of all machines. */
  Clairvoyant: 700501001,
  /** Better at machines. */
  Handy: 700901001,
  /** Takes less harm from blows. */
  Tough: 701001001,
  Lucky: 701101001,
} as const;
