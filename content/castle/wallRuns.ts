import type { Plan } from "./Plan.ts";

/** A straight piece of wall without openings. */
export interface WallRun {
  axis: "x" | "z";
  /** Position of the wall on the axis across it. */
  line: number;
  from: number;
  to: number;
  bottom: number;
  top: number;
}

type Edge = Pick<WallRun, "axis" | "line" | "from" | "to"> & { ceiling: number };

/** Sides of the rooms that extend into a storey. */
function edgesOf({ rooms, storeys }: Plan, storey: 0 | 1): Edge[] {
  return rooms
    .filter((room) => room.storey === storey || (storey === 1 && room.ceiling > storeys[1] + 2))
    .flatMap(({ area: [x0, z0, x1, z1], ceiling }): Edge[] => [
      { axis: "z", line: x0, from: z0, to: z1, ceiling },
      { axis: "z", line: x1, from: z0, to: z1, ceiling },
      { axis: "x", line: z0, from: x0, to: x1, ceiling },
      { axis: "x", line: z1, from: x0, to: x1, ceiling },
    ]);
}

/** Cuts the edges on a line where rooms end. Each piece is as high as the highest room beside it. */
function cutAtRooms(edges: readonly Edge[], bottom: number, top: (edges: readonly Edge[]) => number): WallRun[] {
  const stops = [...new Set(edges.flatMap(({ from, to }) => [from, to]))].sort((a, b) => a - b);
  return stops.slice(1).flatMap((to, i): WallRun[] => {
    const from = stops[i];
    const beside = edges.filter((edge) => edge.from <= from && edge.to >= to);
    const [{ axis, line }] = edges;
    return beside.length ? [{ axis, line, from, to, bottom, top: top(beside) }] : [];
  });
}

/** Joins neighbouring pieces of equal height. */
function joinRuns(runs: readonly WallRun[]): WallRun[] {
  const whole: WallRun[] = [];
  for (const run of runs) {
    const last = whole.at(-1);
    if (last?.to === run.from && last.top === run.top) last.to = run.to;
    else whole.push({ ...run });
  }
  return whole;
}

/** All walls of the castle by storey, each between two rooms or a room and the outside. */
export function wallRuns(plan: Plan): WallRun[] {
  const [ground, upper] = plan.storeys;
  const highest = (edges: readonly Edge[]) => Math.max(...edges.map(({ ceiling }) => ceiling));
  return ([0, 1] as const).flatMap((storey) => {
    const edges = edgesOf(plan, storey);
    const lineOf = ({ axis, line }: Edge) => `${axis}${line}`;
    return [...new Set(edges.map(lineOf))].flatMap((line) => {
      const along = edges.filter((edge) => lineOf(edge) === line);
      return joinRuns(storey === 0 ? cutAtRooms(along, ground, () => upper) : cutAtRooms(along, upper, highest));
    });
  });
}
