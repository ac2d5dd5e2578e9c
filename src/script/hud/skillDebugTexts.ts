type Texts = Readonly<Record<string, string>>;
type Write = (...values: string[]) => Texts;

const lasting = (all: string, passed: string) => `持续:${all} 已过:${passed}`;
const timed = (all: string, passed: string) => `buff时间:${all} 计时:${passed}`;
const healed: Write = (place, amount, name) => ({ [`showText${place}`]: `${name}回复${amount}` });

/** Debug labels and their texts, by the kind of skill or buff. */
export const skillDebugTexts: Readonly<Record<number, Write>> = {
  1: (all, passed) => ({ showText2: lasting(all, passed) }),
  2: (all, passed) => ({ showText6: `持续:${all} 计时:${passed}` }),
  3: (all, passed, more) => ({ showText6: lasting(all, passed), showText0: `数值:${more}` }),
  4: (all, passed, speed, held) => ({
    showText2: lasting(all, passed),
    showText5: `移速:${speed}`,
    showText7: `坚持时长:${held}`,
  }),
  5: (all, passed) => ({ showText6: lasting(all, passed) }),
  6: (all, passed, target) => ({ showText2: lasting(all, passed), showText5: `boss仇恨对象${target}` }),
  7: healed,
  8: healed,
  9: (all, passed) => ({ showText6: lasting(all, passed), showText5: `剩余:${all}` }),
  10: (all, passed) => ({ showText2: timed(all, passed) }),
  11: (all, passed, odds) => ({ showText2: lasting(all, passed), showText0: `当前miss概率${odds}` }),
  12: (place, name, value) => ({ [`showText${place}`]: `${name}:${value}` }),
  13: (place, all, passed, name, speed) => ({
    [`showText${place}`]: `${timed(all, passed)} 名字:${name} 移速:${speed}`,
  }),
  14: (place, all, passed, name, speed) => ({
    [`showText${place}`]: `buff时间:${all} 已过:${passed} 名字:${name} 移速:${speed}`,
  }),
  99: (place, name, value) => ({ [`showText${place}${place}`]: `${name}:${value}` }),
};
