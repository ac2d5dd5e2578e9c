import plan from "../../castle/plan.json" with { type: "json" };
import { dice } from "../../noise.ts";
import type { Brush } from "../kit/Brush.ts";
import { box, DARK, OUTLINE, rivet } from "../kit/parts.ts";

const INK = "#312618";
const PAPER = "#dccb9e";

/** Pixels to a metre. */
const SCALE = 8.7;

/** Names of rooms, and where they are written. */
const NAMES: readonly (readonly [name: string, x: number, z: number, size: number])[] = [
  ["大厅", 0, 43.4, 32],
  ["炼金室", -35.5, 7, 25],
  ["藏书室", -19.5, 7, 25],
  ["更衣室", -25, 27.3, 25],
  ["礼拜堂", -14.5, 23.5, 25],
  ["墓室", -32.5, 39.5, 25],
  ["军械室", -16.5, 39.5, 25],
  ["宴会厅", 19, 7, 25],
  ["厨房", 14.5, 23, 25],
  ["地窖", 24.4, 23, 25],
  ["枯园", 19, 39, 25],
];

/** What stands on the floor, from above: its width and depth in metres, or its radius. */
const SHAPES: Readonly<Record<string, number | readonly [width: number, depth: number]>> = {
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

/** Lines of a pen over a ground plan whose south lies below, in metres. */
class Pen {
  constructor(
    private readonly context: Brush["context"],
    private readonly left: number,
    private readonly foot: number,
  ) {}

  /** East lies on the left, as for somebody who walks north. */
  at(x: number, z: number): [number, number] {
    return [this.left - x * SCALE, this.foot - z * SCALE];
  }

  /** The hand that drew it trembled. */
  line(points: readonly Point[], thick: number): void {
    const { context } = this;
    Object.assign(context, { strokeStyle: INK, lineWidth: thick, lineJoin: "round", lineCap: "round" });
    context.beginPath();
    points.forEach((point, i) => {
      const [[x0, y0], [x1, y1]] = [this.at(...(points[i - 1] ?? point)), this.at(...point)];
      const steps = Math.ceil(Math.hypot(x1 - x0, y1 - y0) / 7);
      for (let step = 0; step <= steps; step += 1) {
        const share = step / (steps || 1);
        const [x, y] = [x0 + (x1 - x0) * share, y0 + (y1 - y0) * share];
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

const rooms = plan.rooms.filter(({ storey }) => storey === 0);
const [WEST, SOUTH, EAST, NORTH] = [-41, -1, 29, 47];

/** The parts of a wall that doors leave. `along`: whether it runs from west to east; `at`: where it lies across. */
function wall(pen: Pen, along: boolean, at: number, from: number, to: number): void {
  const thick = [WEST, EAST].includes(at) || [SOUTH, NORTH].includes(at) ? 6.5 : 4;
  const gaps = plan.doors
    .filter((door) => door.storey === 0 && door.at[along ? 1 : 0] === at)
    .map((door) => [door.at[along ? 0 : 1], door.width / 2 + 0.3])
    .filter(([middle]) => middle > from && middle < to)
    .toSorted((one, other) => one[0] - other[0]);
  let start = from;
  for (const [middle, half] of [...gaps, [to, 0]]) {
    pen.line(along ? [[start, at], [middle - half, at]] : [[at, start], [at, middle - half]], thick);
    start = middle + half;
  }
}

function furniture(pen: Pen): void {
  for (const { kind, storey, at: [x, z], turn = 0 } of plan.furniture) {
    const shape = SHAPES[kind];
    if (storey || !shape) continue;
    if (typeof shape === "number") {
      pen.ring(x, z, shape, 1.2);
      if (shape > 1) pen.ring(x, z, shape * 0.45, 1);
      continue;
    }
    const [sin, cos] = [Math.sin((turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)];
    const corners = [[-1, -1], [1, -1], [1, 1], [-1, 1], [-1, -1]].map(([side, end]): Point => {
      const [across, deep] = [(side * shape[0]) / 2, (end * shape[1]) / 2];
      return [x + across * cos + deep * sin, z - across * sin + deep * cos];
    });
    pen.line(corners, 1.2);
  }
}

function stairs(pen: Pen): void {
  for (const { foot: [x, from], top: [, to], width } of plan.stairs) {
    const half = width / 2;
    for (let step = 0; step <= 12; step += 1) {
      const z = from + ((to - from) * step) / 12;
      pen.line([[x - half, z], [x + half, z]], 1.3);
    }
    for (const side of [-half, half]) pen.line([[x + side, from], [x + side, to]], 1.8);
  }
}

/** Short strokes round the walls, as if the ground sank there. */
function hatching(pen: Pen): void {
  for (let i = 0; i < 300; i += 1) {
    const [along, reach] = [i / 300, 0.7 + dice(i, 1) * 1.1];
    const way = along * 236;
    const x = way < 70 ? WEST + way : way < 118 ? EAST : way < 188 ? EAST - (way - 118) : WEST;
    const z = way < 70 ? SOUTH : way < 118 ? SOUTH + way - 70 : way < 188 ? NORTH : NORTH - (way - 188);
    const [outX, outZ] = [x === EAST ? 1 : x === WEST ? -1 : 0, z === SOUTH ? -1 : z === NORTH ? 1 : 0];
    pen.line([[x + outX * 0.4, z + outZ * 0.4], [x + outX * reach + 0.35 * Math.abs(outZ), z + outZ * reach + 0.35 * Math.abs(outX)]], 1);
  }
}

/** Folded often, and held too near to a candle. */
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

/** The castle's lower floor as an old map. */
export function castleMap(brush: Brush): void {
  const { context, width, height } = brush;
  brush.piece("iron", box(4, 4, width - 8, height - 8, 10), OUTLINE);
  brush.piece("paper", box(20, 20, width - 40, height - 40, 3), { outline: [DARK, 1.2] });
  for (const x of [12, width - 12]) for (const y of [12, height - 12]) rivet(brush, x, y, 5, "gold");
  wear(brush);

  const pen = new Pen(context, 200 + EAST * SCALE, height - 46);
  for (const [i, { name, area: [x0, z0, x1, z1] }] of rooms.entries()) {
    const [[left, top], [right, foot]] = [pen.at(x1, z1), pen.at(x0, z0)];
    context.fillStyle = name === "hall" ? "rgba(150, 84, 30, 0.26)" : `rgba(90, 62, 30, ${0.08 + (i % 3) * 0.06})`;
    context.fillRect(left, top, right - left, foot - top);
  }
  hatching(pen);
  context.globalAlpha = 0.55;
  furniture(pen);
  stairs(pen);
  context.globalAlpha = 1;
  for (const { area: [x0, z0, x1, z1] } of rooms) {
    for (const z of [z0, z1]) wall(pen, true, z, x0, x1);
    for (const x of [x0, x1]) wall(pen, false, x, z0, z1);
  }

  const halo = { outline: [PAPER, 2.4] } as const;
  for (const [name, east, north, size] of NAMES) {
    const [x, y] = pen.at(east, north);
    brush.text(name, "ink", { title: true, x, y, size, ...halo });
  }
  for (const { storey, at: [x, z] } of plan.hidePoints) if (storey === 0) brush.symbol("closed-doors", "ink", ...pen.at(x, z - 0.9), 24, halo);
  brush.symbol("jeweled-chalice", "redWax", ...pen.at(plan.portal.at[0], plan.portal.at[1]), 50, halo);
  brush.symbol("medieval-gate", "gold", ...pen.at(0, 2.6), 54, { outline: ["#2b1406", 1.6] });

  brush.symbol("compass", "ink", 104, height - 106, 108, { opacity: 0.85 });
  [..."古堡"].forEach((letter, i) => brush.text(letter, "ink", { title: true, x: 104, y: 88 + i * 76, size: 76, opacity: 0.9 }));
  const legend = [
    ["jeweled-chalice", "圣杯"],
    ["closed-doors", "藏身处"],
    ["medieval-gate", "大门"],
  ] as const;
  for (const [i, [symbol, word]] of legend.entries()) {
    brush.symbol(symbol, i === 0 ? "redWax" : "ink", 888, 96 + i * 104, 46);
    brush.text(word, "ink", { x: 888, y: 136 + i * 104, size: 23, width: 90 });
  }
}
