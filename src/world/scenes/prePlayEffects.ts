import { AppConfig } from "../../core/AppConfig.ts";
import { EffectName } from "../../core/EffectName.ts";
import { effectOf } from "../../core/effectOf.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { LevelMap } from "../map/LevelMap.ts";

/** ms until the stage is dark, and for which all is drawn behind the dark. */
const DARK = 900;
const SHOWN = 800;

/**
 * Draws once, behind the dark of the opening, what flashes up in the match later, so that nothing stumbles then: the
 * catcher's birth, and what its side strikes with. Slow phones draw only what the player itself will do.
 */
export async function prePlayEffects({ birth, mapMgr }: LevelMap): Promise<void> {
  await matchTimer.wait(DARK, mapMgr.curMap);
  birth.sp.active = birth.camera.active = true;
  const { position } = birth.sp.transform;
  const isSlow = AppConfig.IS_CHEAP_PHONE;
  if (!isSlow) for (const name of Object.values(EffectName)) void mapMgr.showEffectForTime(name, position, SHOWN);
  const monsters = mapMgr.gameMgr.monsterCampEntities.filter(({ isMainRole }) => isMainRole || !isSlow);
  const skins = monsters.map(({ roleData }) => roleData.monsterSkin);
  for (const id of new Set(skins.flatMap(({ normalAttack, skillID }) => normalAttack.concat(skillID)))) {
    void mapMgr.showEffectForTimeByName(...effectOf.skillHit(id), position, SHOWN);
    void mapMgr.showEffectForTimeByName(...effectOf.skillRelease(id), position, SHOWN);
  }
  await matchTimer.wait(SHOWN, mapMgr.curMap);
  birth.sp.active = birth.camera.active = false;
}
