/*
 * Builds large furnishings, statues, wall pieces and a few room parts, each as a Piece whose
 * `build` draws around its own origin. Solid shapes go to `mesh`, shining ones to `glow`, and
 * `within` draws a group of shapes in a moved or turned frame. The surface set by `wear` stays in
 * force for the shapes that follow, so the order of calls matters. Variation comes from `dice`
 * with fixed keys. Wall pieces have the wall at z = 0 and reach into the room towards -z.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import { CANDLE_LIGHT, candle } from "./lights.ts";
import type { Piece } from "./Piece.ts";

const STONE = "#a49c9c";
/**
 * Tints for the surface "plain". They differ from the constants of the same names in metals.ts,
 * which belong to the surface "metal".
 */
const STEEL = "#3e3d4c";
const BRASS = "#a8803c";
const BARK = "#96807a";

/** A suit of armour, empty, on a step. */
const armour: Piece = {
  size: [0.8, 2.2, 0.8],
  build({ mesh, glow, dice }) {
    mesh.wear("ashlar", STONE).box([0, 0.15, 0], [0.8, 0.3, 0.8], "-y");
    // Lifts the figure onto the step, which is 0.3 high, and turns it by up to 8 degrees either
    // way for numbers from 0 to 1.
    mesh.wear("plain", STEEL).within(placed([0, 0.3, 0], [0, dice(1) * 16 - 8, 0]), (it) => {
      for (const side of [-1, 1]) {
        it.tube(
          [
            [side * 0.11, 0, -0.05],
            [side * 0.11, 0.1, 0],
            [side * 0.11, 0.45, 0],
            [side * 0.1, 0.85, 0],
          ],
          [0.07, 0.055, 0.075, 0.09],
          5,
        );
        it.tube(
          [
            [side * 0.24, 1.38, 0],
            [side * 0.31, 1.1, 0],
            [side * 0.24, 0.88, -0.12],
          ],
          [0.075, 0.055, 0.05],
          5,
        ).sphere([side * 0.24, 1.4, 0], [0.11, 0.09, 0.11], 6, 3);
      }
      it.within(placed([0, 0.78, 0]), (torso) =>
        torso.lathe(
          [
            [0.2, 0],
            [0.15, 0.14],
            [0.2, 0.42],
            [0.19, 0.6],
            [0.08, 0.7],
          ],
          8,
        ),
      );
      it.sphere([0, 1.62, 0], [0.12, 0.16, 0.14], 8, 4).box([0, 1.6, -0.12], [0.04, 0.24, 0.05]);
      it.wear("plain", BRASS)
        .within(placed([0, 0.88, 0]), (belt) =>
          belt.lathe(
            [
              [0.17, 0],
              [0.18, 0.05],
              [0.16, 0.06],
            ],
            8,
          ),
        )
        .box([0, 1.25, -0.19], [0.03, 0.3, 0.04]);
      // The slit reaches z = -0.143, just beyond the helmet's -0.14, so that it shows on the
      // surface instead of vanishing inside.
      it.wear("plain", "#060508")
        .box([0, 1.64, -0.118], [0.17, 0.025, 0.05])
        .wear("plain", "#6a1c28")
        .tube(
          [
            [0, 1.76, 0.02],
            [0, 1.9, 0.08],
            [0, 1.72, 0.26],
          ],
          [0.02, 0.05, 0.02],
          5,
        );
      it.wear("planks", BARK)
        .tube(
          [
            [0.3, 0, -0.14],
            [0.3, 2.1, -0.14],
          ],
          [0.018, 0.018],
          5,
        )
        .wear("plain", STEEL)
        .tube(
          [
            [0.3, 2.1, -0.14],
            [0.3, 2.2, -0.14],
            [0.3, 2.42, -0.14],
          ],
          [0.02, 0.05, 0.002],
          4,
        );
    });
    // Drawn outside the figure's frame, so the height includes the step: 0.3 + 1.64 = 1.94, level
    // with the slit.
    if (dice(2) > 0.7) for (const side of [-1, 1]) glow.colour("#7a1020").sphere([side * 0.045, 1.94, -0.14], 0.014, 5, 4);
  },
};

