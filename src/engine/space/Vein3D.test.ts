import { expect, test } from "vitest";
import { Vector3 } from "./Vector3.ts";
import { Vein3D } from "./Vein3D.ts";

test("a vein is bright at once where it begins anew, though its first points lay behind who follows it", () => {
  const vein = new Vein3D("vein", "#ffffff");
  const points = Array.from({ length: 30 }, (_, i) => new Vector3(i, 0, 0));
  vein.show(points);
  vein.leadFrom(20);
  const faintest = (anew: boolean) => {
    vein.show(points.slice(0, 10), anew);
    return Math.min(...vein.object.geometry.attributes.glow.array);
  };
  expect([faintest(false) < 0.5, faintest(true)]).toEqual([true, 1]);
});
