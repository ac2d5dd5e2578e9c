import { ConfigMgr } from "../core/ConfigMgr.ts";

/** One of those with which everybody begins: a newcomer's hider, or the first catcher. */
export function isFirstSkin(id: number): boolean {
  const { noviceGuide_roleExperience: hiders, noviceGuide_rewardBoss: catchers } = ConfigMgr.instance.getGlobalCfg();
  return hiders.value.includes(id) || catchers.value[0] === id;
}
