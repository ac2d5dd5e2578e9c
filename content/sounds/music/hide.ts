import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { castleAir } from "./castleAir.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { looming, orchestra } from "./instruments/orchestra.ts";
import { whispers } from "./instruments/whispers.ts";
import { play } from "./score.ts";

const LENGTH = 96; // seconds

/** Quiet music for hiders: low dissonant notes, pieces of the waltz, and sounds of the castle. */
export function hide(): Stage {
  const near = Stage.empty(LENGTH);
  const far = Stage.empty(LENGTH);
  const low = orchestra("Celli Slow", 40);
  const high = orchestra("Violins Slow", 30, (time) => -0.1 * time);
  play(near, 1, "d2+a2:15 -:2 d2+e&2+a2:14 -:3 c#2+d2+a&2:15 -:2 d2+a2:13 -:3 d2+e&2+b&2:15 -:2 a1+e2:12", low, { side: -0.2, gain: 0.2 });
  play(near, 1, "-:4 d6+e&6+e6:12 -:5 e&6+e6+f6:13 -:5 c#6+d6+e&6:13 -:4 d6+e&6+e6:12 -:5 f6+f#6+g6:14", high, { side: 0.6, gain: 0.14 });
  play(far, 1, "-:26 d3+e&3+a3+b&3:5 -:37 c#3+d3+a&3+a3:6", looming(orchestra("Strings Tremolo", 60)), { side: 0.3, gain: 0.1 });
  play(far, 1, "-:40 d4+f4:8 -:31 c#4+e4:9", orchestra("Voice Oohs", 40), { side: -0.5, gain: 0.05 });
  play(far, 1, "-:35 a4:9 -:30 a4:10", whispers, { side: 0.7, gain: 0.06 });
  play(far, 1.6, "-:4 a5:1 f5 d5 e5:3 -:21 a5:1 f5 d5 -:1 c#5:2 -:13 d5:1 b&4 g4 a4:3", musicBox, { side: 0.3, gain: 0.12, loose: 0.05 });
  return near
    .within(rooms.hall, 0.25)
    .add(far.within(rooms.chapel, 1.2))
    .loop(LENGTH)
    .add(castleAir(LENGTH, { wind: 0.07, drips: 0.3, creaks: 0.8 }));
}
