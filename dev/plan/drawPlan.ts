import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { runningNode } from "../../src/framework/tree/runningNode.ts";
import type { Match } from "../../src/world/Match.ts";

interface Point {
  x: number;
  y: number;
  z: number;
}

/** Bounds of a storey in metres. The plan shows both storeys side by side, with the gate at the bottom. */
const WEST_EDGE = -43;
const NORTH_EDGE = 50;
const WIDTH = 86;
const DEPTH = 54;
/** Height in metres from which a point belongs to the upper storey. */
const UPPER_STOREY = 3.2;
const COLOURS = {
  floor: "#2b2b3c",
  hider: "#7fe08a",
  player: "#ffffff",
  hunter: "#ff6b5e",
  fallen: "#e0b040",
  machine: "#5fb8ff",
  lit: "#ffe27a",
  hide: "#77668f",
};

export const planSize = { width: WIDTH * 2, height: DEPTH };

function toPlan({ x, y, z }: Point): [number, number] {
  return [(y > UPPER_STOREY ? WIDTH : 0) + x - WEST_EDGE, NORTH_EDGE - z];
}

function dot(pen: CanvasRenderingContext2D, point: Point, radius: number, colour: string): void {
  const [x, y] = toPlan(point);
  pen.fillStyle = colour;
  pen.beginPath();
  pen.arc(x, y, radius, 0, Math.PI * 2);
  pen.fill();
}

function drawFloor(pen: CanvasRenderingContext2D): void {
  const { patrol, curZoneKey } = NavMgr.instance;
  const { groups, vertices } = patrol!.zones.get(curZoneKey)!;
  pen.fillStyle = pen.strokeStyle = COLOURS.floor;
  pen.lineWidth = 0.1;
  for (const { vertexIds, centroid } of groups.flat()) {
    pen.beginPath();
    // Triangles of the stairs are drawn as a whole, on the storey of their middle.
    for (const id of vertexIds) pen.lineTo(...toPlan({ ...vertices[id], y: centroid.y }));
    pen.closePath();
    pen.fill();
    pen.stroke();
  }
}

function colourOf({ isMainRole, hatredSystem, stateSystem: { isFall, isDead } }: GameEntity): string {
  if (isFall || isDead) return COLOURS.fallen;
  if (isMainRole) return COLOURS.player;
  return hatredSystem ? COLOURS.hunter : COLOURS.hider;
}

/** Name of the running behaviour node, such as "MoveToMachine". */
function currentAction({ bttree, isPause }: GameEntity): string {
  if (isPause) return "(paused)";
  if (!bttree?._root) return "";
  return runningNode(bttree._root)?.constructor.name.replace("Action", "") ?? "(nothing)";
}

function drawCharacter(pen: CanvasRenderingContext2D, entity: GameEntity): void {
  const { position, forward } = entity.transform;
  const [x, y] = toPlan(position);
  const colour = colourOf(entity);
  dot(pen, position, 0.9, colour);
  pen.strokeStyle = colour;
  pen.lineWidth = 0.3;
  pen.beginPath();
  pen.moveTo(x, y);
  // Characters face against their `forward`, and +z points up on the plan.
  pen.lineTo(x - forward.x * 2, y + forward.z * 2);
  pen.stroke();
  const hunted = entity.hatredSystem?.target?.roleData.cfg.name;
  pen.fillText(`${entity.roleData.cfg.name} ${Math.round(entity.attrSystem.healthPoint)}`, x + 1.3, y - 0.4);
  pen.fillText(currentAction(entity) + (hunted ? ` → ${hunted}` : ""), x + 1.3, y + 1.3);
}

/** Draws a match from above, with the current action of each character. One unit of the pen is a metre. */
export function drawPlan(pen: CanvasRenderingContext2D, match: Match): void {
  pen.fillStyle = "#101018";
  pen.fillRect(0, 0, planSize.width, planSize.height);
  drawFloor(pen);
  pen.font = "1.7px Castle, sans-serif";
  for (const { checkPos } of match.hidePoints) dot(pen, checkPos, 0.6, COLOURS.hide);
  for (const { ismachine, checkPos, state, waterPro } of match.machines) {
    if (!ismachine) continue;
    dot(pen, checkPos, 1.1, state === MachineState.triggered ? COLOURS.lit : COLOURS.machine);
    const [x, y] = toPlan(checkPos);
    pen.fillText(String(Math.round(waterPro)), x - 1.5, y + 2.9);
  }
  for (const entity of match.allEntities) if (entity.inScene || entity.stateSystem.isHide) drawCharacter(pen, entity);
}
