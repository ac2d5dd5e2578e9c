/** When computer hiders use their own skills, by their names in the table of characters. */
export const skillHabits = {
  /** Only while they are hunted. */
  patient: new Set(["凡妮莎"]),
  /** Not while they are hunted. */
  helplessInFlight: new Set(["温琳莎", "崔哲永"]),
  /** Before a rescue. */
  helpsRescue: new Set(["乐瑶", "阿武", "汉娜", "墨菲斯", "珍妮", "苏禾", "玛蒂"]),
  /** Before they work at a machine. */
  helpsAtMachine: new Set(["崔哲永"]),
} as const;
