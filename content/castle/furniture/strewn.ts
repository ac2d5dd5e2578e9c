import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import type { Corner } from "../clipOutline.ts";
import { bone, skull } from "./bones.ts";
import { BRASS, IRON, STEEL } from "./metals.ts";
import type { Piece } from "./Piece.ts";

/** The golden angle, in degrees. */
const GOLDEN_ANGLE = 137.5;

/** Scatters copies of a thing round the origin, the first ones nearest, each with another rotation. */
function scatter(mesh: CastleMesh, count: number, reach: number, random: (number: number) => number, add: (mesh: CastleMesh, i: number) => void): void {
  for (let i = 0; i < count; i += 1) {
    const [angle, far] = [(i * GOLDEN_ANGLE * Math.PI) / 180 + random(i), reach * Math.sqrt((i + 0.3) / count)];
    mesh.within(placed([Math.sin(angle) * far, 0, Math.cos(angle) * far], [0, random(i + 30) * 360, 0]), (it) => add(it, i));
  }
}

/** Ragged pieces of lime on a stone wall. */
const lime: Piece = {
  build({ mesh, random }) {
    const ragged = (middle: Corner, size: number, seed: number): Corner[] =>
      Array.from({ length: 7 }, (_, i) => {
        const [angle, far] = [(i / 7) * Math.PI * 2, size * (0.86 + random(seed + i) * 0.14)];
        return [middle[0] + Math.cos(angle) * far * 1.25, middle[1] + Math.sin(angle) * far];
      });
    const { step } = mesh;
    mesh.step = 2;
    // A dark copy as shadow of the lower edge. All pieces are one layer, so none overlaps another.
    for (const [tint, out, down] of [["#5c5048", 0.014, 0.035], ["#c4b8a4", 0.024, 0]] as const)
      for (const [i, [x, y, size]] of ([[0, 0, 1.05], [1.05, -0.35, 0.75], [-0.9, 0.45, 0.7]] as const).entries())
        mesh.surface("plain", tint).polygon([0, 0, -out - i * 0.001], [-1, 0, 0], [0, 1, 0], ragged([x, y - down], size, i * 9));
    mesh.step = step;
  },
};

/** Swords and a dented shield, without a collider. */
const fallenArms: Piece = {
  build({ mesh, random }) {
    scatter(mesh, 4, 0.9, random, (it) =>
      it.surface("metal", STEEL).box([0, 0.02, 0.2], [0.05, 0.015, 0.8], "-y").surface("metal", BRASS).box([0, 0.025, -0.22], [0.24, 0.03, 0.04], "-y").surface("metal", IRON).box([0, 0.025, -0.34], [0.035, 0.03, 0.22], "-y"),
    );
    mesh.within(placed([0.5, 0.03, 0.5], [6, 20, 4]), (it) => it.surface("metal", "#7c4a44").lathe([[0.36, 0], [0.33, 0.05], [0, 0.12]], 9));
  },
};

/** Gowns from the closets. */
const gowns: Piece = {
  build({ mesh, random }) {
    const cloths = ["#8c3444", "#3a5c6c", "#a08a5c", "#5c4070"];
    scatter(mesh, 4, 0.9, random, (it, i) => {
      it.surface("plain", cloths[i]);
      // A bodice and a spread skirt.
      it.face([-0.17, 0.035, -0.5], [-0.12, 0.05, -0.08], [0.13, 0.05, -0.08], [0.19, 0.035, -0.5]);
      it.face([-0.12, 0.05, -0.08], [-0.52, 0.015, 0.72], [0, 0.09, 0.5], [0.02, 0.08, -0.06]);
      it.face([0.02, 0.08, -0.06], [0, 0.09, 0.5], [0.44, 0.015, 0.8], [0.13, 0.05, -0.08]);
    });
  },
};

/** Bricks and a ball. */
const toys: Piece = {
  build({ mesh, random }) {
    const paints = ["#a83c34", "#3c6c8c", "#c09a3c", "#4c7c4c"];
    scatter(mesh, 9, 0.8, random, (it, i) => it.surface("plain", paints[i % 4]).box([0, 0.055, 0], [0.11, 0.11, 0.11], "-y"));
    mesh.surface("plain", "#b04a3c").sphere([0.7, 0.12, -0.3], 0.12, 7, 4).surface("plain", paints[1]).box([0.02, 0.165, 0.02], [0.11, 0.11, 0.11], "-y");
  },
};

/** Bottles, some of them broken. */
const flasks: Piece = {
  build({ mesh, random }) {
    const glass = ["#5ca078", "#7a5ca8", "#a8884c"];
    scatter(mesh, 5, 0.7, random, (it, i) =>
      it.within(placed([0, 0.07, 0], [90, 0, 0]), (lying) => lying.surface("glass", glass[i % 3]).lathe([[0.06, -0.09], [0.07, 0.04], [0.022, 0.1], [0.026, 0.19]], 5)),
    );
  },
};

/** A skeleton that sits on the floor. */
const remains: Piece = {
  build({ mesh, random }) {
    skull(mesh, [0, 0, 0.34], random(1) * 360);
    for (let i = 0; i < 6; i += 1) {
      const at: Point = [(random(i + 2) - 0.5) * 0.8, 0.02, (random(i + 12) - 0.6) * 1];
      bone(mesh, at, random(i + 22) * 180, 0.2 + random(i + 32) * 0.2);
    }
  },
};

/** A star chart on the floor: circles and stars. */
const chart: Piece = {
  build({ mesh, random }) {
    const ring = (radius: number, width: number): void => {
      const SIDES = 28;
      const on = (i: number, far: number): Point => [Math.sin((i / SIDES) * Math.PI * 2) * far, 0.012, Math.cos((i / SIDES) * Math.PI * 2) * far];
      for (let i = 0; i < SIDES; i += 1) mesh.face(on(i, radius), on(i + 1, radius), on(i + 1, radius - width), on(i, radius - width));
    };
    mesh.surface("plain", "#c8a45c");
    for (const [radius, width] of [[2.2, 0.07], [1.55, 0.04], [0.9, 0.04]] as const) ring(radius, width);
    scatter(mesh, 15, 2, random, (it) => it.face([0, 0.014, 0.12], [0.035, 0.014, 0], [0, 0.014, -0.12], [-0.035, 0.014, 0]).face([0.12, 0.014, 0], [0, 0.014, -0.035], [-0.12, 0.014, 0], [0, 0.014, 0.035]));
  },
};

/** Things that tell who lived in a room. They have no colliders. */
export const STREWN = { lime, fallenArms, gowns, toys, flasks, remains, chart } satisfies Record<string, Piece>;
