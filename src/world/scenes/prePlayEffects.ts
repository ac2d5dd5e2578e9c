import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectName } from "../../core/EffectName.ts";
import { effectOf } from "../../core/effectOf.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { GrayEffect } from "../camera/GrayEffect.ts";
import type { LevelMap } from "../map/LevelMap.ts";

/** ms until the stage is dark, and for which all is drawn behind the dark. */
const DARK = 900;
const SHOWN = 800;

const skillsOf = ({ skinCfg }: PlayerIconInfo): readonly number[] =>
  "SpecialSkill" in skinCfg ? skinCfg.SpecialSkill : [...skinCfg.normalAttack, ...skinCfg.skillID];

/**
 * Draws once, behind the dark of the opening, what flashes up in the match later, so that nothing stumbles then: the
 * catcher and its birth, the grey in which a soul fades, and what everybody's skills look like. Slow phones draw only
 * the skills of the player itself.
 */
export async function prePlayEffects({ birth, mapMgr }: LevelMap): Promise<void> {
  await matchTimer.wait(DARK, mapMgr.curMap);
  const { sp, camera } = birth;
  sp.active = camera.active = true;
  camera.effects = [new GrayEffect()];
  const { position } = sp.transform;
  const { playerDatas, bossDatas, monsterDatas } = mapMgr.gameMgr.participants;
  const catchers = [...bossDatas, ...monsterDatas];
  const looks = catchers.map(({ skinCfg }) => prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(skinCfg.id))!);
  for (const look of looks) birth.place(look);
  const isSlow = AppConfig.IS_CHEAP_PHONE;
  if (!isSlow) for (const name of Object.values(EffectName)) void mapMgr.showEffectForTime(name, position, SHOWN);
  const skilled = [...playerDatas, ...catchers].filter(({ isPlayerRole }) => isPlayerRole || !isSlow);
  for (const id of new Set(skilled.flatMap(skillsOf))) {
    void mapMgr.showEffectForTimeByName(...effectOf.skillHit(id), position, SHOWN);
    void mapMgr.showEffectForTimeByName(...effectOf.skillRelease(id), position, SHOWN);
  }
  await matchTimer.wait(SHOWN, mapMgr.curMap);
  for (const look of looks) look.destroy();
  camera.effects = [];
  sp.active = camera.active = false;
}