/** A mourning figure, its face in its hood. */
const statue: Piece = {
  size: [0.95, 2.7, 0.95],
  build({ mesh }) {
    mesh.wear("ashlar", STONE).box([0, 0.35, 0], [0.95, 0.7, 0.95], "-y").box([0, 0.73, 0], [1.05, 0.08, 1.05], "-y");
    // 0.77 is the top of the upper slab, 0.73 plus half of its 0.08.
    mesh.wear("plaster", "#b4b0b8").within(placed([0, 0.77, 0]), (it) => {
      it.lathe(
        [
          [0.36, 0],
          [0.3, 0.2],
          [0.24, 0.7],
          [0.27, 1.15],
          [0.22, 1.35],
          [0.09, 1.45],
        ],
        9,
      ).sphere([0, 1.6, 0.01], [0.15, 0.2, 0.17], 8, 5);
      for (const side of [-1, 1]) {
        it.tube(
          [
            [side * 0.24, 1.3, 0],
            [side * 0.28, 1.02, -0.16],
            [side * 0.04, 1.16, -0.32],
          ],
          [0.09, 0.08, 0.045],
          7,
        );
        // This pair starts behind the shoulders, at positive z, rises to 1.75 and sweeps down at
        // the back, while the arms above meet in front.
        it.tube(
          [
            [side * 0.1, 1.3, 0.18],
            [side * 0.42, 1.75, 0.3],
            [side * 0.62, 1.3, 0.32],
            [side * 0.5, 0.5, 0.26],
          ],
          [0.05, 0.12, 0.14, 0.02],
          5,
        );
      }
      // The dark shape comes out to z = -0.18, the head only to -0.16, so the front of the head
      // reads as a hollow.
      it.wear("plain", "#141018").sphere([0, 1.57, -0.11], [0.09, 0.13, 0.07], 6, 4);
    });
  },
};

const altar: Piece = {
  size: [2.8, 1.1, 1.1],
  build(shop) {
    const { mesh } = shop;
    mesh.wear("ashlar", STONE).box([0, 0.5, 0], [2.5, 1, 0.9], "-y").box([0, 1.03, 0], [2.8, 0.1, 1.1]);
    // The cloth ends 0.02 above the slab and 0.02 in front of it. Flush faces would flicker
    // against the stone.
    mesh.wear("crimson", "#a89090").box([0, 1.09, 0], [1.1, 0.02, 1.12], "-y").box([0, 0.78, -0.56], [1.1, 0.6, 0.02]);
    // The position also serves as the key, so moving a candle along x changes its height too.
    for (const x of [-1.1, -0.85, 0.8, 1.08]) candle(shop, [x, 1.08, 0.1], 0.2 + shop.dice(x * 10) * 0.25);
    mesh.wear("plain", BRASS).within(placed([0, 1.1, 0.1]), (it) =>
      it.lathe(
        [
          [0.14, 0],
          [0.03, 0.06],
          [0.03, 0.22],
          [0.15, 0.34],
          [0.14, 0.48],
        ],
        10,
      ),
    );
    shop.light([0, 1.7, -0.5], CANDLE_LIGHT, 1.7, 10);
  },
};

const sarcophagus: Piece = {
  size: [1.3, 1.15, 2.5],
  build({ mesh, dice }) {
    mesh.wear("ashlar", "#8c8688").box([0, 0.4, 0], [1.15, 0.8, 2.3], "-y").box([0, 0.08, 0], [1.35, 0.16, 2.5], "-y");
    // Both conditions use key 1 and the limit 0.6, so shift and turn belong together: the lid is
    // either closed or pushed 0.2 aside and turned by 9 degrees. Change them as a pair.
    mesh.within(placed([dice(1) > 0.6 ? 0.2 : 0, 0.86, 0], [0, dice(1) > 0.6 ? 9 : 0, 0]), (it) => {
      it.wear("slabs", STONE).box([0, 0, 0], [1.25, 0.14, 2.4]).wear("plaster", "#a8a4ac");
      // The lying figure is drawn in the frame of the lid, so it moves along when the lid is
      // askew.
      it.tube(
        [
          [0, 0.12, 0.7],
          [0, 0.14, 0.2],
          [0, 0.1, -0.95],
        ],
        [0.16, 0.2, 0.1],
        7,
      ).sphere([0, 0.17, 0.93], [0.13, 0.12, 0.15], 8, 6);
    });
  },
};

