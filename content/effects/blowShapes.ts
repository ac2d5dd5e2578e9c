import { between } from "../gltf/between.ts";
import { dimmed } from "../gltf/dimmed.ts";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { spadeBlade } from "./card.ts";
import { shape } from "./EffectFile.ts";

/** What attackers strike with. It reaches from the body towards +z, and is swung or thrust by its effect. */

/** Points on a flat arc round the body; 0 degrees is straight ahead. */
const onArc = (radius: number, degrees: number, height = 0): Point => {
  const turn = (degrees * Math.PI) / 180;
  return [Math.sin(turn) * radius, height, Math.cos(turn) * radius];
};

/** A rosary of light, flung out: the beads follow the hand in a bow, a cross at their end. */
export function rosary(bead: string, gold: string): MeshBuilder {
  const beads = shape();
  for (let i = 0; i < 15; i += 1) {
    const reach = 0.5 + i * 0.105;
    beads.colour(i % 5 ? bead : gold).sphere(onArc(reach, -i * 3.4, i * 0.012), i % 5 ? 0.06 : 0.085, 8, 6);
  }
  const [x, y, z] = onArc(2.12, -54, 0.18);
  return beads.colour(gold).box([x, y, z], [0.07, 0.04, 0.42]).box([x, y, z + 0.06], [0.26, 0.04, 0.07]);
}

/** A juggler's club, painted in rings. */
export function club(degrees: number): MeshBuilder {
  const mesh = shape();
  const colours = ["#e8dcc0", "#b8202c", "#e8dcc0", "#b8202c"];
  const radii = [0.03, 0.04, 0.075, 0.1, 0.05];
  colours.forEach((colour, i) => {
    const from = onArc(0.75 + i * 0.34, degrees);
    const to = onArc(0.75 + (i + 1) * 0.34, degrees);
    mesh.colour(colour).tube([from, to], [radii[i] ?? 0, radii[i + 1] ?? 0], 8);
  });
  return mesh;
}

/** A ship's lamp on its chain. */
export function lamp(): MeshBuilder {
  const mesh = shape().colour("#6a6870");
  for (let i = 0; i < 11; i += 1) {
    const at = onArc(0.4 + i * 0.13, -i * 1.6);
    mesh.box(at, i % 2 ? [0.05, 0.02, 0.13] : [0.02, 0.05, 0.13]);
  }
  const [x, y, z] = onArc(2, -18);
  mesh.colour("#3a3c44").box([x, y + 0.19, z], [0.3, 0.05, 0.3]).box([x, y - 0.19, z], [0.3, 0.05, 0.3]);
  return mesh.colour("#bfffe0").sphere([x, y, z], [0.12, 0.17, 0.12], 10, 8);
}

/** Threads that shoot from two hands and meet in whoever stands before them. */
export function threads(): MeshBuilder {
  const mesh = shape().colour("#ffe2b0");
  const [THREADS, STEPS] = [11, 8];
  for (let i = 0; i < THREADS; i += 1) {
    const side = i % 2 ? 1 : -1;
    const from: Point = [side * 0.45, 0.25, 0.2];
    const end: Point = [(i - THREADS / 2) * 0.08, -0.5 + ((i * 5) % THREADS) * 0.12, 2.9];
    const path = Array.from({ length: STEPS + 1 }, (_, step): Point => {
      const share = step / STEPS;
      const [x, y, z] = between(from, end, share);
      // Slack ones tremble.
      const slack = Math.sin(share * Math.PI) * 0.07;
      return [x + slack * Math.sin(i * 2.1 + share * 5), y - slack * (1 + Math.cos(i * 1.3)), z];
    });
    mesh.tube(path, path.map((_, step) => 0.01 - 0.006 * (step / STEPS)), 3);
  }
  // They catch the light where they strike.
  return mesh.paint((colour, { z }) => colour.multiplyScalar(0.16 + 0.84 * Math.max(0, (z - 1.2) / 1.7) ** 2));
}

