import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { BRASS } from "./metals.ts";
import type { Piece } from "./Piece.ts";

/** A frame of four mitred mouldings round a picture that faces -z. `z`: position of the wall. */
function frame(mesh: CastleMesh, width: number, height: number, middle: number, z = 0): void {
  /** From the picture's edge outwards: metres sideways, and out of the wall. */
  const profile = [[0, 0.03], [0.03, 0.05], [0.07, 0.085], [0.1, 0.06], [0.13, 0.065], [0.15, 0]] as const;
  const corners = [[1, -1], [-1, -1], [-1, 1], [1, 1]] as const;
  const at = (corner: number, [aside, out]: readonly [number, number]): Point => {
    const [x, y] = corners[corner % 4] ?? [0, 0];
    return [x * (width / 2 + aside), middle + y * (height / 2 + aside), z - out];
  };
  for (let corner = 0; corner < 4; corner += 1) {
    profile.slice(1).forEach((outer, i) => {
      const inner = profile[i] ?? outer;
      mesh.block(at(corner, outer), at(corner + 1, outer), at(corner + 1, inner), at(corner, inner));
    });
  }
}

/** A portrait whose eyes seem to follow the player. */
const portrait: Piece = {
  build({ mesh, random }) {
    const [width, height, middle] = [0.96, 1.32, 2.3];
    const which = Math.floor(random(1) * 4);
    mesh.within(placed([0, 0, 0], [0, 0, random(5) > 0.75 ? 5 : 0]), () => {
      mesh.surface("paintings", "#e8dcd0");
      const [left, top, wide, high] = mesh.pictureArea;
      mesh.pictureArea = [left + ((which % 2) * wide) / 2, top + (Math.floor(which / 2) * high) / 2, wide / 2, high / 2];
      mesh.face([width / 2, middle - height / 2, -0.03], [-width / 2, middle - height / 2, -0.03], [-width / 2, middle + height / 2, -0.03], [width / 2, middle + height / 2, -0.03]);
      mesh.surface("metal", BRASS);
      frame(mesh, width, height, middle);
    });
  },
};

/** A long torn banner on a wall. */
const banner: Piece = {
  build({ mesh, random }) {
    mesh.surface("planks", "#906547").tube(
      [
        [-0.8, 4.7, -0.12],
        [0.8, 4.7, -0.12],
      ],
      [0.035, 0.035],
      5,
    );
    mesh.surface(random(1) > 0.5 ? "crimson" : "green", "#c0b0b0");
    const edge = [2.1, 1.7, 2.3, 1.5, 2.2];
    for (let i = 0; i < 4; i += 1) {
      const [x0, x1] = [-0.7 + i * 0.35, -0.35 + i * 0.35];
      const [wave0, wave1] = [i % 2 ? -0.16 : -0.09, i % 2 ? -0.09 : -0.16];
      mesh.face([x1, edge[i + 1] ?? 2, wave1], [x0, edge[i] ?? 2, wave0], [x0, 4.7, wave0], [x1, 4.7, wave1]);
    }
  },
};

/** A horned head on a wall. */
const trophy: Piece = {
  build({ mesh }) {
    mesh.surface("planks", "#a67a5c").sphere([0, 2.5, -0.02], [0.3, 0.4, 0.05], 10, 6);
    mesh
      .surface("plaster", "#8a7a6c")
      .tube(
        [
          [0, 2.4, 0],
          [0, 2.55, -0.25],
          [0, 2.62, -0.36],
        ],
        [0.16, 0.12, 0.11],
        8,
      )
      .tube(
        [
          [0, 2.64, -0.34],
          [0, 2.45, -0.62],
        ],
        [0.11, 0.055],
        7,
      );
    for (const side of [-1, 1]) {
      mesh
        .surface("plain", "#b0a48c")
        .tube(
          [
            [side * 0.06, 2.7, -0.32],
            [side * 0.32, 2.95, -0.3],
            [side * 0.3, 3.3, -0.4],
          ],
          [0.035, 0.028, 0.005],
          5,
        )
        .tube(
          [
            [side * 0.32, 2.95, -0.3],
            [side * 0.52, 3.15, -0.36],
          ],
          [0.022, 0.004],
          5,
        );
      mesh.surface("plain", "#0c0808").sphere([side * 0.085, 2.6, -0.42], 0.02, 5, 4);
    }
  },
};

const carpet: Piece = {
  build({ mesh }) {
    const step = mesh.step;
    mesh.step = 1;
    mesh.surface("carpet", "#c0b0b0").sheet([-2, 0.015, 1.5], [1, 0, 0], [0, 0, -1], 4, 3);
    mesh.step = step;
  },
};

/** Outline of a claw mark, anticlockwise from its tip, in metres. */
const GASH_OUTLINE = [[0, 1.05], [-0.17, 0.66], [-0.32, 0], [-0.1, 0.64]] as const;

/** A free-standing wall in the middle of a room. */
const partition: Piece = {
  stopsCamera: true,
  size: [4, 4.5, 0.5],
  build({ mesh, random }) {
    const step = mesh.step;
    mesh.step = 1;
    mesh
      .surface("panelling", "#efd1bc")
      .box([0, 0.55, 0], [4, 1.1, 0.5], "-y")
      .surface("green", "#c0c0b0")
      .box([0, 2.7, 0], [3.96, 3.2, 0.42], "-y");
    mesh.surface("planks", "#90654c").box([0, 1.12, 0], [4.06, 0.08, 0.56]).box([0, 4.36, 0], [4.1, 0.24, 0.6]);
    mesh.step = step;
    // Damage on both sides. Marks of the castle would stay in the air when the wall thins out.
    mesh.surface("plain", "#0b0908");
    for (const turn of [0, 180]) {
      const [x, y] = [(random(turn + 2) - 0.3) * 2, 1.5 + random(turn + 3) * 0.8];
      mesh.within(placed([0, 0, 0], [0, turn, 0]), (it) => {
        for (let i = 0; i < 4; i++) it.face(...GASH_OUTLINE.map(([aside, up]): Point => [x - aside - i * 0.19, y + up * (0.8 + random(turn + i) * 0.4), -0.214]));
      });
    }
  },
};

/** Wall hangings, carpets and free-standing walls. */
export const ON_WALLS = { portrait, banner, trophy, carpet, partition } satisfies Record<string, Piece>;
