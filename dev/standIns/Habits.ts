/** How well somebody plays. Times are ms. */
export interface Habits {
  /** From one look around to the next. */
  attention: number;
  /** By how much presses at machines miss their moment, as a rule. */
  clumsiness: number;
  /** Taps a second against a circle. */
  taps: number;
  /** Metres from which a catcher makes this player run. */
  caution: number;
  /** For how long it must be quiet before the player leaves a hide point. */
  patience: number;
  /** Metres that the player goes for a friend, or for something on the floor. */
  care: number;
  /** For how long a catcher waits beside a hide point into which its prey has slipped. */
  lurking: number;
  /** Knows what skills and props are for. */
  usesSkills: boolean;
}

export const beginner: Habits = {
  attention: 700,
  clumsiness: 110,
  taps: 4,
  caution: 7,
  patience: 5000,
  care: 15,
  lurking: 0,
  usesSkills: false,
};

export const expert: Habits = {
  attention: 250,
  clumsiness: 45,
  taps: 8,
  caution: 13,
  patience: 2500,
  care: 60,
  lurking: 12_000,
  usesSkills: true,
};
