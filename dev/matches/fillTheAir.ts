import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { CardTrap } from "../../src/skills/items/CardTrap.ts";
import { layAbsorbArea } from "../../src/skills/items/layAbsorbArea.ts";
import { SmokeCloud } from "../../src/skills/items/SmokeCloud.ts";
import { throwBullet } from "../../src/skills/items/throwBullet.ts";
import type { Match } from "../../src/world/Match.ts";

/** Ids of skills that throw something: three cards, a club, a rain of blood, and a gaze. */
const THROWING_SKILLS = [200401, 200401, 200401, 203, 206, 208];
const CARD_SKILL = 204;
const CIRCLE_SKILL = 200102;
const SMOKE_SKILL = 30104;

/** Adds one of each projectile and trap around the catcher. */
export function fillTheAir({ mapMgr, items, bossMonsterEntities: [catcher] }: Match): void {
  const { instance: tables } = ConfigMgr;
  const skill = (id: number) => tables.getSkillById(id)!;
  const { position } = catcher.transform;
  for (const [i, id] of THROWING_SKILLS.entries()) throwBullet(catcher, skill(id), {}, i * 60);
  const card = tables.getBulletCfg(skill(CARD_SKILL).bulletID)!;
  const model = mapMgr.showEffectByName(
    tables.getBulletEffectNameById(card.id),
    tables.getBulletEffectNameUrlById(card.id),
    position,
  )!;
  items.add(new CardTrap(catcher, card, model, skill(CARD_SKILL)));
  layAbsorbArea(catcher, skill(CIRCLE_SKILL), position);
  items.add(
    new SmokeCloud(
      catcher,
      tables.getBulletCfg(skill(SMOKE_SKILL).bulletID)!,
      mapMgr.showEffectByKey("ef_inv3005", position),
    ),
  );
}
