import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";

/** How loud something is at an ear elsewhere: 1 beside it, nothing from the range on that the tables give. In whole hundredths. */
export function volumeBetween(source: Vector3, ear: Vector3): number {
  const metres = source.distanceTo(ear);
  const range = ConfigMgr.instance.getGlobalCfg().soundParam_range.value;
  if (metres >= range) return 0;
  return Math.floor((0.99 * (1 - metres / range) + 0.01) * 100) / 100;
}
