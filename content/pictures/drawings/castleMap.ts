/*
 * Draws the storeys of a castle side by side on one sheet of old paper, from the rooms, doors,
 * furniture and stairs of the plan. castleMap paints frame, paper and wear, then calls drawFloor
 * for each entry of FLOORS. drawFloor builds a Pen that turns metres into pixels, and its helpers
 * draw through that pen. Later strokes cover earlier ones, so ground, furniture, walls and names
 * must keep their order. All of them share one canvas context, whose colour, line width and
 * opacity carry over between calls.
 */
import plan from "../../castle/plan.json" with { type: "json" };
import { randomAt } from "../../noise.ts";
import type { Brush } from "../kit/Brush.ts";
import { box, DARK, OUTLINE, rivet } from "../kit/parts.ts";

const INK = "#312618";
const PAPER = "#dccb9e";

/** Pixels for each metre. */
const PIXELS_PER_METRE = 6.1;

/**
 * The place of an entry in FLOORS is its storey number: drawFloor looks it up by index and
 * compares the same number with the storeys of the plan.
 */
interface Floor {
  title: string;
  /** Distance from the left edge of the picture, in pixels. */
  left: number;
  /** Names of rooms and their positions. */
  names: readonly (readonly [name: string, x: number, z: number])[];
}

/** Settings of each storey. */
const FLOORS: readonly Floor[] = [
  {
    title: "一楼",
    left: 44,
    names: [
      ["大厅", 0, 43.4],
      ["炼金室", -35.4, 7],
      ["藏书室", -19.5, 7],
      ["更衣室", -25, 26.6],
      ["礼拜堂", -14.5, 22],
      ["墓室", -32.5, 39.5],
      ["军械室", -16.5, 39.5],
      ["宴会厅", 19, 7],
      ["厨房", 14.5, 23],
      ["地窖", 24.4, 23],
      ["枯园", 19, 39],
    ],
  },
  {
    title: "二楼",
    left: 507,
    names: [
      ["回廊", 0, 42.5],
      ["卧室", -34, 7],
      ["舞厅", -18, 7],
      ["婴儿房", -25, 22.5],
      ["画廊", -25, 39.5],
      ["暖阁", 19, 7],
      ["猎品厅", 18.5, 23],
      ["观星台", 19, 39],
    ],
  },
];
const NAME_SIZE = 20;

/** Footprints of furniture: width and depth in metres, or the radius. */
const FOOTPRINTS: Readonly<Record<string, number | readonly [width: number, depth: number]>> = {
  column: 0.5,
  pillar: 0.7,
  statue: 0.5,
  barrel: 0.45,
  cauldron: 0.8,
  fountain: 1.9,
  deadTree: 0.9,
  bookcase: [2.2, 0.6],
  table: [2.2, 1.1],
  longTable: [7, 1.5],
  pew: [3, 0.6],
  altar: [2.6, 1],
  sarcophagus: [1.2, 2.4],
  coffin: [0.8, 2],
  closet: [1.5, 0.7],
  fireplace: [2.8, 0.8],
  dresser: [1.8, 0.6],
  chest: [1.1, 0.7],
  crates: [1.5, 1.3],
};

type Point = readonly [x: number, y: number];

/** Draws lines on a ground plan, in metres. South is at the bottom. */
class Pen {
  /**
   * left is the pixel column where x is 0 and foot the row where z is 0, not the edges of the
   * drawing.
   */
  constructor(
    private readonly context: Brush["context"],
    private readonly left: number,
    private readonly foot: number,
  ) {}

  /** Pixel of a position. East is on the left. */
  at(x: number, z: number): [number, number] {
    // Both axes are subtracted, since pixels grow to the right and down while x grows to the left
    // and z upwards. On the ground floor the pen's left is 44 + 29 * 6.1 = 220.9, so x = 29 lands
    // on 44 and x = -41 on 471.
    return [this.left - x * PIXELS_PER_METRE, this.foot - z * PIXELS_PER_METRE];
  }

  /** Draws a shaky line. */
  line(points: readonly Point[], thick: number): void {
    const { context } = this;
    Object.assign(context, { strokeStyle: INK, lineWidth: thick, lineJoin: "round", lineCap: "round" });
    context.beginPath();
    points.forEach((point, i) => {
      const [[x0, y0], [x1, y1]] = [this.at(...(points[i - 1] ?? point)), this.at(...point)];
      // Pieces are at most 7 pixels long, so 20 pixels make 3 steps. The first point is paired
      // with itself, which gives 0 steps; the loop still runs once, and the divisor 1 avoids 0 /
      // 0.
      const steps = Math.ceil(Math.hypot(x1 - x0, y1 - y0) / 7);
      for (let step = 0; step <= steps; step += 1) {
        const share = step / (steps || 1);
        const [x, y] = [x0 + (x1 - x0) * share, y0 + (y1 - y0) * share];
        // The shake depends on the position alone, so lines that share an end point still meet
        // there. After beginPath the first lineTo acts as a moveTo.
        context.lineTo(x + Math.sin(y * 0.11) * 0.7, y + Math.sin(x * 0.13 + 1) * 0.7);
      }
    });
    context.stroke();
  }

