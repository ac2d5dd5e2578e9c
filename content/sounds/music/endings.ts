import { creak } from "../foley/friction.ts";
import { slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { rooms } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { Stage } from "../kit/Stage.ts";
import { strike } from "../kit/strike.ts";
import { tone } from "../kit/tone.ts";
import { laugh } from "../voices/laugh.ts";
import { draught } from "./castleAir.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { looming, orchestra } from "./instruments/orchestra.ts";
import { play } from "./score.ts";
import { WALTZ } from "./themes.ts";

const LENGTH = 24; // seconds

/** A few whistled notes of a bird. */
function bird(): Sound {
  const song = Sound.silence(0);
  const home = dice.between(2900, 3900);
  for (let i = 0, at = 0; i < dice.between(2, 5); i++, at += dice.between(0.12, 0.2)) {
    const [from, to] = [home * dice.between(0.85, 1.2), home * dice.between(0.85, 1.3)];
    song.add(
      tone(0.11, (time) => slide([0, from], [0.11, to])(time) * (1 + 0.03 * Math.sin(time * 190))).gain(swell(0.02, 0.03, 0.06)),
      at,
    );
  }
  return song;
}

/** Hiders escape: the waltz in a major key, and birds. */
function morning(): Stage {
  const stage = Stage.empty(LENGTH);
  play(stage, 1, "d3+a3+f#4:6 | g2+d3+b3 | a2+e3+c#4 | d3+a3+d4", orchestra("Celli Slow", 70), { side: -0.2, gain: 0.5 });
  play(stage, 1, "a4:2 f#4:1 d5:3 | b4:2 a4:1 g4:3 | a4:2 c#5:1 e5:3 | d5:6", orchestra("Violins Slow", 70), { side: 0.25, gain: 0.4 });
  for (let i = 0; i < 13; i++) stage.place(bird(), i * 1.8 + dice.between(0, 1), dice.between(-1, 1), dice.between(0.015, 0.06));
  return stage.within(rooms.hall, 0.4).loop(LENGTH);
}

/** Hiders lose: wind, wooden joints, and a music box. */
function puppets(): Stage {
  const stage = Stage.empty(LENGTH);
  play(stage, 1, WALTZ.song, musicBox, { side: 0.2, gain: 0.5, transpose: 0.94, loose: 0.09 });
  play(stage, 1, "-:3 d3+e&3+a3:9 -:3 c#3+d3+a&3:9", orchestra("Strings Slow", 40), { side: -0.2, gain: 0.3 });
  play(stage, 1, "d6+e&6+e6:12 e&6+e6+f6", looming(orchestra("Violins Slow", 40)), { side: 0.5, gain: 0.15 });
  for (let i = 0; i < 9; i++)
    stage.place(
      strike("plank", dice.between(420, 900), 0.4, 0.8),
      i * 2.6 + dice.between(0, 1.4),
      dice.between(-0.9, 0.9),
      dice.between(0.08, 0.2),
    );
  for (const at of [4, 13, 20]) stage.place(creak(1, slide([0, 30], [1, 80]), 700), at, dice.between(-0.9, 0.9), 0.07);
  return stage.within(rooms.chapel, 0.5).loop(LENGTH).add(draught(LENGTH, 380, 430), 0.15);
}

/** The catcher wins: an organ, and a quiet laugh. */
function triumph(): Stage {
  const stage = Stage.empty(LENGTH);
  play(stage, 1, "d3+a3+d4+f4:4 | d3+a&3+d4+f4 | c#3+g3+b&3+e4 | d3+a3+d4+f4 | e&3+a3+e&4+f#4 | c#3+g3+b&3+e4", orchestra("Church Organ", 100), {
    gain: 0.5,
  });
  play(stage, 1, "d2+a2:4 d2+a&2 c#2+g2 d2+a2 e&2+a2 c#2+g2", orchestra("Celli Slow", 100), { gain: 0.6 });
  play(stage, 1, "-:4 d6+e&6+e6:8 -:4 e&6+e6+f6:8", orchestra("Violins Slow", 50), { side: 0.4, gain: 0.12 });
  for (const at of [6, 17])
    stage.place(laugh({ syllables: 6, perSecond: 3.3, pitch: [88, 64], vowel: "a", size: 0.8, rough: 0.25 }), at, 0.4, 0.35);
  return stage.within(rooms.chapel, 0.5).loop(LENGTH);
}

/** The catcher loses: a bell that gets slower. */
function stillness(): Stage {
  const stage = Stage.empty(LENGTH);
  const bell = orchestra("Church Bell", 100);
  for (let i = 0, at = 0.2, gap = 1.9; i < 7; i++, at += gap, gap *= 1.17)
    play(stage, 1, "b&4:4", bell, { start: at, side: dice.between(-0.2, 0.2), gain: 0.7 - i * 0.08 });
  play(stage, 1, "d2+a2:11 c#2+a&2", orchestra("Celli Slow", 40), { gain: 0.2 });
  return stage.within(rooms.chapel, 0.6).loop(LENGTH).add(draught(LENGTH, 560, 620), 0.08);
}

export const endings = { shrikerWinCG: morning, shrikerDefeatCG: puppets, pursuerWinCG: triumph, pursuerDefeatCG: stillness };
