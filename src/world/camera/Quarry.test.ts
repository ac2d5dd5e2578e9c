import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Quarry } from "./Quarry.ts";

test.each([
  ["goes on after prey that gets behind it from one look to the next, as round the foot of some stairs", -Infinity, 1],
  ["leaves prey behind when the thumb pushes elsewhere", Infinity, 0],
])("a hunter %s", (_, pushedAt, followed) => {
  const quarry = new Quarry();
  const hunter = { feet: new Vector3(), speed: new Vector3(0, 0, 0.08), heading: new Vector3(0, 0, 0.08), isSteered: true, looks: undefined, pushedAt, strikes: false };
  for (const degrees of [80, 97, 115]) {
    const round = (degrees * Math.PI) / 180;
    const prey = new Vector3(Math.sin(round), 0, Math.cos(round)).multiplyScalar(1.8);
    quarry.look({ foes: () => [], lairs: () => [], waysToPrey: () => [{ next: prey, prey }] }, hunter);
  }
  expect(quarry.followed.length).toBe(followed);
});
