import { ConfigMgr } from "../core/ConfigMgr.ts";

/** Volume at a distance, from 1 to 0, in hundredths. It is 0 from the range in the tables on. */
export function volumeAt(metres: number): number {
  const range = ConfigMgr.instance.getGlobalCfg().soundParam_range.value;
  if (metres >= range) return 0;
  return Math.floor((0.99 * (1 - metres / range) + 0.01) * 100) / 100;
}
