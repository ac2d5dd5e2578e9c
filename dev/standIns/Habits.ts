/** Skill level of a stand-in. Times are in ms. */
export interface Habits {
  /** Time between two decisions. */
  attention: number;
  /** Standard deviation of button presses in the timing game. */
  clumsiness: number;
  /** Taps a second to escape from a circle. */
  taps: number;
  /** Distance from a catcher at which a hider flees, in metres. */
  caution: number;
  /** Time without a threat after which a hider leaves its hide point. */
  patience: number;
  /** Longest way to a fallen friend, in metres; for props it is a quarter. */
  care: number;
  /** Time for which a catcher waits beside the hide point of its prey. */
  lurking: number;
  /** Uses skills and props. */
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
