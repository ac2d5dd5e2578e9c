import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Keys of global settings: the range of step lengths, and the corresponding range of clip speeds. */
const RANGES = {
  roleWalk: ["speedRateRange_roleWalk", "actionRateRange_roleWalk"],
  roleSneak: ["speedRateRange_roleSneak", "actionRateRange_roleSneak"],
  roleCrawl: ["speedRateRange_roleCrawl", "actionRateRange_roleCrawl"],
  monsterWalk: ["speedRateRange_monsterWalk", "actionRateRange_monsterWalk"],
  monsterRun: ["speedRateRange_monsterRun", "actionRateRange_monsterRun"],
  puppetWalk: ["speedRateRange_puppetWalk", "actionRateRange_puppetWalk"],
} as const;

export type Gait = keyof typeof RANGES;
type Range = readonly [number, number];

/** Maps a step length, in metres per tick, linearly from one range to another. Ignores its sign. */
export function mapStep(step: number, [s0, s1]: Range, [a0, a1]: Range): number {
  return ((-Math.abs(step) - s0) * (a1 - a0)) / (s1 - s0) + a0;
}

/** Speed of a walking clip, as a factor, so that the feet don't slide. */
export function clipSpeed(step: number, gait: Gait): number {
  const settings = ConfigMgr.instance.getMap(CfgPath.global);
  const [speeds, rates] = RANGES[gait];
  return settings ? mapStep(step, settings[speeds].value, settings[rates].value) : 1;
}
