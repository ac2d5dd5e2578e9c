import { Path2D, PathOp, StrokeCap, StrokeJoin } from "@napi-rs/canvas";

/** Width and course of each line, in the square of the icon set. The strings end before the hands: a closed field would be filled. */
const LINES: readonly (readonly [number, string])[] = [
  [30, "M110 36H402"],
  [13, "M132 36L97 182M380 36L415 182M256 36V100"],
  [128, "M256 148V149"],
  [88, "M256 262V312"],
  [44, "M222 252L136 290L88 222M290 252L376 290L424 222"],
  [50, "M232 352L174 412L186 484M280 352L338 412L326 484"],
];

/** A puppet on its strings, with limbs thick enough for the smallest icons. */
export function marionettePath(): Path2D {
  const [first, ...others] = LINES.map(([width, line]) => new Path2D(line).stroke({ width, cap: StrokeCap.Round, join: StrokeJoin.Round }));
  return others.reduce((all, line) => all.op(line, PathOp.Union), first);
}
