import type { Family } from "../Family.ts";
import { rubble, thud } from "../foley/impacts.ts";
import { rub } from "../foley/friction.ts";
import { shoe } from "../foley/shoe.ts";
import { dice } from "../kit/dice.ts";
import { echo } from "../kit/rooms.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";

const PLACES = 8;

/** Far too heavy: the slab gives, dust and chips jump. */
function paw(): Sound {
  const weight = thud(dice.between(56, 66), 0.32)
    .gain(0.5)
    .add(thud(dice.between(105, 130), 0.16), 0.004, 0.9);
  const slab = strike("stone", dice.between(190, 250), 1.1, 3);
  const drag = rub(0.28, dice.between(500, 800));
  return weight.add(slab, 0.002, 0.9).add(rubble(0.3, 30), 0.05, 0.16).add(drag, 0.1, 0.12).to(1);
}

/** A wall swallows what is bright; what is left booms in the room on this side. */
const behindWall = (step: Sound, highest: number) =>
  step
    .highpass(90)
    .boost(850, 1.5, 5)
    .lowpass(highest, 0.6)
    .lowpass(highest * 2, 0.6)
    .through(echo("chamber", 0.35));

/** Down a passage: the echo is as loud as the step. */
const farOff = (step: Sound) =>
  step.highpass(90).boost(850, 1.5, 3).lowpass(1900, 0.5).through(echo("corridor", 1.1)).cut(0, 1.3, 0.001);

/** The table counts eight files for each kind of place. */
function numbered(name: string, first: number, make: () => Sound): Record<string, () => Sound> {
  return Object.fromEntries(Array.from({ length: PLACES }, (_, i) => [`${name}${first + i}`, make]));
}

export const steps: readonly Family[] = [
  { loudness: -25, sounds: numbered("hiderFootstep", 1, () => shoe().through(echo("corridor", 0.12)).cut(0, 0.45)) },
  { loudness: -30, sounds: numbered("hiderFootstep", 9, () => behindWall(shoe(), 1000).cut(0, 0.5)) },
  { loudness: -34, sounds: numbered("hiderFootstep", 17, () => farOff(shoe())) },
  { loudness: -19, sounds: numbered("monsterFootstep", 1, () => paw().drive(1.7).through(echo("corridor", 0.16)).cut(0, 0.75)) },
  { loudness: -22, sounds: numbered("monsterFootstep", 9, () => behindWall(paw(), 1000).cut(0, 0.8)) },
  { loudness: -26, sounds: numbered("monsterFootstep", 17, () => farOff(paw())) },
  {
    loudness: -34,
    sounds: { roleSneakstepSound: () => rub(0.22, dice.between(1500, 2100)).add(thud(110, 0.07).lowpass(300), 0.06, 0.35) },
  },
];