const column: Piece = {
  size: [0.9, 5.7, 0.9],
  build({ mesh }) {
    mesh.wear("ashlar", STONE).box([0, 0.2, 0], [1, 0.4, 1], "-y");
    // Adds one lathed section in the surface that is currently selected. The inner `void` drops
    // the builder that lathe returns.
    const ring = (...profile: [radius: number, height: number][]): void => void mesh.lathe(profile, 10);
    mesh.wear("plaster", STONE);
    // The foot ends at 0.62 and the head starts at 4.85, so both overlap the shaft, which runs
    // from 0.6 to 4.9, and hide its ends.
    ring([0.43, 0.4], [0.43, 0.5], [0.34, 0.62]);
    ring([0.33, 4.85], [0.38, 4.95], [0.36, 5.05], [0.52, 5.5]);
    // Drums as high as a square of the picture, so that it isn't stretched.
    mesh.wear("slabs", "#d0c6c2");
    ring([0.335, 0.6], [0.325, 2.7]);
    // Starts with the radius and height at which the lower drum ends; change both together or a
    // step appears.
    ring([0.325, 2.7], [0.315, 4.9]);
    mesh.box([0, 5.6, 0], [1.06, 0.24, 1.06]);
  },
};

const deadTree: Piece = {
  size: [0.8, 4, 0.8],
  build({ mesh, dice }) {
    mesh.wear("planks", BARK);
    const branch = (from: Point, lean: number, turn: number, length: number, thick: number, depth: number): void => {
      const [x, y, z] = from;
      // Returns the point at a share of the length. The direction turns by up to one radian on the
      // way, which curves the limb. For the trunk, with lean 0.1 and length 2, the end is at -0.1
      // + 2 * 0.965 = 1.83.
      const bend = (share: number): Point => [
        x + Math.sin(turn + share) * lean * length * share,
        y + length * share * (1 - lean * 0.35),
        z + Math.cos(turn + share) * lean * length * share,
      ];
      // Deeper limbs get fewer sides, 6, 5 and then 4, as they are thinner.
      mesh.tube([from, bend(0.5), bend(1)], [thick, thick * 0.75, thick * 0.5], 6 - depth);
      // Depth 2 has no children, which limits the tree to 1 + 3 + 9 = 13 tubes.
      if (depth > 1) return;
      // Two children leave from the end and the third from 60 percent of the way. The keys depend
      // on depth and i but not on the parent, so the boughs share one pattern of twigs that is
      // turned with each bough.
      for (const i of [0, 1, 2])
        branch(
          bend(i === 2 ? 0.6 : 1),
          0.5 + dice(depth * 7 + i) * 0.5,
          turn + i * 2.2 + dice(i + depth * 3),
          length * 0.62,
          thick * 0.48,
          depth + 1,
        );
    };
    branch([0, -0.1, 0], 0.1, dice(9) * 6, 2, 0.24, 0);
  },
};

const fountain: Piece = {
  size: [3, 1.3, 3],
  build({ mesh, glow, light }) {
    // The profile runs up the outside, over the rim and down the inside to a floor at 0.3.
    mesh.wear("plaster", STONE).lathe(
      [
        [1.5, 0],
        [1.5, 0.6],
        [1.32, 0.6],
        [1.28, 0.3],
        [0, 0.3],
      ],
      10,
      true,
    );
    // Stands on the floor of the basin at 0.3, widens into an upper bowl at 1.5 and ends in a
    // closed tip at 2.3.
    mesh.lathe(
      [
        [0.3, 0.3],
        [0.2, 0.5],
        [0.2, 1.1],
        [0.75, 1.5],
        [0.7, 1.56],
        [0.16, 1.4],
        [0.12, 2],
        [0.3, 2.2],
        [0, 2.3],
      ],
      10,
    );
    // At height 0.48 the basin is about 1.304 wide in radius, so a disc of 1.3 fills it almost to
    // the wall. A larger rim or another level needs a new radius.
    glow.colour("#183c4c").within(placed([0, 0.48, 0]), (it) =>
      it.lathe(
        [
          [1.3, 0],
          [0, 0.001],
        ],
        10,
      ),
    );
    light([0, 0.9, 0], "#4a9ac8", 0.9, 7);
  },
};

