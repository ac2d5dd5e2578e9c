import plan from "../../content/castle/plan.json";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";
import type { DrawnCastle } from "./DrawnCastle.ts";
import { wallShare } from "./facesWall.ts";

/** Share of the picture's width. */
const SCREENED = 0.35;
/** Metres above the ground floor from which on somebody is upstairs. */
const UPSTAIRS = 4;

const roomAt = ({ x, z }: Vector3, storey: number): string | undefined => plan.rooms.find(({ storey: own, area: [x0, z0, x1, z1] }) => own === storey && x > x0 && x < x1 && z > z0 && z < z1)?.name;

/** Whether one looks from another room at what happens beyond a door, and walls nearer than that fill nearly half of the picture. */
export function staysBehindWall(match: Match, castle: DrawnCastle): boolean {
  const { roleEntity, mapMgr } = match;
  const [feet, eye] = [roleEntity, mapMgr.camera].map(({ transform }) => transform.position);
  const storey = feet.y > UPSTAIRS ? 1 : 0;
  return roomAt(feet, storey) !== roomAt(eye, storey) && wallShare(match, castle, 0, undefined, feet.distanceTo(eye)) > SCREENED;
}
