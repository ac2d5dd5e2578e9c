/*
 * Builds interiors for the path tracer: each exported function fills a zone with surfaces,
 * furniture and lamps and returns it with a camera and ambient light. Rectangular rooms go through
 * `roomOf`; halls of other shapes lay their floors and walls by hand. Lengths are in metres with y
 * upwards. A material chosen with `wear` stays in force for the surfaces that follow, so the order
 * of calls on a mesh matters. Many numbers are tuned to one camera, and some to details painted
 * over the finished picture.
 */
import { placed } from "../../castle/CastleMesh.ts";
import type { Area, Plan, Room } from "../../castle/Plan.ts";
import { RoomShell } from "../../castle/RoomShell.ts";
import { Solids } from "../../castle/Solids.ts";
import { dice } from "../../castle/surfaces/noise.ts";
import { Zone } from "../../castle/Zone.ts";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { addFigure } from "./figure.ts";
import type { Stage } from "./Stage.ts";

/** Rooms that only pictures show. */

type Furniture = readonly (readonly [kind: string, x: number, z: number, turn: number, above?: number])[];

/**
 * Linear light, far below the white of 1, with more than twice as much blue as red. It keeps
 * shadows from going black and leaves the modelling to lamps.
 */
const NIGHT = [0.014, 0.013, 0.034] as const;
/**
 * Second direction of upright sheets. A sheet starts at a corner and runs along two directions for
 * two lengths. With `UP` second, the first direction decides the side it faces: [1, 0, 0] faces
 * +z, [0, 0, 1] faces -x and [0, 0, -1] faces +x. The walls here are laid so that they face into
 * the room.
 */
const UP: Point = [0, 1, 0];

/** A room with its floor and furniture, built as the castle's own rooms are. */
function roomOf(look: Partial<Room> & { area: Area }, furniture: Furniture): Zone {
  // `look` is spread last and replaces these defaults; the corridor, for example, lowers the
  // ceiling from 4.6 to 4.4. The area has no default, so the type demands it.
  const room: Room = { name: "room", storey: 0, ceiling: 4.6, floor: "slabs", walls: "ashlar", roof: "planks", windows: false, mist: false, ...look };
  // `Solids` takes a whole castle plan, so the parts that a single room lacks are filled with
  // empty lists and zeros. Just the room and its furniture carry content.
  const plan: Plan = {
    wallThickness: 0.6, storeys: [0, 99], rooms: [room], balconies: [], stairs: [], railings: [], doors: [],
    furniture: furniture.map(([kind, x, z, turn, above = 0]) => ({ kind, storey: 0, at: [x, z], turn, above })),
    hidePoints: [], machines: [], decoys: [], portal: { at: [0, 0], radius: 0 }, births: { at: [0, 0], radius: 0 }, patrols: {},
  };
  const zone = new Zone(room.name);
  new RoomShell(zone, room, new Solids(plan)).build();
  const [x0, z0, x1, z1] = room.area;
  // Runs from the corner at the least x and greatest z towards -z, which makes the floor face
  // upwards. The corridor's area [-2.3, -2, 2.3, 46] gives a sheet 4.6 wide and 48 long.
  zone.mesh.wear(room.floor, "#c8c0c0").sheet([x0, 0, z1], [1, 0, 0], [0, 0, -1], x1 - x0, z1 - z0, [x0, -z1]);
  // The list is used twice: in the plan above for `Solids`, and here for what is seen. Pieces
  // against a wall are turned by 90 at the +x side, 270 at the -x side, 180 at the -z end and 0 at
  // the +z end. `above` lifts a piece off the floor.
  for (const [kind, x, z, turn, above = 0] of furniture) zone.furnish(kind, [x, above, z], turn);
  return zone;
}

const many = <T>(count: number, make: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));

/** Candles far apart, and a door at the end. */
export async function corridor(): Promise<Stage> {
  // Sconces and portraits change sides at every step of 8.4 m and face each other: the first
  // sconce hangs at x = -1.98, z = 7, the first portrait at x = 1.98, z = 8. The gaps between the
  // lights leave dark stretches down to the statue at the end.
  const zone = roomOf({ area: [-2.3, -2, 2.3, 46], ceiling: 4.4, walls: "ashlar", panels: "panelling" }, [
    ...many(5, (i) => ["sconce", i % 2 ? 1.98 : -1.98, 7 + i * 8.4, i % 2 ? 90 : 270] as const),
    ...many(5, (i) => ["portrait", i % 2 ? -1.98 : 1.98, 8 + i * 8.4, i % 2 ? 270 : 90] as const),
    ["armour", -1.6, 12.6, 270], ["armour", 1.6, 20.6, 90], ["armour", -1.6, 29, 270], ["statue", 0, 44.4, 0],
    ...many(12, (i) => ["carpet", 0, 2 + i * 4, 90] as const),
  ]);
  // This camera looks along +z, so positive x lies on the left of the picture. The room begins 2 m
  // behind it.
  return { zones: [zone], camera: { at: [0, 1.75, 0], towards: [0, 1.35, 20], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.014 } };
}