/** They grow where the roof lets the rain in, and glow. */
const mushrooms: Piece = {
  build({ mesh, glow, light, dice }) {
    for (let i = 0; i < 7; i += 1) {
      // 2.4 radians are about 137 degrees, so successive stems spread round the centre instead of
      // lining up. Keys 0 to 6 set the distance and 9 to 15 the height, which keeps the two
      // independent.
      const [turn, out, tall] = [i * 2.4, 0.15 + dice(i) * 0.5, 0.12 + dice(i + 9) * 0.3];
      const [x, z] = [Math.sin(turn) * out, Math.cos(turn) * out];
      mesh.wear("plain", "#a8c4b8").tube(
        [
          [x, 0, z],
          [x * 1.1, tall, z * 1.1],
        ],
        [0.03, 0.02],
        5,
      );
      // The cap sits at the upper end of the stem and grows with it: a stem of 0.3 gets a cap with
      // a radius of 0.135.
      glow.colour("#2f9a8a").within(placed([x * 1.1, tall, z * 1.1]), (it) =>
        it.lathe(
          [
            [0.02, -0.02],
            [tall * 0.45, 0],
            [tall * 0.3, tall * 0.2],
            [0, tall * 0.28],
          ],
          7,
        ),
      );
    }
    light([0, 0.6, 0], "#4ad8b8", 1.1, 7);
  },
};

