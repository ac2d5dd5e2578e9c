/** When computer hiders use a skill of their own, by their names in the table of characters. */
export const skillHabits = {
  /** Not before they are hunted. */
  patient: new Set(["凡妮莎"]),
  /** Not with a catcher close behind, where it is of no help. */
  helplessInFlight: new Set(["温琳莎", "崔哲永"]),
  /** Before they help somebody up: it heals, or keeps the catcher away. */
  helpsRescue: new Set(["乐瑶", "阿武", "汉娜", "墨菲斯", "珍妮", "苏禾", "玛蒂"]),
  /** Before they fill a machine. */
  helpsAtMachine: new Set(["崔哲永"]),
} as const;
