import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** Duration of the clip in ms. */
const STANDBY_CLIP_TIME = 4000;

function letGo({ mind, match }: GameEntity): void {
  const { database } = mind;
  database.getDataByName("RobotFollowBoss")?.attrSystem.removeBuffById(BuffId.Held);
  database.setData("RobotFollowBoss", null);
  database.setData("SelSkill", null);
  for (const hider of match.gameMgr.playerCampEntities) hider.attrSystem.removeBuffById(BuffId.Helped);
}

/** Takes a character out of the match until its call. */
export function standBy(entity: GameEntity): void {
  const { roleData, hatredSystem, stateSystem, attrSystem, skillSystem, sp, bttree } = entity;
  if (roleData.type === EntityType.robot) letGo(entity);
  hatredSystem?.clearAllHatred();
  if (hatredSystem) hatredSystem.target = undefined;
  stateSystem.isDead = true;
  entity.inScene = entity.checkOb = false;
  if (sp) sp.active = false;
  bttree?.reset();
  entity.playAniByName(roleData.cfg.act_standby, true, STANDBY_CLIP_TIME);
  attrSystem.removeAllBuff();
  skillSystem.clearHits();
  entity.setPause(true);
}
