interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Touch area of a node in its own coordinates. Touches in holes reach what lies below. */
export interface HitArea extends Rectangle {
  holes?: readonly Rectangle[];
}

function inside(area: Rectangle, x: number, y: number): boolean {
  return x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;
}

export function hits(area: HitArea, x: number, y: number): boolean {
  return inside(area, x, y) && !area.holes?.some((hole) => inside(hole, x, y));
}
