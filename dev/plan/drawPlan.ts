import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import type { Match } from "../../src/world/Match.ts";
import { presentAction } from "./presentAction.ts";

interface Point {
  x: number;
  y: number;
  z: number;
}

/** The castle in metres: the two storeys stand side by side, the gate is below. */
const WEST = -43;
const WIDTH = 86;
const NORTH = 50;
const DEPTH = 54;
/** Metres above which a place belongs to the upper storey. */
const UPSTAIRS = 3.2;
const COLOURS = { floor: "#2b2b3c", hider: "#7fe08a", player: "#ffffff", hunter: "#ff6b5e", fallen: "#e0b040", machine: "#5fb8ff", lit: "#ffe27a", hide: "#77668f" };

export const planSize = { width: WIDTH * 2, height: DEPTH };

function place({ x, y, z }: Point): [number, number] {
  return [(y > UPSTAIRS ? WIDTH : 0) + x - WEST, NORTH - z];
}

function dot(pen: CanvasRenderingContext2D, point: Point, radius: number, colour: string): void {
  const [x, y] = place(point);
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
    // All corners on the storey of the middle: triangles of the stairs aren't torn apart.
    for (const id of vertexIds) pen.lineTo(...place({ ...vertices[id], y: centroid.y }));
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

function drawCharacter(pen: CanvasRenderingContext2D, entity: GameEntity): void {
  const { position, forward } = entity.transform;
  const [x, y] = place(position);
  const colour = colourOf(entity);
  dot(pen, position, 0.9, colour);
  pen.strokeStyle = colour;
  pen.lineWidth = 0.3;
  pen.beginPath();
  pen.moveTo(x, y);
  // Characters look against their `forward`, and up on the plan is +z.
  pen.lineTo(x - forward.x * 2, y + forward.z * 2);
  pen.stroke();
  const hunted = entity.hatredSystem?.target?.roleData.cfg.name;
  pen.fillText(`${entity.roleData.cfg.name} ${Math.round(entity.attrSystem.healthPoint)}`, x + 1.3, y - 0.4);
  pen.fillText(presentAction(entity) + (hunted ? ` → ${hunted}` : ""), x + 1.3, y + 1.3);
}

/** The match from above, with what everybody does. One unit of the pen is a metre. */
export function drawPlan(pen: CanvasRenderingContext2D, match: Match): void {
  pen.fillStyle = "#101018";
  pen.fillRect(0, 0, planSize.width, planSize.height);
  drawFloor(pen);
  pen.font = "1.7px Castle, sans-serif";
  for (const { checkPos } of match.hidePoints) dot(pen, checkPos, 0.6, COLOURS.hide);
  for (const { ismachine, checkPos, state, waterPro } of match.machines) {
    if (!ismachine) continue;
    dot(pen, checkPos, 1.1, state === MachineState.triggered ? COLOURS.lit : COLOURS.machine);
    const [x, y] = place(checkPos);
    pen.fillText(String(Math.round(waterPro)), x - 1.5, y + 2.9);
  }
  for (const entity of match.allEntities) if (entity.inScene || entity.stateSystem.isHide) drawCharacter(pen, entity);
}
