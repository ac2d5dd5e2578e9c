/** Shapes. Angles are in degrees, clockwise from three o'clock. */
export type Shape =
  | {
      kind: "rect";
      x: number;
      y: number;
      width: number;
      height: number;
      fill?: string;
      line?: string;
      lineWidth?: number;
    }
  | { kind: "line"; points: readonly number[]; line: string; lineWidth: number }
  | { kind: "polygon"; points: readonly number[]; fill?: string; line?: string; lineWidth?: number }
  | { kind: "circle"; x: number; y: number; radius: number; fill?: string; line?: string; lineWidth?: number }
  | { kind: "sector"; x: number; y: number; radius: number; from: number; to: number; fill: string }
  | { kind: "path"; commands: readonly PathCommand[]; fill: string };

export type PathCommand =
  | readonly ["moveTo" | "lineTo", x: number, y: number]
  /** Rounds the corner at (x1, y1) towards (x2, y2). */
  | readonly ["arcTo", x1: number, y1: number, x2: number, y2: number, radius: number]
  | readonly ["closePath"];

/** Vector graphics of a node. Colours are strings such as "#ff0400". */
export class Graphics2D {
  readonly shapes: Shape[] = [];
  /** Increases with each change. */
  version = 0;

  constructor(private readonly onChange: () => void) {}

  clear(): void {
    if (!this.shapes.length) return;
    this.shapes.length = 0;
    this.changed();
  }

  fillRect(x: number, y: number, width: number, height: number, fill: string): void {
    this.add({ kind: "rect", x, y, width, height, fill });
  }

  strokeRect(x: number, y: number, width: number, height: number, line: string, lineWidth = 1): void {
    this.add({ kind: "rect", x, y, width, height, line, lineWidth });
  }

  line(x1: number, y1: number, x2: number, y2: number, line: string, lineWidth = 1): void {
    this.add({ kind: "line", points: [x1, y1, x2, y2], line, lineWidth });
  }

  /** `points`: alternating x and y. */
  fillPolygon(points: readonly number[], fill: string, line?: string, lineWidth = 1): void {
    this.add({ kind: "polygon", points, fill, line, lineWidth });
  }

  fillCircle(x: number, y: number, radius: number, fill: string, line?: string, lineWidth = 1): void {
    this.add({ kind: "circle", x, y, radius, fill, line, lineWidth });
  }

  /** A sector of a circle. An end below the start counts 360 degrees more; 360 degrees or more give a full circle. */
  fillSector(x: number, y: number, radius: number, from: number, to: number, fill: string): void {
    if (to < from) to += 360;
    if (to - from >= 360) this.fillCircle(x, y, radius, fill);
    else if (to > from) this.add({ kind: "sector", x, y, radius, from, to, fill });
  }

  path(commands: readonly PathCommand[], fill: string): void {
    this.add({ kind: "path", commands, fill });
  }

  private add(shape: Shape): void {
    this.shapes.push(shape);
    this.changed();
  }

  private changed(): void {
    this.version++;
    this.onChange();
  }
}
