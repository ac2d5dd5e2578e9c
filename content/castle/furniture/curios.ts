/*
 * Builds unusual showpieces, mostly from lathed profiles and tubes. Only the cauldron also uses
 * the glow, light and halo it is handed. Angles come in two units here: those given to Math.sin
 * and Math.cos are radians, those given to placed are degrees.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import { BRASS, IRON } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const cauldron: Piece = {
  size: [1.3, 1.1, 1.3],
  build({ mesh, glow, light, halo }) {
    // On three feet over embers.
    for (const turn of [0.5, 2.6, 4.7]) {
      const [x, z] = [Math.sin(turn), Math.cos(turn)];
      mesh.surface("metal", IRON).tube([[x * 0.34, 0.36, z * 0.34], [x * 0.5, 0.16, z * 0.5], [x * 0.46, 0, z * 0.46]], [0.07, 0.05, 0.06], 5);
    }
    mesh.surface("plain", "#241c1c").box([0, 0.03, 0], [0.6, 0.06, 0.5]);
    glow.colour("#a8380c").sphere([0, 0.07, 0], [0.26, 0.05, 0.22], 7, 3);
    halo([0, 0.16, 0], 0.5);
    // The profile climbs the outside, turns over the rim and comes back down to an inner floor at
    // 0.68, so the pot looks hollow from above.
    mesh.surface("metal", "#4c4854").within(placed([0, 0.2, 0]), (it) =>
      it.lathe(
        [
          [0, 0],
          [0.36, 0.08],
          [0.58, 0.4],
          [0.5, 0.74],
          [0.58, 0.82],
          [0.5, 0.8],
          [0.46, 0.7],
          [0, 0.68],
        ],
        12,
      ),
    );
    // The brew lies at 0.7 in the pot's own heights, where the inner wall has a radius of 0.46.
    // Its radius of 0.48 reaches into the wall and leaves no gap. The last colour is meant for the
    // bubbles in the loop below.
    glow
      .colour("#3f9a2c")
      .within(placed([0, 0.9, 0]), (it) =>
        it.lathe(
          [
            [0.48, 0],
            [0, 0.01],
          ],
          12,
        ),
      )
      .colour("#a8ff70");
    for (const [x, z, size] of [
      [0.1, 0.1, 0.07],
      [-0.2, 0, 0.05],
      [0, -0.22, 0.06],
      [0.24, -0.1, 0.04],
    ] as const)
      glow.sphere([x, 0.91, z], size, 6, 4);
    light([0, 1.5, 0], "#6ae04a", 1.5, 8);
  },
};

const telescope: Piece = {
  size: [1.5, 2, 1.5],
  build({ mesh }) {
    mesh.surface("planks", "#bc906d");
    for (const turn of [0, 2.1, 4.2]) mesh.tube([[Math.sin(turn) * 0.7, 0, Math.cos(turn) * 0.7], [0, 1.3, 0]], [0.035, 0.045], 6);
    mesh.surface("metal", BRASS).sphere([0, 1.33, 0], 0.11, 8, 6);
    // The tube looks up towards +z, with a finder scope beside it.
    mesh.within(placed([0, 0.86, -0.98], [62, 0, 0]), (it) => {
      // Heights in here run along the tilted tube, from the eyepiece upwards. The tube passes
      // above the tripod about 1.11 along, at a height of about 1.38.
      it.lathe([[0.045, 0], [0.045, 0.16], [0.085, 0.17], [0.085, 0.24]], 10, true);
      // The profile turns back inside at the end and closes at 2.2, which leaves an opening 0.32
      // deep.
      it.lathe([[0.15, 1.62], [0.15, 1.7], [0.165, 1.72], [0.165, 2.44], [0.18, 2.45], [0.18, 2.52], [0.14, 2.52], [0.13, 2.2], [0, 2.2]], 12, true);
      for (const high of [0.78, 1.3]) it.lathe([[0.13, high], [0.145, high + 0.01], [0.145, high + 0.07], [0.13, high + 0.08]], 12, true);
      it.tube([[0.17, 0.5, 0], [0.17, 1.1, 0]], [0.025, 0.035], 7);
      it.surface("metal", "#3c5048").lathe([[0.075, 0.22], [0.075, 0.74], [0.13, 0.78], [0.13, 1.64]], 12, true);
    });
  },
};

const globe: Piece = {
  size: [1, 1.4, 1],
  build({ mesh }) {
    mesh.surface("planks", "#bc906d").lathe(
      [
        [0.34, 0],
        [0.3, 0.06],
        [0.06, 0.14],
        [0.05, 0.45],
        [0.12, 0.5],
      ],
      10,
    );
    mesh.surface("plaster", "#b49c6c").sphere([0, 0.95, 0], 0.42, 10, 7);
    // The 17 points go round in 16 steps, and the last repeats the first to close the ring. Its
    // lowest point, at 0.47, lies inside the stand, which ends at 0.5.
    const ring = Array.from({ length: 17 }, (_, i): Point => [
      Math.sin((i / 8) * Math.PI) * 0.48,
      0.95 + Math.cos((i / 8) * Math.PI) * 0.48,
      0,
    ]);
    mesh.surface("metal", BRASS).tube(ring, 0.022, 5);
  },
};

/** A mirror that shows more than the room before it. */
const mirror: Piece = {
  size: [1.3, 2.3, 0.4],
  build({ mesh }) {
    const [sides, wide, high] = [24, 0.54, 0.98];
    // Point i on the oval, clockwise from the top as seen from +z: 0 gives (0, 0.98) and 6 gives
    // (0.54, 0). A larger out widens the oval for the frame.
    const edge = (i: number, out = 1): [number, number] => [Math.sin((i / sides) * Math.PI * 2) * wide * out, Math.cos((i / sides) * Math.PI * 2) * high * out];
    mesh.within(placed([0, 1.22, 0.02], [6, 0, 0]), (it) => {
      it.surface("mirror", "#b0b0b0");
      const middle = it.vertex([0, 0, -0.02], [0, 0, -1], [0.5, 0.5]);
      for (let i = 0; i <= sides; i += 1) {
        const [x, y] = edge(i);
        // Both picture coordinates are divided by the height, so the picture isn't stretched:
        // across it runs only from about 0.22 to 0.78. The minus mirrors x, since the glass is
        // seen from -z.
        const corner = it.vertex([x, y, -0.02], [0, 0, -1], [0.5 - x / high / 2, 0.5 - y / high / 2]);
        // The triangles fan out from the middle. Taking corner - 1 relies on the rim vertices
        // being added one after another, with nothing in between.
        if (i > 0) it.triangle(middle, corner - 1, corner);
      }
      it.surface("planks", "#7a5741").sphere([0, 0, 0.03], [wide, high, 0.04], 10, 6);
      const frame = Array.from({ length: sides + 1 }, (_, i): Point => [...edge(i, 1.03), -0.02]);
      // The number of sides must stay even, so that the first and last points, which coincide, get
      // the same thickness.
      it.surface("metal", BRASS).tube(frame, frame.map((_, i) => (i % 2 ? 0.052 : 0.038)), 4);
      for (const [x, y, size] of [[0, 1.08, 0.1], [0.12, 1.04, 0.07], [-0.12, 1.04, 0.07], [0, -1.06, 0.08]] as const) it.sphere([x, y, -0.03], [size, size * 1.3, 0.05], 6, 4);
    });
    mesh.surface("metal", IRON);
    for (const side of [-1, 1])
      mesh.tube([[side * 0.62, 1.3, 0.04], [side * 0.64, 0.25, 0.06], [side * 0.6, 0.06, -0.1]], [0.02, 0.028, 0.03], 5).tube([[side * 0.64, 0.25, 0.06], [side * 0.6, 0.03, 0.2]], [0.026, 0.026], 5);
    mesh.tube([[-0.62, 0.22, 0.06], [0.62, 0.22, 0.06]], [0.022, 0.022], 5);
  },
};

export const CURIOS = { cauldron, telescope, globe, mirror } satisfies Record<string, Piece>;
