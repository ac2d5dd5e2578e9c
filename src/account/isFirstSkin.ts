import { ConfigMgr } from "../core/ConfigMgr.ts";

/** Whether a skin belongs to those that new players get. */
export function isFirstSkin(id: number): boolean {
  const { noviceGuide_roleExperience: hiders, noviceGuide_rewardBoss: catchers } = ConfigMgr.instance.getGlobalCfg();
  return hiders.value.includes(id) || catchers.value[0] === id;
}
