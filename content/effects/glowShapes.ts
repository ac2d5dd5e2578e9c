import { interpolate } from "../gltf/interpolate.ts";
import { dimmed } from "../gltf/dimmed.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { randomAt, noise } from "../noise.ts";

/** Shapes of light. They fade to black, which is invisible in additive blending. */

/**
 * Falloff of a ring's light: [share of the way from its brightest line, intensity]. A linear falloff would end in a
 * visible edge.
 */
const RING_FALLOFF = [
  [1, 0],
  [0.45, 0.24],
] as const;
/** Width in metres below which a ring is a line without falloff. */
const LINE_WIDTH = 0.12;

/** Flat, concentric circles, with the light interpolated between them. */
function circles(colour: string, rows: readonly (readonly [radius: number, light: number])[], mesh: MeshBuilder): MeshBuilder {
  const SIDES = 36;
  const first = mesh.vertexCount;
  for (const [radius, light] of rows) {
    mesh.colour(dimmed(colour, light));
    for (let side = 0; side <= SIDES; side += 1) {
      const angle = (side / SIDES) * Math.PI * 2;
      mesh.vertex([Math.sin(angle) * radius, 0, Math.cos(angle) * radius], [0, 1, 0]);
    }
  }
  return mesh.lattice(first, rows.length, SIDES + 1);
}

/** A flat ring. `bright`: where it is brightest, as a share of the way from its inner to its outer edge. */
export function ring(colour: string, inner: number, outer: number, bright = 0.5, mesh = new MeshBuilder()): MeshBuilder {
  const middle = inner + (outer - inner) * bright;
  const fade = outer - inner < LINE_WIDTH ? RING_FALLOFF.slice(0, 1) : RING_FALLOFF;
  const rows = [
    ...fade.map(([share, light]) => [middle + (outer - middle) * share, light] as const),
    [middle, 1] as const,
    ...fade.map(([share, light]) => [middle + (inner - middle) * share, light] as const).toReversed(),
  ];
  return circles(colour, rows, mesh);
}

/** Profile of a wave over the ground, a thin edge with weaker ripples behind it: [radius, intensity]. */
const RIPPLE_PROFILE = [
  [1, 0],
  [0.992, 0.6],
  [0.98, 0.05],
  [0.962, 0.26],
  [0.945, 0.02],
  [0.925, 0.1],
  [0.9, 0],
] as const;

/** A flat wave of one metre radius. */
export const ripple = (colour: string): MeshBuilder => circles(colour, RIPPLE_PROFILE, new MeshBuilder());

/** A flat disc, brightest in its centre. */
export function disc(colour: string, radius: number, mesh = new MeshBuilder()): MeshBuilder {
  const [SIDES, STEPS] = [20, 4];
  const first = mesh.vertexCount;
  for (let step = 0; step <= STEPS; step += 1) {
    const out = 1 - step / STEPS;
    mesh.colour(dimmed(colour, (1 - out) ** 2.4));
    for (let side = 0; side <= SIDES; side += 1) {
      const angle = (side / SIDES) * Math.PI * 2;
      mesh.vertex([Math.sin(angle) * radius * out, 0, Math.cos(angle) * radius * out], [0, 1, 0]);
    }
  }
  return mesh.lattice(first, STEPS + 1, SIDES + 1);
}

/** A thin, flat line between two points of the ground. */
function stroke(mesh: MeshBuilder, [ax, az]: readonly [number, number], [bx, bz]: readonly [number, number], width: number): void {
  const length = Math.hypot(bx - ax, bz - az) || 1;
  const [sx, sz] = [((bz - az) / length) * width * 0.5, (-(bx - ax) / length) * width * 0.5];
  mesh.face([ax - sx, 0, az - sz], [bx - sx, 0, bz - sz], [bx + sx, 0, bz + sz], [ax + sx, 0, az + sz]);
}

/** Segments of a sigil's longer lines. */
const LINE_SEGMENTS = 5;
/** Lowest brightness of a sigil's embers, and the range above it. Dark ground keeps the player on it visible. */
const EMBER_RANGE = [0.08, 0.62] as const;

/**
 * A magic circle on the ground: two rims, a star of `points` corners, and signs between the rims. It glows unevenly,
 * like embers.
 */