/** A dim hall with a hole in its roof, through which the moon draws a round pool on the floor. */
export async function moonPool(): Promise<Stage> {
  const zone = new Zone("rotunda");
  const { mesh } = zone;
  const [half, tall, hole] = [11, 9, 1.75];
  mesh.wear("marble", "#a8a2b4").sheet([-half, 0, half], [1, 0, 0], [0, 0, -1], half * 2, half * 2);
  mesh.wear("ashlar", "#a09aa8");
  // Three walls are enough: the camera at z = 7.7 looks towards -z, and the open side lies behind
  // it.
  mesh.sheet([-half, 0, -half], [1, 0, 0], UP, half * 2, tall).sheet([half, 0, -half], [0, 0, 1], UP, half * 2, tall).sheet([-half, 0, half], [0, 0, -1], UP, half * 2, tall);
  const SIDES = 36;
  mesh.wear("ashlar", "#807a88");
  // The roof is a ring of 36 faces around the hole. Its outer radius is 11 * 1.5 = 16.5 m, more
  // than the 15.6 m from the middle to the hall's corners, so no gap opens there. The last face
  // ends at a full turn, where the first began.
  for (let i = 0; i < SIDES; i += 1) {
    const at = (side: number, reach: number): Point => [Math.sin((side / SIDES) * Math.PI * 2) * reach, tall, Math.cos((side / SIDES) * Math.PI * 2) * reach];
    mesh.face(at(i, hole), at(i + 1, hole), at(i + 1, half * 1.5), at(i, half * 1.5));
  }
  for (const side of [-1, 1]) {
    for (const z of [-8.6, -3.6, 1.4]) zone.furnish("column", [side * 6.4, 0, z], 0);
    for (const z of [-6, -1]) zone.furnish("statue", [side * 8.6, 0, z], side > 0 ? 90 : 270);
    zone.furnish("candelabra", [side * 4.6, 0, -9.6], 0);
    zone.furnish("banner", [side * 2.9, 1.4, -10.7], 180);
  }
  zone.furnish("armour", [-1.6, 0, -9.9], 180);
  zone.furnish("armour", [1.6, 0, -9.9], 180);
  return {
    zones: [zone],
    camera: { at: [0, 1.7, 7.7], towards: [0, 1.92, 0], fieldOfView: 39 },
    // The sky is the same in all directions. The moon below stands almost overhead: over the 9 m
    // to the floor its rays drift just 0.18 m in x and 0.27 m in z, so the pool lies nearly under
    // the hole.
    sky: () => [0.5, 0.6, 1.2],
    sun: { from: [0.02, 1, 0.03], light: [2.6, 3, 5.4], soft: 0.03 },
    ambient: NIGHT,
    air: { density: 0.005 },
  };
}

/** Coats on hooks, by candlelight. */
export async function cloakroom(): Promise<Stage> {
  const zone = roomOf({ area: [-7, -3, 7, 7], ceiling: 4.2, walls: "green", panels: "panelling", floor: "parquet" }, [
    ["candelabra", -5.3, -1.4, 0], ["candelabra", 5.4, -1.2, 0], ["closet", -4.2, -2.1, 180], ["mirror", 3.7, -2.2, 180], ["carpet", -1.4, 1.2, 0], ["carpet", 1.4, 1.2, 0], ["chest", 1.9, -1.9, 180],
    ["sconce", 0.5, -2.66, 180], ["bookcase", 6.3, 2, 90], ["screen", -6, 2, 250],
  ]);
  const { mesh } = zone;
  // `box` takes its middle and its size, so this rail spans x from -2.3 to 2.3 and holds the hooks
  // from -2.1 to 2.1.
  mesh.wear("planks", "#8a6a50").box([0, 2.25, -2.62], [4.6, 0.2, 0.1]);
  const tints = ["#9a3a48", "#4a6480", "#8a6a40", "#5a704e", "#6a4a80", "#b09a70", "#5a5a70"];
  tints.forEach((tint, i) => {
    const x = -2.1 + i * 0.7;
    // The place at x = 0.7 stays empty, next to the sconce at x = 0.5.
    if (i === 4) return;
    mesh.wear("plain", "#a8803c").tube([[x, 2.25, -2.56], [x, 2.2, -2.42], [x, 2.3, -2.38]], [0.02, 0.02, 0.03], 5);
    // The profile lists radius and height from the hem up: 0.27 at the foot, wider again at the
    // shoulders, 0.03 at the neck. The varying start gives the coats different lengths to hang at.
    mesh.wear("plaster", tint).within(placed([x, 0.75 + dice(i, 2) * 0.3, -2.36]), (it) => it.lathe([[0.27, 0], [0.23, 0.3], [0.2, 0.85], [0.24, 1.15], [0.1, 1.38], [0.03, 1.44]], 11));
    // The sleeves come straight after the coat, because they wear its tint; the hat below changes
    // the material. Their heights are fixed and do not follow the coat's.
    for (const side of [-1, 1]) mesh.tube([[x + side * 0.2, 1.98, -2.36], [x + side * 0.27, 1.6, -2.34], [x + side * 0.25, 1.2, -2.3]], [0.08, 0.07, 0.08], 7);
    if (i % 2) mesh.wear("plain", "#1c1820").within(placed([x, 2.34, -2.36]), (it) => it.lathe([[0.24, 0], [0.24, 0.02], [0.13, 0.03], [0.12, 0.2], [0, 0.21]], 12));
  });
  mesh.wear("planks", "#7a5a44").box([-0.4, 0.42, -2], [2.6, 0.08, 0.5]).box([-1.5, 0.2, -2], [0.1, 0.4, 0.4]).box([0.7, 0.2, -2], [0.1, 0.4, 0.4]);
  // Two pairs of shoes on the bench. Their undersides lie at 0.54 - 0.09 = 0.45, just below the
  // seat's top at 0.46, so no gap shows.
  for (const x of [-1.1, -0.2]) for (const side of [0, 0.2]) mesh.wear("plain", "#30201a").sphere([x + side, 0.54, -1.98], [0.07, 0.09, 0.15], 8, 5);
  // The candles stand near the back wall, so these two lamps light the coats from the camera's
  // side.
  zone.lamp([-0.8, 2.7, 0.6], "#ffa552", 1.6, 10);
  zone.lamp([2.6, 2.6, 2], "#ff9a4a", 0.9, 10);
  return { zones: [zone], camera: { at: [0, 1.75, 5.6], towards: [0, 1.62, -2], fieldOfView: 34 }, ambient: NIGHT, air: { density: 0.008 } };
}

