import type { Zone } from "../../../castle/Zone.ts";

const STONE = "#a09aa8";

/** Teeth along the top of a wall that runs along x. */
export function battlement(zone: Zone, x0: number, x1: number, y: number, z: number, thick = 0.8): void {
  const count = Math.round((x1 - x0) / 1.7);
  const step = (x1 - x0) / count;
  zone.mesh.wear("ashlar", STONE);
  for (let i = 0; i < count; i += 1) zone.mesh.box([x0 + (i + 0.5) * step, y + 0.55, z], [step * 0.58, 1.1, thick], "-y");
  zone.mesh.box([(x0 + x1) / 2, y - 0.15, z + 0.15], [x1 - x0, 0.3, thick + 0.3]);
}
