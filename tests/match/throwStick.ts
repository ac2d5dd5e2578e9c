import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import type { Match } from "../../src/world/Match.ts";

const STICK = 20301;
const THROW = 203;

/** The player is hit, and reels for some seconds. */
export function throwStick({ roleEntity, bossMonsterEntities: [catcher] }: Match): void {
  const { instance: tables } = ConfigMgr;
  roleEntity.skillSystem.beAttack(
    skillRecords.ofBullet(tables.getBulletCfg(STICK)!, tables.getSkillById(THROW)!, catcher),
  );
}
