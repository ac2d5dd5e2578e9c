/*
 * Assembles the castle from houses, towers, windows and an outer wall, all added to one zone. The
 * inner buildings share one foot level taken from the hilltop, while the outer wall and its towers
 * follow `hillHeight` at their own positions.
 */
import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { hillHeight } from "./hillHeight.ts";
import { house } from "./house.ts";
import { litWindow } from "./litWindow.ts";
import { tower } from "./tower.ts";

/** The whole castle on its hill. */
export function castleOnHill(zone: Zone): void {
  // Works out as 18.85, because the bumps fade to nothing at the origin; the shared foot is then
  // 14.85.
  const top = hillHeight(0, 0);
  const foot = top - 4;
  house(zone, [-9, -5, 9, 5], foot, 13, 6);
  house(zone, [-17, -3, -8, 4], foot, 9, 4);
  house(zone, [8, -2, 18, 5], foot, 10, 4.5);
  tower(zone, { at: [-9.5, 5], radius: 2.6, foot, height: 22, roof: 8, windows: [11, 16, 19] });
  tower(zone, { at: [9, 5.4], radius: 2.2, foot, height: 18, roof: 7, windows: [10, 15] });
  tower(zone, { at: [0.5, -2], radius: 3.2, foot, height: 29, roof: 9.5, windows: [22, 26] });
  tower(zone, { at: [-17, 3], radius: 2.4, foot, height: 14, roof: 6, windows: [9] });
  tower(zone, { at: [18.5, 4], radius: 2.8, foot, height: 16.5, windows: [9, 13] });
  tower(zone, { at: [5.6, -4], radius: 1.5, foot, height: 25, roof: 6 });
  // The house fronts are at z = 5, so 5.06 keeps the windows just clear of the wall.
  for (let i = 0; i < 5; i += 1) litWindow(zone, [-5.4 + i * 2.7, foot + 7.4, 5.06], 1, 2.8, 0, i === 3 ? 0 : 1);
  for (let i = 0; i < 3; i += 1) litWindow(zone, [10.6 + i * 2.6, foot + 6, 5.06], 0.8, 1.8, 0, i === 1 ? 0 : 1);
  // An outer wall with a gate.
  const wall = (x0: number, z0: number, x1: number, z1: number): void => {
    const long = Math.hypot(x1 - x0, z1 - z0);
    // Each stretch is level, so it starts 3 m below its lower end.
    const low = Math.min(hillHeight(x0, z0), hillHeight(x1, z1)) - 3;
    // A positive turn about y swings +x towards -z, hence the minus sign.
    zone.mesh.surface("ashlar", "#9a94a2").within(placed([x0, low, z0], [0, (-Math.atan2(z1 - z0, x1 - x0) * 180) / Math.PI, 0]), (it) => {
      it.box([long / 2, 3.8, 0], [long, 7.6, 1.2], "-y");
      for (let at = 0.8; at < long - 0.5; at += 1.9) it.box([at, 8, 0], [1, 0.9, 1.2], "-y");
    });
  };
  const ring = [
    [-24, 4],
    [-15, 15],
    [-3, 19],
    [3.6, 19],
    [15, 15],
    [25, 5],
  ] as const;
  ring.forEach(([x, z], i) => {
    // The last point has no successor, so the wall stays open at the back.
    const next = ring[i + 1];
    if (next) wall(x, z, next[0], next[1]);
    tower(zone, {
      at: [x, z],
      radius: i === 2 || i === 3 ? 1.9 : 1.7,
      foot: hillHeight(x, z) - 3,
      height: i === 2 || i === 3 ? 11 : 10,
      ...(i % 2 && { roof: 3.6 }),
      sides: 12,
      windows: [7.5],
    });
  });
  zone.lamp([0.3, hillHeight(0, 20) + 2.4, 21], "#ffa552", 5, 20);
}
