import { wobble } from "../../kit/curves.ts";
import { dice } from "../../kit/dice.ts";
import { Sound } from "../../kit/Sound.ts";
import { saw, tone } from "../../kit/tone.ts";

/** Players that share a note, each a little off. */
const PLAYERS = 4;

/** The wooden body of the instruments, whatever they play. */
const wood = (sound: Sound) => sound.boost(290, 3, 0.9).boost(480, 3, 0.6).boost(1150, 2, 0.4).boost(2600, 1.2, 0.5);

/** A section of bowed strings, without beginning or end of the bow; `bright` is where its overtones fade (Hz). */
export function strings(notes: readonly number[], seconds: number, bright = 1800): Sound {
  const section = Sound.silence(seconds);
  for (const note of notes) {
    for (let player = 0; player < PLAYERS; player++) {
      const tuned = note * dice.about(0.004);
      const rate = dice.between(4.6, 5.8);
      const start = dice.roll();
      const vibrato = (time: number) =>
        tuned * (1 + 0.004 * Math.min(1, time * 2) * Math.sin(2 * Math.PI * (rate * time + start)));
      const arm = wobble(dice.between(0.2, 0.9), 0.3, dice.roll());
      section.add(tone(seconds, vibrato, saw, dice.roll()).gain(arm));
    }
  }
  return wood(section.lowpass(bright, 0.6).lowpass(bright * 2.2)).to(1);
}
