import { Zone } from "../../../castle/Zone.ts";
import { archCorners, archFrame, archHeight, archSpring } from "../../../castle/openings.ts";
import { placed } from "../../../gltf/placed.ts";
import { UP } from "../../../gltf/up.ts";
import type { Stage } from "../Stage.ts";
import { blindArcade } from "./blindArcade.ts";

/**
 * Position, half width and height of the gate in metres. The results screen shows characters before it, on the left.
 */
const GATE = { x: -4.1, half: 2.5, height: 4.9 };
/** Half width, height and depth of the hall, in metres. */
const HALL = { half: 13, height: 9, depth: 16 };
const SPRING_HEIGHT = archSpring(GATE.half * 2, GATE.height);
const BOARD_COUNT = 7;

/** One of the two leaves, from its hinge towards the middle of the gate. `turn`: opening angle in degrees. */
function leaf({ mesh }: Zone, side: 1 | -1, turn: number): void {
  const { x, half, height } = GATE;
  // Shut leaves overlap the stones of the arch.
  const rebate = turn ? 0 : 0.4;
  mesh.within(placed([x - side * half, 0, turn ? -0.35 : -0.1], [0, -side * turn, 0]), (it) => {
    for (let i = turn ? 0 : -1; i < BOARD_COUNT; i += 1) {
      const middle = ((i + 0.5) / BOARD_COUNT) * half;
      const tall = rebate + SPRING_HEIGHT + (height - SPRING_HEIGHT) * archHeight(Math.max(0, middle / half));
      it.surface("planks", i % 2 ? "#b4a496" : "#a2927e").box([side * middle, tall / 2, 0], [(half / BOARD_COUNT) * 0.98, tall, 0.12], "-y");
    }
    it.surface("metal", "#4a4652");
    for (const y of [0.7, 1.95, 3.1]) it.box([side * half * 0.48, y, 0], [half * 0.92, 0.14, 0.18]);
  });
}

/** The castle's gate from inside. `open`: opening angle of the leaves in degrees; a shut gate is barred by a beam. */
export function gatehouse(open: number): Zone {
  const zone = new Zone("gatehouse");
  const { mesh } = zone;
  const { x, half, height } = GATE;
  mesh.surface("slabs", "#a8a0a8").sheet([-HALL.half, 0, HALL.depth], [1, 0, 0], [0, 0, -1], HALL.half * 2, HALL.depth);
  mesh.surface("ashlar", "#a8a0a4");
  mesh
    .sheet([-HALL.half, 0, 0], [1, 0, 0], UP, x - half + HALL.half, HALL.height, [-HALL.half, 0])
    .sheet([x + half, 0, 0], [1, 0, 0], UP, HALL.half - x - half, HALL.height, [x + half, 0])
    .sheet([x - half, height, 0], [1, 0, 0], UP, half * 2, HALL.height - height, [x - half, height])
    .sheet([HALL.half, 0, 0], [0, 0, 1], UP, HALL.depth, HALL.height)
    .sheet([-HALL.half, 0, HALL.depth], [0, 0, -1], UP, HALL.depth, HALL.height)
    .sheet([HALL.half, 0, HALL.depth], [-1, 0, 0], UP, HALL.half * 2, HALL.height);
  mesh.within(placed([x, 0, 0], [0, 180, 0]), (it) => {
    archCorners(it, { width: half * 2, height }, -0.01, -1, "ashlar", 0, "#a8a0a4");
    for (const i of [0, 1, 2]) archFrame(it, { width: half * 2 + i * 0.6, height: height + i * 0.42, front: -0.3 - i * 0.2, back: 0.1, projection: 0.3 });
  });
  for (const side of [-1, 1] as const) leaf(zone, side, open);
  if (!open) mesh.surface("planks", "#6a4e3c").box([x, 1.35, 0.1], [half * 2 + 1, 0.34, 0.3]);
  blindArcade(zone, [0.4, 3.6, 6.8, 10], 0, 3, 4.9);
  zone.furnish("armour", [2, 0, 0.8], 180);
  zone.furnish("armour", [-8.2, 0, 0.8], 180);
  return zone;
}

/** The camera of the results screen. */
export const GATE_CAMERA: Stage["camera"] = { at: [0, 1.35, 10.5], towards: [0, 1.75, 0], fieldOfView: 38 };
