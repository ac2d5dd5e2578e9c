import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { orchestra } from "./instruments/orchestra.ts";
import { whispers } from "./instruments/whispers.ts";
import { play } from "./score.ts";

const LENGTH = 48; // seconds

/** Music of the fortune teller and of the results: bells over a quiet choir. */
export function divination(): Stage {
  const table = Stage.empty(LENGTH);
  const dark = Stage.empty(LENGTH);
  const bells = orchestra("Celesta", 60);
  play(dark, 1, "d3+a3+e4:8 | b&2+f3+e4 | g2+d3+a3 | a2+d3+e4 | b&2+f3+c4 | a2+e3+b3", orchestra("Voice Oohs", 50), {
    side: -0.2,
    gain: 0.5,
  });
  play(dark, 1, "d2+a2:16 d2+e&2+a2:8 a1+e2 b&1+f2 a1+e2", orchestra("Celli Slow", 40), { gain: 0.4 });
  play(dark, 1, "-:2 a4:9 -:3 a4:11 -:7 a4:10", whispers, { side: 0.5, gain: 0.16 });
  play(dark, 1, "-:4 a5:8 g5 f5 e5 d5:12", orchestra("Violins Slow", 30), { side: 0.4, gain: 0.1 });
  play(table, 1, "d5:0.5 a5 e6 a5 -:2 f5:1 e5 -:2 | d5:0.5 b&5 e6 b&5 -:2 a5:1 f5 -:2", bells, { side: 0.25, gain: 0.42 });
  play(table, 1, "g4:0.5 d5 a5 d6 -:2 c6:1 a5 -:2 | a4:0.5 e5 a5 d6 -:2 c#6:1 a5 -:2", bells, { start: 16, side: -0.15, gain: 0.42 });
  play(table, 1, "f5:0.5 c6 e6 c6 -:2 a5:1 g5 -:2 | e5:0.5 b5 c#6 e6 -:6", bells, { start: 32, side: 0.25, gain: 0.42 });
  return dark.add(table).within(rooms.chapel, 0.6).loop(LENGTH);
}