  ring(x: number, z: number, radius: number, thick: number): void {
    const round = Array.from({ length: 13 }, (_, i) => (i / 6) * Math.PI);
    this.line(
      round.map((angle) => [x + Math.cos(angle) * radius, z + Math.sin(angle) * radius]),
      thick,
    );
  }
}

/** Rooms of a storey. Halls that are two storeys high appear on the upper one, too. */
const roomsOf = (floor: number) => plan.rooms.filter(({ storey, ceiling }) => storey === floor || (storey < floor && ceiling > plan.storeys[floor] + DOOR_HEIGHT));
/** Height in metres from which a room counts as open to the next storey. */
const DOOR_HEIGHT = 3;

const [WEST, SOUTH, EAST, NORTH] = [-41, -1, 29, 47];

/** Draws a wall without its doorways. `along`: runs from west to east; `at`: its position on the other axis. */
function wall(pen: Pen, floor: number, along: boolean, at: number, from: number, to: number): void {
  const thick = [WEST, EAST].includes(at) || [SOUTH, NORTH].includes(at) ? 5 : 3.2;
  // A door belongs to a wall when its coordinate equals the wall's exactly. A door 1.4 wide leaves
  // 1 metre free on either side of its middle. Sorting is needed because the loop below walks from
  // one end to the other.
  const gaps = plan.doors
    .filter((door) => door.storey === floor && door.at[along ? 1 : 0] === at)
    .map((door) => [door.at[along ? 0 : 1], door.width / 2 + 0.3])
    .filter(([middle]) => middle > from && middle < to)
    .toSorted((one, other) => one[0] - other[0]);
  let start = from;
  // The pair [to, 0] closes the last piece. From 0 to 10 with a door at 4 and half 1, strokes run
  // from 0 to 3 and from 5 to 10; without doors there is one stroke.
  for (const [middle, half] of [...gaps, [to, 0]]) {
    pen.line(along ? [[start, at], [middle - half, at]] : [[at, start], [at, middle - half]], thick);
    start = middle + half;
  }
}

