/*
 * Builds two plants from tubes and lathed shapes. The tree is a recursion over TREE_LEVELS: one
 * call bends a path, skins it with a tube and then calls itself for the children with a greater
 * depth. The mushrooms are a plain loop that also writes to the glow and light builders. Variation
 * comes from random with explicit keys, so changing a key changes the look.
 */
import { Vector3 } from "three";
import { placed } from "../../gltf/placed.ts";
import type { Piece } from "./Piece.ts";

const BARK_TINT = "#96807a";

/** Number of sides, bends and branches for each level of a tree, from the trunk to the twigs. */
const TREE_LEVELS = [
  { sides: 7, bends: 5, next: 3 },
  { sides: 4, bends: 4, next: 3 },
  { sides: 3, bends: 2, next: 3 },
  { sides: 3, bends: 1, next: 0 },
] as const;

/** A bare, gnarled tree. */
const deadTree: Piece = {
  size: [0.8, 4, 0.8],
  build({ mesh, random }) {
    mesh.surface("planks", BARK_TINT);
    let seed = 0;
    // Each call takes the next key, so inserting, dropping or reordering a call shifts the numbers
    // of everything built after it.
    const chance = (): number => random((seed += 1)) - 0.5;
    const branch = (from: Vector3, way: Vector3, length: number, thick: number, depth: number): void => {
      const { sides, bends, next } = TREE_LEVELS[depth];
      const path = [from];
      for (let i = 1; i <= bends; i += 1) {
        way = way.clone().add(new Vector3(chance(), chance() * 0.4 + (depth ? 0.12 : 0.2), chance()).multiplyScalar(depth ? 0.75 : 0.42)).normalize();
        path.push(path[i - 1].clone().addScaledVector(way, length / bends));
      }
      // Spreading roots and knots.
      const radii = path.map((_, i) => thick * (depth || i ? 1 : 1.7) * (1 - (i / bends) * (depth > 1 ? 0.9 : 0.55)) * (1 + chance() * 0.3));
      mesh.tube(path.map((point) => point.toArray()), radii, sides);
      // The last level has next 0, which ends the recursion; depth 4 would find no entry in
      // TREE_LEVELS.
      for (let i = 0; i < next; i += 1) {
        // Even children start at the tip and odd ones a bend earlier: on the trunk with 5 bends,
        // children 0 and 2 start at path[5], child 1 at path[4].
        const place = path[bends - (i % 2)];
        const aside = new Vector3(Math.sin(i * 2.1 + seed), 0.35 + chance() * 0.5, Math.cos(i * 2.1 + seed)).normalize();
        branch(place, way.clone().lerp(aside, 0.72).normalize(), length * (0.56 + chance() * 0.2), thick * 0.46, depth + 1);
      }
    };
    branch(new Vector3(0, -0.1, 0), new Vector3(0, 1, 0), 2.1, 0.21, 0);
  },
};

/** Glowing mushrooms, which grow below holes in the roof. */
const mushrooms: Piece = {
  build({ mesh, glow, light, random }) {
    for (let i = 0; i < 7; i += 1) {
      const [turn, out, tall] = [i * 2.4, 0.15 + random(i) * 0.5, 0.12 + random(i + 9) * 0.3];
      const [x, z] = [Math.sin(turn) * out, Math.cos(turn) * out];
      mesh.surface("plain", "#a8c4b8").tube(
        [
          [x, 0, z],
          [x * 1.1, tall, z * 1.1],
        ],
        [0.03, 0.02],
        5,
      );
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

export const GROWING = { deadTree, mushrooms } satisfies Record<string, Piece>;
