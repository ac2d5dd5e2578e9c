import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

export type Gait = "roleWalk" | "roleSneak" | "roleCrawl" | "monsterWalk" | "monsterRun" | "puppetWalk";
type Range = readonly [number, number];

/** Carries a step (metres a tick, of either sign) over from one range to the other, and beyond their ends. */
export function mapStep(step: number, [s0, s1]: Range, [a0, a1]: Range): number {
  return ((-Math.abs(step) - s0) * (a1 - a0)) / (s1 - s0) + a0;
}

const rangeOf = (name: `${"speed" | "action"}RateRange_${Gait}`) =>
  ConfigMgr.instance.getCfgValueByKey(CfgPath.global, name) as Range | undefined;

/** How fast a clip has to run so that its feet don't slide. */
export function clipSpeed(step: number, gait: Gait): number {
  const speeds = rangeOf(`speedRateRange_${gait}`);
  const rates = rangeOf(`actionRateRange_${gait}`);
  return speeds && rates ? mapStep(step, speeds, rates) : 1;
}