export function sigil(colour: string, radius: number, points = 5): MeshBuilder {
  const mesh = ring(colour, radius * 0.95, radius, 0.5);
  ring(colour, radius * 0.76, radius * 0.8, 0.5, mesh);
  disc(dimmed(colour, 0.14), radius * 0.95, mesh);
  const at = (turn: number, share: number): [number, number] => [
    Math.sin(turn * Math.PI * 2) * radius * share,
    Math.cos(turn * Math.PI * 2) * radius * share,
  ];
  const skip = points > 4 ? 2 : 1;
  mesh.colour(dimmed(colour, 0.8));
  for (let i = 0; i < points; i += 1) {
    const [[ax, az], [bx, bz]] = [at(i / points, 0.77), at((i + skip) / points, 0.77)];
    const on = (piece: number): [number, number] => [ax + ((bx - ax) * piece) / LINE_SEGMENTS, az + ((bz - az) * piece) / LINE_SEGMENTS];
    for (let piece = 0; piece < LINE_SEGMENTS; piece += 1) stroke(mesh, on(piece), on(piece + 1), radius * 0.02);
  }
  const signs = points * 3;
  for (let i = 0; i < signs; i += 1) {
    const turn = (i + 0.5) / signs;
    const wide = 0.012;
    stroke(mesh, at(turn, 0.82), at(turn, 0.93), radius * 0.02);
    if (i % 2 === 0) stroke(mesh, at(turn - wide, 0.86), at(turn + wide, 0.9), radius * 0.02);
    if (i % 3 === 0) stroke(mesh, at(turn - wide, 0.93), at(turn + wide, 0.93), radius * 0.02);
  }
  const [ash, ember] = EMBER_RANGE;
  return mesh.paint((light, { x, z }) => {
    const glow = noise(x / radius / 2 + 0.5, z / radius / 2 + 0.5, 9, points);
    light.multiplyScalar(ash + (ember - ash) * Math.min(1, glow * 1.7) ** 2);
  });
}

/** A pillar of light that fades upwards and sideways, made of upright sheets that cross in its centre. */
export function beam(colour: string, radius: number, height: number, topRadius = radius): MeshBuilder {
  const mesh = new MeshBuilder();
  const SHEETS = 5;
  const rows = [
    [0, 0.2],
    [0.15, 0.26],
    [0.45, 0.14],
    [1, 0],
  ] as const;
  const columns = [-1, -0.65, -0.35, 0, 0.35, 0.65, 1];
  for (let sheet = 0; sheet < SHEETS; sheet += 1) {
    const turn = (sheet / SHEETS) * Math.PI;
    const first = mesh.vertexCount;
    for (const [up, light] of rows) {
      const wide = radius + (topRadius - radius) * up;
      for (const side of columns) {
        mesh.colour(dimmed(colour, 1.2 * light * (1 - Math.abs(side)) ** 1.8));
        mesh.vertex([Math.sin(turn) * wide * side, height * up, Math.cos(turn) * wide * side], [Math.cos(turn), 0, -Math.sin(turn)]);
      }
    }
    mesh.lattice(first, rows.length, columns.length);
  }
  return mesh;
}

/** A cage of light round a body: soft arcs from the feet to the crown, with a faint skin between them. */
export function shell(colour: string, radii: Point, centre: Point = [0, 0, 0]): MeshBuilder {
  const mesh = new MeshBuilder();
  const ARCS = 9;
  const STEPS = 14;
  const HALF = Math.PI / ARCS;
  const columns = [
    [-1, 0.008],
    [-0.22, 0.02],
    [0, 0.34],
    [0.22, 0.02],
    [1, 0.008],
  ] as const;
  for (let arc = 0; arc < ARCS; arc += 1) {
    const first = mesh.vertexCount;
    for (let step = 0; step <= STEPS; step += 1) {
      const rise = (step / STEPS) * Math.PI;
      for (const [side, light] of columns) {
        // Leaning arcs seem to turn.
        const turn = (arc / ARCS) * Math.PI * 2 + side * HALF + rise * 0.5;
        const out = [Math.sin(rise) * Math.sin(turn), -Math.cos(rise), Math.sin(rise) * Math.cos(turn)] as const;
        mesh.colour(dimmed(colour, light * Math.sin(rise) ** 0.7));
        mesh.vertex([centre[0] + out[0] * radii[0], centre[1] + out[1] * radii[1], centre[2] + out[2] * radii[2]], out);
      }
    }
    mesh.lattice(first, STEPS + 1, columns.length);
  }
  return mesh;
}

/**
 * A jagged flash with thin branches, visible from all sides. `bend`: greatest distance from the straight line, in
 * metres.
 */
