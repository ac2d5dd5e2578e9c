import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectPath } from "../../core/EffectPath.ts";
import { assign } from "../../engine/base/assign.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SoundSystem } from "../../systems/SoundSystem.ts";
import type { Match } from "../../world/Match.ts";
import { describe } from "../cast/describe.ts";
import { creatureTree } from "../trees/creatureTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { hangOnThreads } from "./hangOnThreads.ts";
import { joinCatchers } from "./joinCatchers.ts";
import { takePatrol } from "./takePatrol.ts";
import { think } from "./think.ts";

/** Duration of the clip in which a puppet gets up, in ms. */
const RISING_TIME = 13_000;
/** Time until its steps are heard, in ms. */
const SILENT_TIME = 10_000;
/** Effect of a puppet. */
const GLOW_EFFECT = "ef_3d_puppet_ef";
/** Effect of its birth. */
const BIRTH_EFFECT = "ef_puppet_birth";
/** Duration of this effect in ms. */
const BIRTH_TIME = 2000;
/** Length of each flash in which the player sees it through walls, in ticks. */
const FLASH_TIME = 10;

/** Data of a puppet: a creature with the hider's model and a texture for the dead. */
function describePuppet(match: Match, hider: PlayerIconInfo): PlayerIconInfo {
  const tables = ConfigMgr.instance;
  const monster = tables.getMonsterCfgById(hider.role.puppetID!)!;
  const skin = { ...tables.getSkinMonsterCfgById(monster.skinID[0])!, model: hider.roleSkin.model };
  const { monsterDatas } = match.participants;
  const { normalTexture, zombieTexture, headIconUrl } = hider;
  const info = assign(describe.catcher(skin, monsterDatas.length, EntityType.Puppet), {
    normalTexture,
    zombieTexture,
    headIconUrl,
  });
  monsterDatas.push(info);
  return info;
}

/** Flashes twice, so that the player sees where a puppet gets up. */
async function shineThroughWalls(puppet: GameEntity): Promise<void> {
  for (const shines of [true, false, true, false]) {
    puppet.showThroughWalls(shineThroughWalls, shines);
    await matchTimer.waitFrames(FLASH_TIME, puppet);
  }
}

/** Creates a puppet where a hider has lost its soul. It hunts the other hiders. */
export async function createPuppetEntity(match: Match, hider: GameEntity): Promise<void> {
  match.bossMonsterEntities[0].gameInfo.tranferNum++;
  const info = describePuppet(match, hider.roleData);
  const puppet = assembleEntity(match, info);
  const skin = info.monsterSkin;
  joinCatchers(match, puppet);
  match.monsterEntities.push(puppet);
  takePatrol(match, puppet, "creature");
  puppet.transform.position = hider.transform.position;
  think(puppet, creatureTree(skin, "puppet"));
  puppet.hatredSystem.setTagets(match.playerCampEntities);
  void shineThroughWalls(puppet);
  puppet.continueSoundSystem = new SoundSystem(puppet);
  puppet.continueSoundSystem.setTargets(match.mapMgr.camera);
  puppet.continueSoundSystem.addSound("footstepSound", skin.nearNoWallSteps, 4000, true, SILENT_TIME);
  match.mapMgr.showEffectInRootByName(
    GLOW_EFFECT,
    EffectPath[GLOW_EFFECT],
    puppet.transform.position,
    puppet.model,
    -1,
  );
  match.mapMgr.showEffectInRootByName(
    BIRTH_EFFECT,
    EffectPath[BIRTH_EFFECT],
    puppet.transform.position,
    puppet.model,
    BIRTH_TIME,
  );
  void hangOnThreads(puppet, puppet, RISING_TIME);
  const follow = (preset?: string) =>
    hider === match.roleEntity && match.mapMgr.cameraScript.setTarget(puppet.model, preset);
  follow("fall");

  puppet.setPause(true);
  playFrom(puppet, "puppetRise");
  await puppet.playAniByName(info.monster.act_rise ?? "puppet_rise", false, RISING_TIME, 0, true, true);
  puppet.playAni(AnimationTable.monster.stand, false);
  puppet.setPause(false);
  follow();
}
