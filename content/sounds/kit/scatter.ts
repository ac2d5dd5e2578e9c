import { dice } from "./dice.ts";
import { type Curve, Sound } from "./Sound.ts";

/** Many small sounds at random times. `density`: sounds a second. */
export function scatter(seconds: number, density: Curve | number, make: (time: number) => Sound): Sound {
  const result = Sound.silence(seconds);
  const most =
    typeof density === "number" ? density : Math.max(...Array.from({ length: 50 }, (_, i) => density((i * seconds) / 50)));
  for (let time = 0; time < seconds; time -= Math.log(1 - dice.roll()) / most) {
    const wanted = typeof density === "number" ? density : density(time);
    if (dice.roll() * most < wanted) result.add(make(time), time, dice.between(0.3, 1));
  }
  return result;
}