const cauldron: Piece = {
  size: [1.3, 1.1, 1.3],
  build({ mesh, glow, light }) {
    // After the lip at 0.82 the profile turns inwards and closes at 0.68, which is 0.88 above the
    // floor; the glowing brew lies just over that, at 0.9.
    mesh.wear("plain", "#3a3640").within(placed([0, 0.2, 0]), (it) =>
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
    // The centres lie about level with the brew, so only the upper halves show as bubbles.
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
    mesh.wear("planks", "#8a6a50");
    // The legs stand a third of a turn apart and meet at 1.3, inside the ball that hides their
    // ends.
    for (const turn of [0, 2.1, 4.2])
      mesh.tube(
        [
          [Math.sin(turn) * 0.7, 0, Math.cos(turn) * 0.7],
          [0, 1.3, 0],
        ],
        [0.05, 0.04],
        6,
      );
    // The long tube widens from 0.09 to 0.2 towards its raised end. The short one begins where it
    // ends, at [0, 0.9, -0.95], so the two must be moved together.
    mesh
      .wear("plain", BRASS)
      .sphere([0, 1.35, 0], 0.14, 8, 6)
      .tube(
        [
          [0, 0.9, -0.95],
          [0, 1.4, 0.05],
          [0, 2.1, 1.35],
        ],
        [0.09, 0.13, 0.2],
        12,
      )
      .tube(
        [
          [0, 0.8, -1.15],
          [0, 0.9, -0.95],
        ],
        [0.06, 0.06],
        8,
      );
  },
};

const globe: Piece = {
  size: [1, 1.4, 1],
  build({ mesh }) {
    mesh.wear("planks", "#8a6a50").lathe(
      [
        [0.34, 0],
        [0.3, 0.06],
        [0.06, 0.14],
        [0.05, 0.45],
        [0.12, 0.5],
      ],
      10,
    );
    mesh.wear("earth", "#d8c8a8").sphere([0, 0.95, 0], 0.42, 10, 7);
    // 16 steps of 22.5 degrees, with the last point on the first. The radius of 0.48 clears the
    // sphere of 0.42, and the lowest point, 0.47, dips into the stand, which ends at 0.5.
    const ring = Array.from({ length: 17 }, (_, i): Point => [
      Math.sin((i / 8) * Math.PI) * 0.48,
      0.95 + Math.cos((i / 8) * Math.PI) * 0.48,
      0,
    ]);
    mesh.wear("plain", BRASS).tube(
      ring,
      ring.map(() => 0.022),
      5,
    );
  },
};

const mirror: Piece = {
  size: [1.3, 2.3, 0.4],
  build({ mesh }) {
    mesh.wear("plain", BRASS).within(placed([0, 1.2, 0], [6, 0, 0]), (it) => {
      // The glass is smaller but set forward: it comes out to z = -0.065 against -0.05 for the
      // brass, so it shows in front with a rim around it and stays hidden at the back.
      it.sphere([0, 0, 0], [0.62, 1.1, 0.05], 6, 12).wear("plain", "#5a6a84").sphere([0, 0, -0.02], [0.53, 1, 0.045], 6, 12);
    });
    mesh
      .wear("planks", "#6a4a34")
      .tube(
        [
          [-0.6, 0, 0.1],
          [0.6, 0, 0.1],
        ],
        [0.05, 0.05],
        6,
      )
      .tube(
        [
          [0, 0, 0.1],
          [0, 0.2, 0.08],
        ],
        [0.06, 0.08],
        6,
      );
  },
};

const weapons: Piece = {
  size: [2.4, 2, 0.5],
  build({ mesh }) {
    mesh.wear("planks", "#7a5a44").box([0, 0.14, 0], [2.3, 0.12, 0.45]).box([0, 1.25, 0.1], [2.3, 0.1, 0.1]);
    for (const side of [-1, 1]) mesh.box([side * 1.1, 0.7, 0.1], [0.1, 1.4, 0.1], "-y");
    for (let i = 0; i < 7; i += 1) {
      const x = -0.9 + i * 0.3;
      mesh
        .wear("planks", BARK)
        .tube(
          [
            [x, 0.2, -0.08],
            [x, 1.7, 0.08],
          ],
          [0.018, 0.018],
          5,
        )
        .wear("plain", STEEL);
      // Shafts 0, 3 and 6 carry a broad head, the other four a point. Both use the steel selected
      // just before.
      if (i % 3 === 0) mesh.box([x, 1.62, 0.07], [0.28, 0.24, 0.02]);
      else
        mesh.tube(
          [
            [x, 1.68, 0.08],
            [x, 1.76, 0.09],
            [x, 2, 0.11],
          ],
          [0.02, 0.05, 0.002],
          4,
        );
    }
  },
};

/** On a wall: a portrait whose eyes may follow you. */
const portrait: Piece = {
  build({ mesh, glow, dice }) {
    // The number picks one of four grounds; the fallback below covers an index outside the list.
    const grounds = ["#3a2a2c", "#2a3430", "#2c2c3c", "#3c3224"];
    mesh
      .wear("plain", BRASS)
      .box([0, 2.3, -0.05], [1.16, 1.56, 0.07], "+z")
      .wear("plaster", grounds[Math.floor(dice(1) * 4)] ?? "#333")
      .box([0, 2.3, -0.08], [0.96, 1.36, 0.03], "+z");
    // From here on each layer comes further out of the wall than the one it covers: ground 0.095,
    // shoulders 0.11, face 0.12, hair 0.122 and eyes 0.126. Keep this order when changing depths,
    // or a layer disappears behind another.
    mesh.wear("plain", dice(2) > 0.5 ? "#1c1418" : "#401820").sphere([0, 1.86, -0.095], [0.34, 0.3, 0.015], 8, 3);
    mesh
      .wear("plain", "#b8a890")
      .sphere([0, 2.4, -0.1], [0.15, 0.21, 0.02], 8, 4)
      .wear("plain", dice(3) > 0.5 ? "#1a1210" : "#8a8078")
      .sphere([0, 2.55, -0.1], [0.18, 0.12, 0.022], 8, 3);
    mesh.wear("plain", "#0c0808");
    for (const side of [-1, 1]) mesh.sphere([side * 0.055, 2.42, -0.12], [0.026, 0.016, 0.006], 4, 2);
    // Centred on the front of the dark eyes, so half of each glowing dot stands out.
    if (dice(4) > 0.6) for (const side of [-1, 1]) glow.colour("#8a1a10").sphere([side * 0.055, 2.42, -0.126], 0.009, 4, 2);
  },
};

/** On a wall: a long torn cloth. */
const banner: Piece = {
  build({ mesh, dice }) {
    mesh.wear("planks", "#6a4a34").tube(
      [
        [-0.8, 4.7, -0.12],
        [0.8, 4.7, -0.12],
      ],
      [0.035, 0.035],
      5,
    );
    mesh.wear(dice(1) > 0.5 ? "crimson" : "green", "#c0b0b0");
    // Five heights for four strips: strip i uses entries i and i + 1, so neighbours share the
    // height at their seam.
    const edge = [2.1, 1.7, 2.3, 1.5, 2.2];
    for (let i = 0; i < 4; i += 1) {
      const [x0, x1] = [-0.7 + i * 0.35, -0.35 + i * 0.35];
      // Swapping the depths on odd strips makes the seams meet: strip 0 ends at -0.16, where strip
      // 1 begins.
      const [wave0, wave1] = [i % 2 ? -0.16 : -0.09, i % 2 ? -0.09 : -0.16];
      mesh.face([x1, edge[i + 1] ?? 2, wave1], [x0, edge[i] ?? 2, wave0], [x0, 4.7, wave0], [x1, 4.7, wave1]);
    }
  },
};

/** On a wall: the head of something with horns. */
const trophy: Piece = {
  build({ mesh }) {
    mesh.wear("planks", "#7a5a44").sphere([0, 2.5, -0.02], [0.3, 0.4, 0.05], 10, 6);
    // The neck comes out of the board and the muzzle starts inside its end, at z = -0.34 against
    // -0.36, so the joint is closed.
    mesh
      .wear("plaster", "#8a7a6c")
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
    // The second tube of each horn starts at the middle point of the first, which forms the fork.
    for (const side of [-1, 1]) {
      mesh
        .wear("plain", "#b0a48c")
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
      mesh.wear("plain", "#0c0808").sphere([side * 0.085, 2.6, -0.42], 0.02, 5, 4);
    }
  },
};

const carpet: Piece = {
  build({ mesh }) {
    // `step` is state of the shared mesh, so the old value is kept and put back after the sheet;
    // otherwise the change would carry over to whatever is drawn next.
    const step = mesh.step;
    mesh.step = 1;
    mesh.wear("carpet", "#c0b0b0").sheet([-2, 0.015, 1.5], [1, 0, 0], [0, 0, -1], 4, 3);
    mesh.step = step;
  },
};

/** A wall of its own in the middle of a room. */
const partition: Piece = {
  size: [4, 4.5, 0.5],
  build({ mesh }) {
    const step = mesh.step;
    mesh.step = 1;
    mesh
      .wear("panelling", "#b09a8a")
      .box([0, 0.55, 0], [4, 1.1, 0.5], "-y")
      .wear("green", "#c0c0b0")
      .box([0, 2.7, 0], [3.96, 3.2, 0.42], "-y");
    // The rail spans 1.08 to 1.16 and covers the seam at 1.1 between panelling and upper wall. The
    // beam does the same for the upper edge at 4.3.
    mesh.wear("planks", "#6a4a38").box([0, 1.12, 0], [4.06, 0.08, 0.56]).box([0, 4.36, 0], [4.1, 0.24, 0.6]);
    mesh.step = step;
  },
};

/** Carries a corner of the canopy under which the grail floats. */
const pillar: Piece = {
  size: [0.6, 3.8, 0.6],
  build({ mesh }) {
    mesh.wear("plaster", "#b8b0b4").lathe(
      [
        [0.3, 0],
        [0.3, 0.2],
        [0.2, 0.34],
        [0.17, 2],
        [0.18, 3.2],
        [0.3, 3.5],
        [0.3, 3.7],
      ],
      10,
    );
    // Continues in the same plaster from the top of the shaft at 3.7 and tapers to a point at 4.7.
    mesh.tube(
      [
        [0, 3.7, 0],
        [0, 4.6, 0],
        [0, 4.7, 0],
      ],
      [0.14, 0.05, 0.002],
      5,
    );
  },
};

/**
 * `satisfies` checks that the entries are Pieces but keeps the exact names as keys, so a misspelt
 * name is caught by the compiler.
 */
export const STATELY = {
  partition,
  pillar,
  mushrooms,
  armour,
  statue,
  altar,
  sarcophagus,
  column,
  deadTree,
  fountain,
  cauldron,
  telescope,
  globe,
  mirror,
  weapons,
  portrait,
  banner,
  trophy,
  carpet,
} satisfies Record<string, Piece>;