/** The gate from inside, open, with the first light behind it. */
export async function dawnGate(): Promise<Stage> {
  const zone = new Zone("gatehouse");
  const { mesh } = zone;
  // Half the width of the hall, its height, half the width of the gate and the height of its arch.
  // The gate's middle is at x = 1.6, so the opening runs from -0.5 to 3.7. That 1.6 recurs in the
  // lines below and has to change everywhere at once.
  const [half, tall, gate, arch] = [9, 8, 2.1, 4.9];
  mesh.wear("marble", "#b0a8a8").sheet([-half, 0, 16], [1, 0, 0], [0, 0, -1], half * 2, 16);
  mesh.wear("ashlar", "#a8a0a4");
  // The left piece is 9 - 2.1 + 1.6 = 8.5 m long and ends at -0.5; the right one starts at 3.7 and
  // is 5.3 m long. The next sheet closes the wall above the arch.
  mesh.sheet([-half, 0, 0], [1, 0, 0], UP, half - gate + 1.6, tall, [-half, 0]).sheet([gate + 1.6, 0, 0], [1, 0, 0], UP, half - gate - 1.6, tall, [gate + 1.6, 0]);
  mesh.sheet([-gate + 1.6, arch, 0], [1, 0, 0], UP, gate * 2, tall - arch, [-gate + 1.6, arch]);
  mesh.sheet([half, 0, 0], [0, 0, 1], UP, 16, tall).sheet([-half, 0, 16], [0, 0, -1], UP, 16, tall).sheet([half, 0, 16], [-1, 0, 0], UP, half * 2, tall);
  mesh.wear("planks", "#8a7464").sheet([-half, tall, 0], [1, 0, 0], [0, 0, 1], half * 2, 16);
  for (let z = 1.5; z < 16; z += 3) mesh.box([0, tall - 0.2, z], [half * 2, 0.4, 0.3]);
  // Half an ellipse in ten steps, from (-0.5, 3) over the top at (1.6, 4.9) to (3.7, 3). It shapes
  // both the wall around the opening and the moulding.
  const curve = many(11, (i): Point => {
    const angle = (i / 10) * Math.PI;
    return [1.6 - Math.cos(angle) * gate, arch - 1.9 + Math.sin(angle) * 1.9, 0.1];
  });
  mesh.wear("ashlar", "#a8a0a4");
  // Fills the wall between the curve and the arch's height, strip by strip. The first point has no
  // predecessor, so eleven points give ten faces.
  curve.forEach(([x, y], i) => {
    const before = curve[i - 1];
    if (before) mesh.face([before[0], before[1], 0], [x, y, 0], [x, arch, 0], [before[0], arch, 0]);
  });
  mesh.wear("ashlar", "#c4bcc0").tube(curve, curve.map(() => 0.32), 8);
  for (const side of [-1, 1]) {
    mesh.box([1.6 + side * gate, (arch - 1.9) / 2, 0.1], [0.62, arch - 1.9, 0.6], "-y");
    // Coordinates inside are counted from the hinge, so one turn moves planks and iron bands
    // together. The leaf reaches 1.9 m from the hinge towards the gate's middle, and the bands,
    // 0.17 thick against 0.12, stand out on both faces.
    mesh.within(placed([1.6 + side * gate, 0, -0.2], [0, side * 62, 0]), (it) => {
      it.wear("planks", "#8a6a52").box([side * -0.95, 2.1, 0], [1.9, 4.2, 0.12], "-y").wear("plain", "#3c3844");
      for (const y of [0.7, 2.1, 3.5]) it.box([side * -0.95, y, 0], [1.8, 0.12, 0.17]);
    });
    zone.furnish("column", [side * 6.2 + 0.8, 0, 2], 0);
    zone.furnish("column", [side * 6.2 + 0.8, 0, 7], 0);
  }
  zone.furnish("armour", [5.4, 0, 0.8], 180);
  zone.furnish("banner", [6.9, 1.6, 0.15], 180);
  zone.furnish("banner", [-4.6, 1.6, 0.15], 180);
  zone.furnish("sconce", [-6.8, 0, 0.15], 180);
  // The earth outside lies 2 cm below the marble, so the two surfaces do not meet at the same
  // height.
  mesh.wear("earth", "#7a7470").sheet([-30, -0.02, 0], [1, 0, 0], [0, 0, -1], 60, 60);
  for (const [x, z] of [[-1, -9], [4.4, -13], [0.6, -20]]) zone.furnish("deadTree", [x, 0, z], x * 40);
  return {
    zones: [zone],
    camera: { at: [-0.4, 1.7, 10.5], towards: [-0.4, 2.1, 0], fieldOfView: 38 },
    // The colour depends on the height of the direction alone: (1.5, 0.9, 0.62) at the horizon,
    // and (0.7, 0.55, 0.77) at y = 0.5, so orange gives way to blue. The sun stands low on the far
    // side of the gate.
    sky: (_, y) => [1.5 - y * 1.6, 0.9 - y * 0.7, 0.62 + y * 0.3],
    sun: { from: [0.16, 0.2, -1], light: [5.4, 3.3, 1.7], soft: 0.03 },
    ambient: [0.03, 0.026, 0.045],
    air: { density: 0.0035 },
  };
}

