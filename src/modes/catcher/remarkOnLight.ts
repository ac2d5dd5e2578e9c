import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { goesToFree } from "./goesToFree.ts";

/** ms after which who follows the light reads how far it is. */
const LONG = 4000;
/** Steps that nobody counts. */
const NEXT_TO = 3;
/** Cosines of the angle from the view from which on one sees nothing of the light, and from which on it is behind. */
const OUTSIDE = 0.2;
const BEHIND = -0.7;

/** On which side of the picture the light goes on; undefined while one sees it there. */
export function sideOf(way: Vector3, view: Vector3): string | undefined {
  const ahead = way.dot(view) / way.length();
  if (!(ahead < OUTSIDE)) return undefined;
  if (ahead < BEHIND) return "身后";
  return way.z * view.x > way.x * view.z ? "右边" : "左边";
}

/** On which side of the picture a hunter finds the light that leads him; undefined while he sees it. */
export function sideOfLight({ roleEntity, mapMgr }: Match, { next }: LeadingVein): string | undefined {
  return next && sideOf(next.clone().sub(roleEntity.transform.position).setY(0), mapMgr.cameraScript.viewWay);
}

/** Who runs may get no nearer for a while. */
const runs = ({ stateSystem: { isUp, isHide, isControlMachine } }: GameEntity): boolean => isUp && !isHide && !isControlMachine;

/** What a beginner reads of the light that leads his hunter: where it is, to whom it leads, and how far. `age`: for how many ms it has shone. */
export function remarkOnLight(match: Match, vein: LeadingVein, age: number): string | undefined {
  const { prey } = match;
  const side = sideOfLight(match, vein);
  if (side) return `${vein.colour ? "蓝" : "紫"}光在你${side}，转过去`;
  const steps = Math.round(vein.metres);
  const isRescuer = !vein.colour && prey !== undefined && goesToFree(prey);
  if (steps < NEXT_TO || (age < LONG && !isRescuer)) return undefined;
  if (vein.colour) return `跟着蓝光去守大门，还有${steps}步`;
  if (isRescuer) return `有人去救同伴！跟着紫光追上去，还有${steps}步`;
  return prey && runs(prey) ? `猎物在跑！跟着紫光追，还有${steps}步` : `跟着紫光走，猎物还有${steps}步远`;
}
