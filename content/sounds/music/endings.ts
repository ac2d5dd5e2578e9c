import { bell } from "../foley/chimes.ts";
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
import { longBow } from "./instruments/bows.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { organ } from "./instruments/winds.ts";
import { play } from "./score.ts";
import { WALTZ } from "./themes.ts";

const SECONDS = 24;

/** Two or three whistled turns, high up. */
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

/** The hiders are out: the waltz in a major key, and morning. */
function morning(): Stage {
  const stage = Stage.empty(SECONDS);
  play(stage, 1, "d3+a3+f#4:6 | g2+d3+b3 | a2+e3+c#4 | d3+a3+d4", longBow(1600), { side: -0.2, gain: 0.5 });
  play(stage, 1, "a4:2 f#4:1 d5:3 | b4:2 a4:1 g4:3 | a4:2 c#5:1 e5:3 | d5:6", longBow(2600), { side: 0.25, gain: 0.3 });
  for (let i = 0; i < 13; i++) stage.place(bird(), i * 1.8 + dice.between(0, 1), dice.between(-1, 1), dice.between(0.015, 0.06));
  return stage.within(rooms.hall, 0.4).loop(SECONDS);
}

/** No one got out: wind, wooden joints, and a music box that runs down. */
function puppets(): Stage {
  const stage = Stage.empty(SECONDS);
  play(stage, 1, WALTZ.song, musicBox, { side: 0.2, gain: 0.3, transpose: 0.94, loose: 0.09 });
  for (let i = 0; i < 9; i++)
    stage.place(
      strike("plank", dice.between(420, 900), 0.4, 0.8),
      i * 2.6 + dice.between(0, 1.4),
      dice.between(-0.9, 0.9),
      dice.between(0.08, 0.2),
    );
  for (const at of [4, 13, 20]) stage.place(creak(1, slide([0, 30], [1, 80]), 700), at, dice.between(-0.9, 0.9), 0.07);
  return stage.within(rooms.chapel, 0.5).loop(SECONDS).add(draught(SECONDS, 380, 430), 0.3);
}

/** The catcher has won: an organ, and someone who laughs under his breath. */
function triumph(): Stage {
  const stage = Stage.empty(SECONDS);
  play(stage, 1, "d3+a3+d4+f4:4 | b&2+f3+d4+g4 | e&3+b&3+e&4+g4 | a2+e3+c#4+g4 | d3+a3+d4+f4 | a2+a3+c#4+e4", organ, {
    gain: 0.5,
  });
  play(stage, 1, "d2:4 b&1 e&2 a1 d2 a1", organ, { gain: 0.3 });
  play(stage, 1, "f5:4 g5 g5 g5 f5 e5", organ, { gain: 0.18 });
  for (const at of [6, 17])
    stage.place(laugh({ syllables: 6, perSecond: 3.3, pitch: [88, 64], vowel: "a", size: 0.8, rough: 0.25 }), at, 0.4, 0.35);
  return stage.within(rooms.chapel, 0.5).loop(SECONDS);
}

/** The catcher has lost: one bell in an empty hall, slower and slower. */
function stillness(): Stage {
  const stage = Stage.empty(SECONDS);
  for (let i = 0, at = 0.2, gap = 1.9; i < 7; i++, at += gap, gap *= 1.17)
    stage.place(bell(261.6, 6).add(bell(1046.5, 3), 0, 0.4), at, dice.between(-0.2, 0.2), 0.7 - i * 0.08);
  return stage.within(rooms.chapel, 0.6).loop(SECONDS).add(draught(SECONDS, 560, 620), 0.08);
}

export const endings = { shrikerWinCG: morning, shrikerDefeatCG: puppets, pursuerWinCG: triumph, pursuerDefeatCG: stillness };
