import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

const GAITS = ["roleWalk", "roleSneak", "roleCrawl", "monsterWalk", "monsterRun", "puppetWalk"] as const;
export type Gait = (typeof GAITS)[number];
type Range = readonly [number, number];
type Setting = `${"speed" | "action"}RateRange_${Gait}`;

/** Made once: every walker asks in every tick. */
const settings = new Map(GAITS.map((gait): [Gait, readonly [Setting, Setting]] => [gait, [`speedRateRange_${gait}`, `actionRateRange_${gait}`]]));

/** Carries a step (metres a tick, of either sign) over from one range to the other, and beyond their ends. */
export function mapStep(step: number, [s0, s1]: Range, [a0, a1]: Range): number {
  return ((-Math.abs(step) - s0) * (a1 - a0)) / (s1 - s0) + a0;
}

const rangeOf = (name: Setting) => ConfigMgr.instance.getCfgValueByKey(CfgPath.global, name) as Range | undefined;

/** How fast a clip has to run so that its feet don't slide. */
export function clipSpeed(step: number, gait: Gait): number {
  const [speeds, rates] = settings.get(gait)!.map(rangeOf);
  return speeds && rates ? mapStep(step, speeds, rates) : 1;
}
