import type { Family } from "../Family.ts";
import { paw, shoe } from "../foley/feet.ts";
import { echo } from "../kit/rooms.ts";
import type { Sound } from "../kit/Sound.ts";

/** Variants of each kind of step. */
const VARIANTS = 8;

/** A step in the listener's room. With more reverb it would sound like a shot. */
const inRoom = (step: Sound) => step.through(echo("corridor", 0.04)).until(0.5, 0.2).to(1);

/** A step behind a wall, without high and very low frequencies. */
const behindWall = (step: Sound) => farOff(step).highpass(200).lowpass(3200, 0.5).to(1);

const farOff = (step: Sound) => step.through(echo("hall", 0.05)).until(0.9, 0.3).to(1);

/** Keys with numbers from `first` on, as in the sound table. */
function numbered(name: string, first: number, make: (take: number) => Sound): Record<string, () => Sound> {
  return Object.fromEntries(Array.from({ length: VARIANTS }, (_, take) => [`${name}${first + take}`, () => make(take)]));
}

export const steps: readonly Family[] = [
  { loudness: -26, sounds: numbered("hiderFootstep", 1, (take) => inRoom(shoe(take, 0.7))) },
  { loudness: -30, sounds: numbered("hiderFootstep", 9, (take) => behindWall(shoe(take, 0.62))) },
  { loudness: -34, sounds: numbered("hiderFootstep", 17, (take) => farOff(shoe(take, 0.6))) },
  { loudness: -23, sounds: numbered("monsterFootstep", 1, (take) => inRoom(paw(take))) },
  { loudness: -26, sounds: numbered("monsterFootstep", 9, (take) => behindWall(paw(take))) },
  { loudness: -29, sounds: numbered("monsterFootstep", 17, (take) => farOff(paw(take))) },
  // Sneaking: only the end of a step is audible.
  {
    loudness: -34,
    sounds: {
      roleSneakstepSound: (take) =>
        shoe(take, 0.4, 0)
          .until(0.5, 0.2)
          .gain((time) => 1 - Math.exp(-time / 0.02)),
    },
  },
];