/** Shelves on both sides, and quiet between them. */
export async function readingRoom(): Promise<Stage> {
  // The bookcases stand 3.05 m apart along both sides, from z = -2 to 7.15, so the rows run on
  // almost up to the camera.
  const zone = roomOf({ area: [-8, -4, 8, 9], ceiling: 5.2, walls: "green", panels: "panelling", floor: "parquet" }, [
    ...many(4, (i) => ["bookcase", -6.1, -2 + i * 3.05, 270] as const), ...many(4, (i) => ["bookcase", 6.1, -2 + i * 3.05, 90] as const),
    ["bookcase", -3.7, -3.2, 180], ["bookcase", 3.7, -3.2, 180], ["candelabra", -4.9, 0.2, 0], ["candelabra", 4.9, 0.2, 0], ["globe", -4.7, 2.6, 0], ["table", 4.6, 3, 90],
    ["portrait", 0, -3.6, 180], ["carpet", -1.4, 0, 0], ["carpet", 1.4, 0, 0], ["carpet", -1.4, 3, 0], ["carpet", 1.4, 3, 0], ["chandelier", 0, 8, 0, 3.4],
  ]);
  // The chandelier hangs 0.3 m in front of this camera and 1.6 m above it. That is about 79
  // degrees up, far outside the half angle of 19, so it stays out of the picture.
  return { zones: [zone], camera: { at: [0, 1.8, 8.3], towards: [0, 1.65, -3], fieldOfView: 38 }, ambient: NIGHT, air: { density: 0.007 } };
}

