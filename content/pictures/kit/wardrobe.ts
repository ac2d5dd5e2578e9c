import type { Brush } from "./Brush.ts";
import { all, box, DARK, polygon } from "./parts.ts";

/** A wardrobe with open doors in the middle of a round button. Its contents are drawn afterwards. */
export function wardrobe(brush: Brush): void {
  brush.fill("leather", all(box(37, 28, 54, 72, 2), box(39, 96, 8, 9, 2), box(81, 96, 8, 9, 2)), { outline: [DARK, 2.4], shadow: 2 });
  brush.fill("gold", polygon(32, 32, 37, 20, 91, 20, 96, 32), { outline: [DARK, 2] });
  brush.fill("darkIron", box(43, 35, 42, 59, 1));
  const door = (hinge: number, edge: number) => polygon(hinge, 33, edge, 39, edge, 102, hinge, 95);
  brush.fill("goldCloth", all(door(44, 25), door(84, 103)), { outline: [DARK, 2] });
  brush.fill("wood", all(polygon(40, 41, 29, 45, 29, 66, 40, 64), polygon(88, 41, 99, 45, 99, 66, 88, 64)));
  brush.fill("wood", all(polygon(40, 70, 29, 72, 29, 94, 40, 88), polygon(88, 70, 99, 72, 99, 94, 88, 88)));
}