function furniture(pen: Pen, floor: number): void {
  for (const { kind, storey, at: [x, z], turn = 0 } of plan.furniture) {
    const shape = FOOTPRINTS[kind];
    // Kinds without a footprint are left off the map.
    if (storey !== floor || !shape) continue;
    if (typeof shape === "number") {
      pen.ring(x, z, shape, 1.2);
      if (shape > 1) pen.ring(x, z, shape * 0.45, 1);
      continue;
    }
    const [sin, cos] = [Math.sin((turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)];
    const corners = [[-1, -1], [1, -1], [1, 1], [-1, 1], [-1, -1]].map(([side, end]): Point => {
      const [across, deep] = [(side * shape[0]) / 2, (end * shape[1]) / 2];
      // Turns the corner about the middle of the piece. With turn 90 the width runs along z: a
      // pew's corner at 1.5 across and 0.3 deep moves to x + 0.3, z - 1.5.
      return [x + across * cos + deep * sin, z - across * sin + deep * cos];
    });
    pen.line(corners, 1.2);
  }
}

function stairs(pen: Pen): void {
  // No storey is checked, so both plans show the same flights. The x of the top is ignored:
  // flights are drawn straight along z.
  for (const { foot: [x, from], top: [, to], width } of plan.stairs) {
    const half = width / 2;
    for (let step = 0; step <= 12; step += 1) {
      const z = from + ((to - from) * step) / 12;
      pen.line([[x - half, z], [x + half, z]], 1.3);
    }
    for (const side of [-half, half]) pen.line([[x + side, from], [x + side, to]], 1.8);
  }
}

/** Short strokes round the outer walls, as on old maps. */
function hatching(pen: Pen): void {
  for (let i = 0; i < 300; i += 1) {
    const [along, reach] = [i / 300, 0.7 + randomAt(i, 1) * 1.1];
    // The outer walls measure 70 + 48 + 70 + 48 = 236 metres, walked from the south-west corner
    // along south, east, north and west. These numbers follow from the four bounds above and must
    // change with them. At way 100, x is EAST and z is -1 + 30 = 29.
    const way = along * 236;
    const x = way < 70 ? WEST + way : way < 118 ? EAST : way < 188 ? EAST - (way - 118) : WEST;
    const z = way < 70 ? SOUTH : way < 118 ? SOUTH + way - 70 : way < 188 ? NORTH : NORTH - (way - 188);
    const [outX, outZ] = [x === EAST ? 1 : x === WEST ? -1 : 0, z === SOUTH ? -1 : z === NORTH ? 1 : 0];
    pen.line([[x + outX * 0.4, z + outZ * 0.4], [x + outX * reach + 0.35 * Math.abs(outZ), z + outZ * reach + 0.35 * Math.abs(outX)]], 1);
  }
}

/** Folds and scorch marks of the paper. */
function wear(brush: Brush): void {
  const { context, width, height } = brush;
  for (const x of [width / 3, (width * 2) / 3]) {
    context.fillStyle = "rgba(70, 44, 16, 0.16)";
    context.fillRect(x, 21, 1.6, height - 42);
    context.fillStyle = "rgba(255, 248, 220, 0.28)";
    context.fillRect(x + 1.6, 21, 1.6, height - 42);
  }
  const shade = context.createRadialGradient(width / 2, height / 2, height * 0.55, width / 2, height / 2, width * 0.6);
  shade.addColorStop(0, "rgba(92, 52, 16, 0)");
  shade.addColorStop(1, "rgba(92, 52, 16, 0.42)");
  context.fillStyle = shade;
  context.fillRect(21, 21, width - 42, height - 42);
}

/** Floors of the rooms and, on the upper storey, the open spaces below the galleries. */
function ground(pen: Pen, { context }: Brush, floor: number): void {
  const fill = ([x0, z0, x1, z1]: readonly number[], colour: string) => {
    // The pen flips both axes, so the north-east corner (x1, z1) becomes the upper left pixel, and
    // width and height come out positive.
    const [[left, top], [right, foot]] = [pen.at(x1, z1), pen.at(x0, z0)];
    context.fillStyle = colour;
    context.fillRect(left, top, right - left, foot - top);
  };
  for (const [i, { name, storey, area }] of roomsOf(floor).entries()) {
    const isHall = name === "hall" && !floor;
    fill(area, storey < floor ? "rgba(40, 24, 10, 0.5)" : isHall ? "rgba(150, 84, 30, 0.26)" : `rgba(90, 62, 30, ${0.08 + (i % 3) * 0.06})`);
  }
  // Galleries are painted after the dark open halls, so that they cover part of them.
  if (floor) for (const { area } of plan.balconies) fill(area, PAPER);
}

function drawFloor(brush: Brush, floor: number): void {
  const { context } = brush;
  const { title, left, names } = FLOORS[floor];
  const pen = new Pen(context, left + EAST * PIXELS_PER_METRE, 376);
  ground(pen, brush, floor);
  hatching(pen);
  // Fades furniture and stairs. Opacity is shared state, so it has to return to 1 before the
  // walls.
  context.globalAlpha = 0.55;
  furniture(pen, floor);
  stairs(pen);
  context.globalAlpha = 1;
  // Neighbouring rooms both draw a shared wall. Doors are matched by position and not by room, so
  // both strokes leave the same gap when the door lies within both spans.
  for (const { area: [x0, z0, x1, z1] } of roomsOf(floor)) {
    for (const z of [z0, z1]) wall(pen, floor, true, z, x0, x1);
    for (const x of [x0, x1]) wall(pen, floor, false, x, z0, z1);
  }
  const halo = { outline: [PAPER, 2.4] } as const;
  for (const [name, east, north] of names) {
    const [x, y] = pen.at(east, north);
    brush.text(name, "ink", { title: true, x, y, size: NAME_SIZE, ...halo });
  }
  for (const { storey, at: [x, z] } of plan.hidePoints) if (storey === floor) brush.symbol("closed-doors", "ink", ...pen.at(x, z - 0.9), 19, halo);
  // x = -6 is the middle between -41 and 29, which centres the title over the plan.
  brush.text(title, "ink", { title: true, x: pen.at(-6, 0)[0], y: 54, size: 40, opacity: 0.9 });
  if (floor) return;
  brush.symbol("jeweled-chalice", "redWax", ...pen.at(plan.portal.at[0], plan.portal.at[1]), 40, halo);
  brush.symbol("medieval-gate", "gold", ...pen.at(0, 2.8), 42, { outline: ["#2b1406", 1.6] });
}

/** Draws both storeys of the castle as an old map. */
export function castleMap(brush: Brush): void {
  const { width, height } = brush;
  brush.fill("iron", box(4, 4, width - 8, height - 8, 10), OUTLINE);
  brush.fill("paper", box(20, 20, width - 40, height - 40, 3), { outline: [DARK, 1.2] });
  for (const x of [12, width - 12]) for (const y of [12, height - 12]) rivet(brush, x, y, 5, "gold");
  wear(brush);
  for (const floor of FLOORS.keys()) drawFloor(brush, floor);

  const foot = height - 62;
  brush.text("古堡", "ink", { title: true, x: 110, y: foot, size: 54, opacity: 0.9 });
  brush.symbol("compass", "ink", width - 84, foot, 66, { opacity: 0.85 });
  const legend = [
    ["jeweled-chalice", "圣杯"],
    ["closed-doors", "藏身处"],
    ["medieval-gate", "大门"],
  ] as const;
  for (const [i, [symbol, word]] of legend.entries()) {
    const x = 300 + i * 180;
    brush.symbol(symbol, i === 0 ? "redWax" : "ink", x, foot, 42);
    brush.text(word, "ink", { x: x + 68, y: foot, size: 25, width: 90 });
  }
}