/** A cellar full of shelves. The right half stays dim: a page lies over it. */
export async function cellar(): Promise<Stage> {
  // The third barrel is lifted by 1.05 m to rest on the first two. The candelabra and both sconces
  // stand at negative x, on the left.
  const zone = roomOf({ area: [-8, -3, 8, 8], ceiling: 3.9, walls: "rubble", floor: "slabs", roof: "planks" }, [
    ["barrel", -6.4, -1.6, 0], ["barrel", -5.5, -1.9, 40], ["barrel", -6, -1.7, 0, 1.05], ["crates", -3.9, -1.9, 180], ["chest", -2.2, -1.6, 190], ["lowBookcase", 0.4, -2.3, 180], ["crates", 5.8, -1.8, 180],
    ["barrel", 3.6, -1.8, 10], ["barrel", 4.4, -1.4, 0], ["candelabra", -4.9, -0.6, 0], ["sconce", -1.2, -2.66, 180], ["sconce", -7.66, 1.8, 270], ["weapons", 2.6, -2.3, 180],
  ]);
  const { mesh } = zone;
  const bottles = ["#7a2a3a", "#2a6a5a", "#6a4a8a", "#8a7a3a", "#3a5a8a"];
  for (const [row, y] of [1.5, 2.15, 2.8].entries()) {
    mesh.wear("planks", "#8a6a50").box([-3.6, y, -2.48], [5.6, 0.07, 0.44]);
    // Places run from -6.2 to -1.08, plus at most 0.1 of shift, and so stay on the board, which
    // spans -6.4 to -0.8. Each property has its own range of seeds, so that position, height, gaps
    // and kind do not depend on one another.
    for (let i = 0; i < 17; i += 1) {
      const [x, tall] = [-6.2 + i * 0.32 + dice(i, row) * 0.1, 0.26 + dice(i, row + 9) * 0.22];
      // Leaves about one place in five empty.
      if (dice(i, row + 20) < 0.2) continue;
      // About a quarter of the rest are jars of one fixed size. The others are bottles, whose
      // profile scales with `tall`.
      if (dice(i, row + 40) > 0.75) mesh.wear("plain", "#c8b890").within(placed([x, y + 0.03, -2.46]), (it) => it.lathe([[0.1, 0], [0.12, 0.12], [0.07, 0.22], [0.09, 0.25], [0, 0.25]], 9));
      else mesh.wear("plain", bottles[i % 5]).within(placed([x, y + 0.03, -2.46]), (it) => it.lathe([[0.07, 0], [0.08, tall * 0.5], [0.025, tall * 0.7], [0.025, tall], [0, tall]], 9));
    }
  }
  return { zones: [zone], camera: { at: [0, 1.7, 6.4], towards: [0, 1.6, -2], fieldOfView: 34 }, ambient: NIGHT, air: { density: 0.012 } };
}

/** Wardrobes on both sides of a corridor. Somebody may sit in one. */
export async function wardrobes(): Promise<Stage> {
  const zone = roomOf({ area: [-3.4, -2, 3.4, 34], ceiling: 4, walls: "crimson", panels: "panelling", floor: "parquet" }, [
    ...many(7, (i) => ["wardrobe", -2.5, 7 + i * 3.2, 270] as const), ...many(7, (i) => ["wardrobe", 2.5, 7 + i * 3.2, 90] as const),
    ["candelabra", -1.9, 4.4, 0], ["candelabra", 1.9, 18.2, 0], ["sconce", 3.08, 4.4, 90], ...many(8, (i) => ["carpet", 0, 3 + i * 3.4, 90] as const),
  ]);
  // A strong cold lamp at the far end draws the eye down the corridor, while the three weak warm
  // ones change sides on the way.
  zone.lamp([0, 2.4, 30.5], "#8fa8ff", 8, 18);
  for (const [z, power] of [[9, 0.8], [15, 0.9], [22, 0.9]]) zone.lamp([z === 15 ? -0.6 : 0.6, 2.9, z], "#ff9a4a", power, 8);
  return { zones: [zone], camera: { at: [0, 1.6, -1], towards: [0, 1.5, 20], fieldOfView: 42 }, ambient: NIGHT, air: { density: 0.009 } };
}

