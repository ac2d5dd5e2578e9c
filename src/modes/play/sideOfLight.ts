import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { sideOf } from "./sideOf.ts";

/** On which side of the picture the player finds the light that leads him; undefined while he sees it. */
export function sideOfLight({ roleEntity, mapMgr }: Match, { next }: LeadingVein): string | undefined {
  return next && sideOf(next.clone().sub(roleEntity.transform.position).setY(0), mapMgr.cameraScript.viewWay);
}
