import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import type { Match } from "../../src/world/Match.ts";

const STICK_BULLET = 20301;
const THROW_SKILL = 203;

/** Hits the player with a stick, which stuns for some seconds. */
export function throwStick({ roleEntity, bossMonsterEntities: [catcher] }: Match): void {
  const { instance: tables } = ConfigMgr;
  roleEntity.skillSystem.beAttack(
    skillRecords.ofBullet(tables.getBulletCfg(STICK_BULLET)!, tables.getSkillById(THROW_SKILL)!, catcher),
  );
}