/** Three niches in a laboratory's wall: their middles stand at 525, 940 and 1349 of 1800, goods at 430 of 750. */
export async function niches(): Promise<Stage> {
  const zone = new Zone("laboratory");
  const { mesh } = zone;
  // Pixels for each metre on the wall's plane at z = 0. The two functions below turn positions in
  // the picture into metres: 525 becomes (525 - 900) / 190 = -1.97, and a height of 566 becomes 2
  // - 191 / 190 = 0.99. This holds as long as the camera is level, at `eye`, and `away` from the
  // wall.
  const scale = 190;
  const [eye, away] = [2, 8];
  const across = (x: number): number => (x - 900) / scale;
  const high = (y: number): number => eye + (375 - y) / scale;
  const [wide, foot, top, deep] = [1.66, high(566), high(208), 0.7];
  const middles = [525, 940, 1349].map(across);
  let from = -7;
  mesh.wear("rubble", "#a89ca0");
  // Each round lays the plain wall up to the next niche and then the niche. The extra 99 stands
  // for no niche: `Math.min` cuts it to 7, which yields the last stretch of wall. The first
  // stretch runs from -7 to -1.97 - 0.83 = -2.8.
  for (const x of [...middles, 99]) {
    const to = Math.min(7, x - wide / 2);
    mesh.sheet([from, -1, 0], [1, 0, 0], UP, to - from, 6, [from, 0]);
    if (x < 99) {
      mesh.sheet([to, top, 0], [1, 0, 0], UP, wide, 5 - top, [to, top]).sheet([to, -1, 0], [1, 0, 0], UP, wide, foot + 1, [to, -1]);
      mesh.sheet([to, foot, 0], [0, 0, -1], UP, deep, top - foot).sheet([to + wide, foot, -deep], [0, 0, 1], UP, deep, top - foot);
      mesh.sheet([to, foot, -deep], [1, 0, 0], UP, wide, top - foot, [to, 1]).sheet([to, top, 0], [1, 0, 0], [0, 0, -1], wide, deep);
      mesh.wear("planks", "#a08468").box([x, foot - 0.05, -0.2], [wide + 0.3, 0.12, 1.1]).wear("planks", "#8a6a50").box([x, top + 0.06, 0.02], [wide + 0.3, 0.16, 0.2]);
      for (const side of [-1, 1]) mesh.box([x + side * (wide / 2 + 0.07), (foot + top) / 2, 0.03], [0.14, top - foot, 0.16]);
      // The woodwork has changed the material, and the next stretch of wall must be rubble again.
      mesh.wear("rubble", "#a89ca0");
    }
    from = x + wide / 2;
  }
  const bottles = ["#7a2a3a", "#2a6a5a", "#6a4a8a", "#8a7a3a", "#3a5a8a"];
  const shelf = (x: number, y: number, length: number, seed: number): void => {
    mesh.wear("planks", "#8a6a50").box([x, y, 0.16], [length, 0.06, 0.34]);
    // Bottles stand 0.24 m apart. A shelf of 1.7 m has seven places, the last 0.1 m from its end.
    // A shelf uses three seeds in a row, so the seeds given below are four apart to keep the
    // shelves different.
    for (let i = 0; i < length / 0.24 - 1; i += 1) {
      const tall = 0.2 + dice(i, seed) * 0.26;
      if (dice(i, seed + 1) > 0.25) mesh.wear("plain", bottles[Math.floor(dice(i, seed + 2) * 5)]).within(placed([x - length / 2 + 0.16 + i * 0.24, y + 0.03, 0.17]), (it) => it.lathe([[0.07, 0], [0.085, tall * 0.45], [0.025, tall * 0.7], [0.03, tall], [0, tall]], 10));
    }
  };
  shelf(-3.7, 2.5, 1.7, 3);
  shelf(-3.7, 1.6, 1.7, 7);
  shelf(3.95, 2.5, 1.5, 11);
  shelf(3.95, 1.6, 1.5, 15);
  shelf(0, 3.72, 8.4, 19);
  mesh.wear("planks", "#8a6a50").box([0, 0.32, 0.5], [12, 0.12, 1.2]);
  // One coloured lamp for each niche, half way into its depth of 0.7.
  for (const [i, colour] of ["#5ae04a", "#ffb04a", "#9a6cff"].entries()) zone.lamp([middles[i], foot + 1.2, -0.35], colour, 0.5, 4);
  for (const x of [-3.35, -0.98, 1.2, 3.5]) zone.furnish("candelabra", [x, -0.9, 0.75], 0);
  zone.furnish("cauldron", [-4.6, 0.36, 0.5], 0);
  // The angle is derived from the scale, so that 750 pixels span the wall's height at this
  // distance: twice the arc tangent of 375 / 190 / 8, or about 27.7 degrees. Another `away` or
  // `scale` corrects it by itself.
  return { zones: [zone], camera: { at: [0, eye, away], towards: [0, eye, 0], fieldOfView: (Math.atan(375 / scale / away) * 360) / Math.PI }, ambient: NIGHT, air: { density: 0.01 } };
}

