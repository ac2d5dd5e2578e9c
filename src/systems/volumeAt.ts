import { ConfigMgr } from "../core/ConfigMgr.ts";

/** How loud something is so far away: 1 beside it, nothing from the range on that the tables give. In whole hundredths. */
export function volumeAt(metres: number): number {
  const range = ConfigMgr.instance.getGlobalCfg().soundParam_range.value;
  if (metres >= range) return 0;
  return Math.floor((0.99 * (1 - metres / range) + 0.01) * 100) / 100;
}