export function lightning(colour: string, from: Point, to: Point, bend: number, seed = 1): MeshBuilder {
  const mesh = new MeshBuilder();
  const STEPS = 12;
  /** Distance from the straight line: slow waves and a fast tremble. */
  const stray = (i: number, axis: number): number =>
    bend * Math.sin((Math.PI * i) / STEPS) ** 0.5 * ((noise(i / STEPS, axis / 3, 3, seed) - 0.5) * 1.8 + (randomAt(i, axis, seed) - 0.5) * 0.6);
  const path = Array.from({ length: STEPS + 1 }, (_, i): Point => {
    const [x, y, z] = interpolate(from, to, i / STEPS);
    return [x + stray(i, 0), y + stray(i, 1), z + stray(i, 2)];
  });
  mesh.colour(colour).tube(
    path,
    path.map((_, i) => 0.02 * (1 - i / (STEPS + 4))),
    3,
  );
  mesh.colour(dimmed(colour, 0.35));
  for (const i of [3, 6, 9]) {
    const [x, y, z] = path[i] ?? from;
    const [aside, up, ahead] = [0, 1, 2].map((axis) => (randomAt(i, axis, seed + 9) - 0.5) * 2.4 * bend) as [number, number, number];
    mesh.tube([[x, y, z], [x + aside * 0.6, y + up * 0.3, z + ahead * 0.5], [x + aside, y + up, z + ahead]], [0.012, 0.008, 0.002], 3);
  }
  return mesh;
}

/**
 * Profile of a blade's trail, a sharp edge with thin lines behind it: [distance from the edge as a share of the width,
 * intensity].
 */
const SLASH_PROFILE = [
  [0, 0.4],
  [0.07, 1],
  [0.18, 0.5],
  [0.28, 0.1],
  [0.36, 0.5],
  [0.46, 0.08],
  [0.6, 0.28],
  [0.72, 0.03],
  [1, 0],
] as const;

/** A flat crescent that opens towards +z: the trail of a blow. `angle`: degrees; `width`: a share of the radius. */
export function slash(colour: string, radius: number, angle: number, width = 0.28): MeshBuilder {
  const mesh = new MeshBuilder();
  const STEPS = 24;
  for (let i = 0; i <= STEPS; i += 1) {
    const share = i / STEPS;
    const turn = ((share - 0.5) * angle * Math.PI) / 180;
    const thick = Math.sin(share * Math.PI) * radius * width;
    for (const [inset, light] of SLASH_PROFILE) {
      // The lines behind the edge begin later and end sooner.
      const lasts = Math.max(0, share - inset * 0.45) * (1 - inset * Math.max(0, share - 0.8) * 4);
      mesh.colour(dimmed(colour, light * Math.max(0, lasts)));
      mesh.vertex([Math.sin(turn) * (radius - thick * inset), 0, Math.cos(turn) * (radius - thick * inset)], [0, 1, 0]);
    }
    if (i === 0) continue;
    const before = (i - 1) * SLASH_PROFILE.length;
    for (let a = before; a < before + SLASH_PROFILE.length - 1; a += 1) {
      const b = a + SLASH_PROFILE.length;
      mesh.triangle(a, b, b + 1).triangle(a, b + 1, a + 1);
    }
  }
  return mesh;
}

/** A flat star of light: two long rays, two short ones and a small, bright centre. */
export function flash(colour: string, radius: number): MeshBuilder {
  const mesh = new MeshBuilder();
  const RAYS = [1, 0.4, 0.62, 0.34, 0.9, 0.44, 0.7, 0.36, 0.8, 0.3, 0.56];
  const middle = mesh.colour("#ffffff").vertex([0, 0, 0], [0, 1, 0]);
  const SIDES = RAYS.length * 2;
  const rings = [0.16, 1].map((far) =>
    Array.from({ length: SIDES }, (_, i) => {
      const angle = (i / SIDES) * Math.PI * 2 + 0.45;
      const reach = i % 2 ? 0.07 : far === 1 ? RAYS[i / 2] : 0.13;
      mesh.colour(far === 1 ? "#000000" : dimmed(colour, i % 2 ? 0.25 : 0.9));
      return mesh.vertex([Math.sin(angle) * reach * radius, 0, Math.cos(angle) * reach * radius], [0, 1, 0]);
    }),
  );
  for (let i = 0; i < SIDES; i += 1) {
    const next = (i + 1) % SIDES;
    mesh.triangle(middle, rings[0][i], rings[0][next]);
    mesh.triangle(rings[0][i], rings[1][i], rings[1][next]).triangle(rings[0][i], rings[1][next], rings[0][next]);
  }
  return mesh;
}

/** The tail of a projectile that flies towards +z: flat, and pointed at its end. */
export function comet(colour: string, width: number, length: number): MeshBuilder {
  const mesh = new MeshBuilder();
  const [ROWS, COLUMNS] = [[0, 0.08, 0.3, 0.6, 1], [-1, -0.5, 0, 0.5, 1]];
  for (const back of ROWS)
    for (const side of COLUMNS) {
      mesh.colour(dimmed(colour, back === 0 ? 0 : (1 - back) ** 1.4 * (1 - Math.abs(side)) ** 1.2));
      mesh.vertex([side * width * (1 - back * 0.8), 0, -back * length], [0, 1, 0]);
    }
  return mesh.lattice(0, ROWS.length, COLUMNS.length);
}