/** A fortune teller's tent. The ball in the middle shines. */
export async function tent(): Promise<Stage> {
  const zone = new Zone("tent");
  const { mesh } = zone;
  const SIDES = 20;
  mesh.wear("planks", "#6a5a5a").sheet([-7, 0, 7], [1, 0, 0], [0, 0, -1], 14, 14);
  for (let i = 0; i < SIDES; i += 1) {
    const at = (side: number, reach: number, y: number): Point => [Math.sin((side / SIDES) * Math.PI * 2) * reach, y, Math.cos((side / SIDES) * Math.PI * 2) * reach];
    const [a, b, c] = [i, i + 0.5, i + 1];
    mesh.wear("plaster", i % 2 ? "#4a2a86" : "#241650");
    // Each of the 20 strips is folded once: its edges lie at a radius of 6.3 and its middle at
    // 5.8, which gives the cloth its pleats. `end` is the radius at the other side of the face.
    // Above 2.7 m the same folds run together to a radius of 0.4.
    for (const [from, to, reach] of [[a, b, 6.3], [b, c, 5.8]] as const) {
      const end = reach === 6.3 ? 5.8 : 6.3;
      mesh.face(at(to, end, 0), at(from, reach, 0), at(from, reach, 2.7), at(to, end, 2.7));
      mesh.face(at(to, end, 2.7), at(from, reach, 2.7), at(from, 0.4, 5.6), at(to, 0.4, 5.6));
    }
    mesh.wear("plain", "#c0913a").sphere(at(i, 6.1, 2.7), 0.09, 8, 6);
  }
  mesh.wear("carpet", "#c0b0d0").sheet([-2.6, 0.02, 2.4], [1, 0, 0], [0, 0, -1], 5.2, 4.8);
  mesh.wear("plaster", "#3a1f70").within(placed([0, 0, 0]), (it) => it.lathe([[1.5, 0], [1.32, 0.5], [1.26, 0.86], [0, 0.87]], 28));
  for (let i = 0; i < 16; i += 1) mesh.wear("plain", "#c0913a").sphere([Math.sin((i / 8) * Math.PI) * 1.29, 0.8, Math.cos((i / 8) * Math.PI) * 1.29], 0.045, 6, 5);
  mesh.wear("plain", "#a8803c").within(placed([0, 0.87, 0]), (it) => it.lathe([[0.3, 0], [0.26, 0.06], [0.12, 0.1], [0.22, 0.2], [0, 0.2]], 16));
  // `crystalBall` in backgrounds.ts paints over this sphere. In a picture of 1800 by 750 pixels,
  // this camera puts it at about (900, 422) with a radius of 71, against (900, 421) and 72 there.
  // Moving the ball or the camera means changing both.
  zone.lit(() => mesh.wear("plaster", "#b9a0ff").sphere([0, 1.38, 0], 0.36, 24, 16));
  // Both lamps lie outside the sphere, whose radius is 0.36: one in front of it, one above and
  // behind.
  zone.lamp([0, 1.38, 0.6], "#a88cff", 2.4, 9);
  zone.lamp([0, 2, -0.6], "#a88cff", 1.2, 8);
  // Four candles on the table top at 0.87. Their flames are painted later at fixed pixels, so
  // these positions are tied to the wicks in backgrounds.ts.
  for (const [x, z] of [[-0.8, 0.3], [0.82, 0.2], [-0.66, -0.4], [0.7, -0.46]]) {
    mesh.wear("plain", "#d8caa4").within(placed([x, 0.87, z]), (it) => it.lathe([[0.05, 0], [0.045, 0.2 + dice(Math.round(x * 10), 3) * 0.14], [0, 0.3]], 8));
    zone.lamp([x, 1.4, z], "#ffa552", 0.35, 5);
  }
  // Three cards lying flat on the cloth, turned by -20, 4 and 28 degrees to look casually dealt.
  for (const [i, x] of [-0.5, -0.26, 0.34].entries()) mesh.wear("plain", "#4a2a86").within(placed([x, 0.885, 0.72 + i * 0.04], [0, i * 24 - 20, 0]), (it) => it.box([0, 0, 0], [0.18, 0.012, 0.3]));
  for (const side of [-1, 1]) {
    zone.furnish("candelabra", [side * 3.5, 0, -2], 0);
    zone.furnish("chest", [side * 4.4, 0, 0.6], side * 60);
  }
  zone.furnish("globe", [-3, 0, -3.6], 0);
  zone.furnish("telescope", [3, 0, -3.8], 30);
  return { zones: [zone], camera: { at: [0, 1.9, 5.2], towards: [0, 1.62, 0], fieldOfView: 40 }, ambient: [0.016, 0.012, 0.04], air: { density: 0.0045 } };
}

/** Old boards with nails, darker towards the edges. */
export async function noticeBoard(): Promise<Stage> {
  const zone = new Zone("board");
  const { mesh } = zone;
  // Laid 6 wide and 10 high, then turned by 90 degrees about z, so the board ends up 10 wide and 6
  // high.
  mesh.wear("planks", "#a8907c").within(placed([0, 0, 0], [0, 0, 90]), (it) => it.sheet([-3, -5, 0], [1, 0, 0], UP, 6, 10));
  for (const y of [-1.95, 1.95]) mesh.wear("planks", "#7a5e4a").box([0, y, 0.06], [10, 0.3, 0.16]);
  for (let i = 0; i < 26; i += 1) mesh.wear("plain", "#3a3640").sphere([-4.6 + dice(i, 1) * 9.2, -1.6 + dice(i, 2) * 3.2, 0.02], [0.035, 0.035, 0.04], 7, 5);
  for (let i = 0; i < 9; i += 1) {
    // The notes alternate between left and right, with their middles 3 to 4.6 m from the centre,
    // which keeps the middle of the board free. Each is tilted by up to 15 degrees.
    const [x, y] = [(i % 2 ? 1 : -1) * (3 + dice(i, 3) * 1.6), -1.4 + dice(i, 4) * 2.8];
    mesh.wear("plaster", "#c8b48c").within(placed([x, y, 0.02], [0, 0, dice(i, 5) * 30 - 15]), (it) => it.box([0, 0, 0], [0.5 + dice(i, 6) * 0.4, 0.6 + dice(i, 7) * 0.4, 0.008]));
    mesh.wear("plain", "#8a2a2a").sphere([x, y + 0.24, 0.05], 0.035, 7, 5);
  }
  zone.lamp([-2.6, 2.2, 2.4], "#ffb066", 2.2, 10);
  zone.lamp([2.8, 1.8, 3], "#ffa552", 0.7, 9);
  return { zones: [zone], camera: { at: [0, 0, 6], towards: [0, 0, 0], fieldOfView: 38 }, ambient: [0.03, 0.026, 0.05] };
}