/** With the ace of spades for its blade. */
export const spear = (): MeshBuilder =>
  shape()
    .colour("#3a2a22")
    .tube(
      [
        [0, 0, 0.2],
        [0, 0, 1.7],
      ],
      [0.03, 0.025],
      6,
    )
    .within(placed([0, 0, 1.88], [90, 0, 0], 0.46), spadeBlade);

/** A stilt with its iron foot. */
export const stilt = (): MeshBuilder =>
  shape()
    .colour("#8a5c34")
    .tube([[0, 0, 0.3], [0, 0, 1.1], [0.02, 0, 2]], [0.07, 0.085, 0.07], 7)
    .colour("#b8c0cc")
    .tube([[0.02, 0, 1.95], [0.02, 0, 2.2]], [0.1, 0.07], 7);

/** A lantern's light, narrow at the hand, that fades towards its end and its sides. */
export function lightCone(colour: string, length: number, radius: number): MeshBuilder {
  const mesh = shape();
  const [SHEETS, ROWS, COLUMNS] = [6, [0, 0.15, 0.5, 1], [-1, -0.4, 0, 0.4, 1]];
  for (let sheet = 0; sheet < SHEETS; sheet += 1) {
    const turn = (sheet / SHEETS) * Math.PI;
    const first = mesh.vertexCount;
    for (const along of ROWS) {
      for (const side of COLUMNS) {
        const wide = (0.08 + radius * along) * side;
        mesh.colour(dimmed(colour, 0.4 * (1 - along) * (1 - Math.abs(side)) ** 1.5));
        mesh.vertex([Math.cos(turn) * wide, Math.sin(turn) * wide, 0.35 + along * length], [0, 1, 0]);
      }
    }
    mesh.lattice(first, ROWS.length, COLUMNS.length);
  }
  return mesh;
}

/** Thread wound round a body, from the hips to the shoulders. */
export function windings(colour: string, radius: number, height: number, turns: number): MeshBuilder {
  const STEPS = 12 * turns;
  const path = Array.from({ length: STEPS + 1 }, (_, i): Point => {
    const angle = (i / 12) * Math.PI * 2;
    const reach = radius * (1 + 0.14 * Math.sin(i * 1.7));
    return [Math.sin(angle) * reach, (i / STEPS - 0.5) * height + 0.03 * Math.sin(i * 2.3), Math.cos(angle) * reach];
  });
  return shape().colour(colour).tube(path, 0.012, 3);
}

/** Shards of a wooden limb that burst forwards. They fly apart as the whole grows. */
export function splinters(colours: readonly string[], amount: number): MeshBuilder {
  const mesh = shape();
  for (let i = 0; i < amount; i += 1) {
    const [turn, aside] = [i * 2.4, 0.3 * Math.sqrt((i + 0.5) / amount)];
    const [near, length] = [0.9 + 0.7 * ((i * 0.618) % 1), 0.22 + 0.3 * ((i * 0.382) % 1)];
    const at = (far: number): Point => [Math.cos(turn) * aside * far, Math.sin(turn) * aside * far, far];
    mesh.colour(colours[i % colours.length]).tube([at(near), at(near + length * 0.3), at(near + length)], [0.006, 0.045, 0.003], 4);
  }
  return mesh;
}

/** One row of teeth in a bow before the mouth; `way` 1 points up, -1 down. */
export function teeth(colour: string, way: 1 | -1): MeshBuilder {
  const mesh = shape();
  const AMOUNT = 9;
  for (let i = 0; i < AMOUNT; i += 1) {
    const degrees = (i - (AMOUNT - 1) / 2) * 15;
    const long = (i % 2 ? 0.34 : 0.24) * (1 - Math.abs(degrees) / 150);
    const [x, , z] = onArc(0.62, degrees);
    mesh.colour(colour).tube([[x, 0, z], [x * 1.06, way * long * 0.5, z * 1.06], [x, way * long, z]], [0.055, 0.035, 0.003], 5);
  }
  return mesh;
}
