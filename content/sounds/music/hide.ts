import { heart } from "../foley/heart.ts";
import { creak } from "../foley/friction.ts";
import { slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { longBow } from "./instruments/bows.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { choir } from "./instruments/winds.ts";
import { play } from "./score.ts";

const SECONDS = 64;

/** Hiding: hardly music. Long low notes, wood that works, a heart, and a memory of the waltz. */
export function hide(): Stage {
  const near = Stage.empty(SECONDS);
  const far = Stage.empty(SECONDS);
  play(near, 1, "d1+a1:16 | d1+b&1:16 | d1+a1:16 | e&1+b&1:8 d1+a1:8", longBow(260), { gain: 0.8 });
  play(far, 1, "-:10 a5+b&5:7 -:13 g#5+a5:8 -:12 d6+e&6:6", longBow(2400), { side: 0.5, gain: 0.07 });
  play(far, 1, "-:20 d4+f4:9 -:17 e&4+g4:10", choir("u", 1.05, 0.5), { side: -0.4, gain: 0.13 });
  play(far, 1.6, "-:4 a5:1 f5 d5 e5:3 -:18 a5:1 f5 d5 -:1 c#5:2", musicBox, { side: 0.3, gain: 0.12, loose: 0.05 });
  for (const phrase of [3, 19, 35, 51]) for (let i = 0; i < 6; i++) near.place(heart(), phrase + i * 1.15, 0, 0.55 - Math.abs(i - 2.5) * 0.12);
  for (const at of [8.5, 27, 44, 58]) far.place(creak(dice.between(0.7, 1.3), slide([0, 14], [0.6, 32], [1.3, 17]), dice.between(190, 320)), at, dice.between(-0.9, 0.9), 0.13);
  return near.within(rooms.hall, 0.2).add(far.within(rooms.chapel, 1.3)).loop(SECONDS);
}
