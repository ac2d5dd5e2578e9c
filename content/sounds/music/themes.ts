/** The castle's waltz in D minor, the theme of all pieces. */
export const WALTZ = {
  /** Melody of eight bars. */
  song: "a5 f5 d5 | e5:1.5 f5:0.5 e5:1 | d5 b&4 g4 | a4:3 | a5:1 f5 d5 | g5:1.5 f5:0.5 e5:1 | f5 c#5 e5 | d5:3",
  /** The melody with ornaments. */
  ornaments:
    "a5:0.5 b&5 a5 f5 d5:1 | e5:1.5 f5:0.5 g5 e5 | d5 c#5 d5 b&4 g4:1 | a4:2 e5:1 | a5:0.5 g5 f5:1 d5 | b&5 g5:0.5 f5 e5:1 | f5 c#5 e5 | d5:3",
  /** Second voice for a cello. */
  answer: "f4:2 e4:1 | g4:2 a4:1 | b&4:3 | a4:2 g4:1 | f4:2 a4:1 | b&4:2 g4:1 | a4:2 g4:1 | f4:3",
  chords: ["d3+a3", "c#3+a3", "b&2+g3", "a2+e3", "d3+a3", "g2+d3", "a2+g3", "d3+a3"],
  /** Middle part of eight bars in F major. */
  middle: "c6:2 a5:1 | b&5 a5 g5 | a5:2 f5:1 | g5:3 | f5:1 e5 d5 | e&5:2 d5:1 | c#5 e5 a5 | b&5 a5 g5",
  middleChords: ["f2+c3", "c3+g3", "d3+a3", "c3+e3", "b&2+f3", "e&3+b&3", "a2+e3", "a2+g3"],
} as const;
