import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { roughWay } from "./roughWay.ts";

/** How many metres somebody walks from one place to another. It takes a search: where a guess will do there is `roughWay`. */
export function realWay(from: Vector3, to: Vector3): number {
  const path = NavMgr.instance.findPath(from, to);
  const metres = path.success ? path.distance : roughWay(from, to);
  path.recover();
  return metres;
}