/** The catcher alone among portraits. */
export async function gallery(): Promise<Stage> {
  const zone = roomOf({ area: [-4.4, -2, 4.4, 36], ceiling: 5.4, walls: "green", panels: "panelling", floor: "parquet" }, [
    ...many(6, (i) => ["portrait", -4.06, 4 + i * 4.6, 270] as const), ...many(6, (i) => ["portrait", 4.06, 4 + i * 4.6, 90] as const),
    ["sconce", -4.06, 6.4, 270], ["sconce", 4.06, 15.6, 90], ...many(9, (i) => ["carpet", 0, 2 + i * 3.4, 90] as const), ["statue", -3.3, 20, 270], ["statue", 3.3, 11, 90],
  ]);
  // Stands beyond the figure at z = 12 as seen from the camera, so it lights him from behind. The
  // weaker lamp below gives some light from the near side.
  zone.lamp([0, 3.4, 21], "#9ab0ff", 7, 18);
  zone.lamp([1.6, 2.8, 9], "#8a9cff", 0.7, 7);
  // Must be awaited, so that the figure is in the zone before the stage is returned. The camera
  // looks along +z, which puts x = -2.2 on the right of the picture; it stands at 1.1 m and looks
  // up slightly, so he towers.
  await addFigure(zone, "r_2001", { clip: "stand", time: 0.6, at: [-2.2, 0, 12], turn: 172, scale: 1.15 });
  return { zones: [zone], camera: { at: [0.4, 1.1, 2], towards: [0, 1.75, 14], fieldOfView: 38 }, ambient: NIGHT, air: { density: 0.007 } };
}

/** A mirror in which somebody stands, and nobody before it. */
export async function mirrorRoom(): Promise<Stage> {
  const zone = roomOf({ area: [-6, -8, 6, 7], ceiling: 4.6, walls: "crimson", panels: "panelling", floor: "parquet" }, [["candelabra", -2.7, -1.2, 0], ["candelabra", 2.7, -1.2, 0], ["carpet", 0, 2, 0], ["closet", -4.7, -1, 200], ["screen", 4.6, -0.8, 160]]);
  const { mesh } = zone;
  // Half the width and half the height of the oval, whose middle is at 1.95. It reaches from 0.4
  // to 3.5 m above the floor.
  const [wide, tall] = [1.05, 1.55];
  // The wall with the mirror's oval; what lies behind it is what it shows.
  const SIDES = 40;
  mesh.wear("plain", "#5e1f26");
  // The wall is a ring between the oval and the same oval seven times as large. That reaches past
  // the room's sides at 6 m and its ceiling at 4.6, so at z = -2 the opening is the one way
  // through.
  for (let i = 0; i < SIDES; i += 1) {
    const at = (side: number, grow: number): Point => [Math.sin((side / SIDES) * Math.PI * 2) * wide * grow, 1.95 + Math.cos((side / SIDES) * Math.PI * 2) * tall * grow, -2];
    mesh.face(at(i + 1, 1), at(i, 1), at(i, 7), at(i + 1, 7));
  }
  // One point more than there are sides, so that the frame's end meets its start.
  const rim = many(SIDES + 1, (i): Point => [Math.sin((i / SIDES) * Math.PI * 2) * wide, 1.95 + Math.cos((i / SIDES) * Math.PI * 2) * tall, -1.95]);
  mesh.wear("plain", "#c0913a").tube(rim, rim.map(() => 0.11), 8).tube(rim.map(([x, y, z]): Point => [x * 1.12, 1.95 + (y - 1.95) * 1.09, z]), rim.map(() => 0.05), 6);
  // Knobs at the top, the right, the bottom and the left: quarter steps of the 40 sides, so these
  // indices depend on `SIDES`.
  for (const i of [0, 10, 20, 30]) mesh.sphere([rim[i][0] * 1.14, 1.95 + (rim[i][1] - 1.95) * 1.1, -1.9], 0.16, 10, 8);
  // Stands 2.4 m behind the wall and is seen just through the oval. The room's area runs on to z =
  // -8 to leave space for it, and the two cold lamps below are on that side too, apart from the
  // warm candles in front.
  await addFigure(zone, "r_2005", { clip: "stand", time: 0.5, at: [0, 0.3, -4.4], turn: 0, scale: 1.12 });
  zone.lamp([0.9, 3.2, -3], "#9ab0ff", 2.6, 8);
  zone.lamp([-1.6, 1, -5.6], "#7a5cff", 2, 8);
  return { zones: [zone], camera: { at: [0, 1.75, 4.4], towards: [0, 1.85, -2], fieldOfView: 38 }, ambient: NIGHT, air: { density: 0.012 } };
}
