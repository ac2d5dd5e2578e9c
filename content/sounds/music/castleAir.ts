import { bubble, wind } from "../foley/elements.ts";
import { creak } from "../foley/friction.ts";
import { slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { endless } from "../kit/endless.ts";
import { rooms } from "../kit/rooms.ts";
import type { Sound } from "../kit/Sound.ts";
import { Stage } from "../kit/Stage.ts";
import { strike } from "../kit/strike.ts";

/** Loop of wind, with a frequency in Hz for each side. */
export function draught(seconds: number, left: number, right: number): Stage {
  const air = (height: number) => endless(seconds, (long) => wind(long, height), 2);
  return new Stage(air(left), air(right));
}

/** A drop that falls into a puddle. */
const drip = (height: number): Sound =>
  strike("stone", height * 1.7, 0.1, 0.5)
    .gain(0.25)
    .add(bubble(height, 0.07), 0.004)
    .add(bubble(height * 1.6, 0.04), dice.between(0.07, 0.12), 0.4);

/** Drips from one point, with pauses. */
function leak(stage: Stage, seconds: number): void {
  const height = dice.between(750, 1500);
  const side = dice.between(-0.9, 0.9);
  const pace = dice.between(0.9, 2.1);
  for (let at = dice.between(0, 8); at < seconds; at += dice.between(5, 13)) {
    for (let left = dice.between(3, 8); left > 0 && at < seconds; left--, at += pace * dice.about(0.1))
      stage.place(drip(height * dice.about(0.04)), at, side, dice.between(0.4, 1));
  }
}

/** Creaking wood. */
function wood(): Sound {
  const long = dice.between(0.6, 1.7);
  const slow = dice.between(13, 30);
  return creak(long, slide([0, slow], [long * 0.6, slow * dice.between(1.8, 3.4)], [long, slow * 1.2]), dice.between(330, 820));
}

/** Peak levels. */
interface AirLevels {
  wind: number;
  drips: number;
  creaks: number;
}

/** Ambient sounds of the castle behind the music of a match. */
export function castleAir(seconds: number, levels: AirLevels): Stage {
  const water = Stage.empty(seconds);
  for (let i = 0; i < 3; i++) leak(water, seconds);
  const house = Stage.empty(seconds);
  for (let at = dice.between(2, 6); at < seconds; at += dice.between(7, 15)) {
    house.place(wood(), at, dice.between(-1, 1), dice.between(0.5, 1));
    if (dice.roll() < 0.4) house.place(strike("plank", dice.between(240, 420), 1.2), at + dice.between(1.6, 2.4), dice.between(-1, 1), 0.6);
  }
  return Stage.empty(seconds)
    .add(water, levels.drips)
    .add(house, levels.creaks)
    .within(rooms.chapel, 0.7)
    .loop(seconds)
    .add(draught(seconds, 560, 690), levels.wind);
}
