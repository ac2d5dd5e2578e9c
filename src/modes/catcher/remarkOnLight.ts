import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { goesToFree } from "./goesToFree.ts";

/** ms after which who follows the light reads how far it is. */
const LONG = 4000;
/** Steps that nobody counts. */
const NEXT_TO = 3;
/** Cosine of the angle from the view from which on one sees nothing of the light. */
const OUTSIDE = 0.2;

function isOutOfPicture({ roleEntity, mapMgr }: Match, { next }: LeadingVein): boolean {
  const way = next?.clone().sub(roleEntity.transform.position).setY(0).normalize();
  return way !== undefined && way.dot(mapMgr.cameraScript.viewWay) < OUTSIDE;
}

/** Who runs may get no nearer for a while. */
const runs = ({ stateSystem: { isUp, isHide, isControlMachine } }: GameEntity): boolean => isUp && !isHide && !isControlMachine;

/** What a beginner reads of the light that leads his hunter: where it is, to whom it leads, and how far. `age`: for how many ms it has shone. */
export function remarkOnLight(match: Match, vein: LeadingVein, age: number): string | undefined {
  if (isOutOfPicture(match, vein)) return `看不见${vein.colour ? "蓝" : "紫"}光？转过身去`;
  const { prey } = match;
  const steps = Math.round(vein.metres);
  const isRescuer = !vein.colour && prey !== undefined && goesToFree(prey);
  if (steps < NEXT_TO || (age < LONG && !isRescuer)) return undefined;
  if (vein.colour) return `跟着蓝光去守大门，还有${steps}步`;
  if (isRescuer) return `有人去救同伴！跟着紫光追上去，还有${steps}步`;
  return prey && runs(prey) ? `猎物在跑！跟着紫光追，还有${steps}步` : `跟着紫光走，猎物还有${steps}步远`;
}
