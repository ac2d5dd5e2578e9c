import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { CardTrap } from "../../src/skills/items/CardTrap.ts";
import { layAbsorbArea } from "../../src/skills/items/layAbsorbArea.ts";
import { SmokeCloud } from "../../src/skills/items/SmokeCloud.ts";
import { throwBullet } from "../../src/skills/items/throwBullet.ts";
import type { Match } from "../../src/world/Match.ts";

/** Skills that throw: three cards, a club, a rain of blood, and a gaze. */
const THROWN = [200401, 200401, 200401, 203, 206, 208];
const CARD = 204;
const CIRCLE = 200102;
const SMOKE = 30104;

/** Everything that can fly or lie about, around the catcher. */
export function fillTheAir({ mapMgr, items, bossMonsterEntities: [catcher] }: Match): void {
  const { instance: tables } = ConfigMgr;
  const skill = (id: number) => tables.getSkillById(id)!;
  const { position } = catcher.transform;
  for (const [i, id] of THROWN.entries()) throwBullet(catcher, skill(id), {}, i * 60);
  const card = tables.getBulletCfg(skill(CARD).bulletID)!;
  const model = mapMgr.showEffectByName(tables.getBulletEffectNameById(card.id), tables.getBulletEffectNameUrlById(card.id), position)!;
  items.add(new CardTrap(catcher, card, model, skill(CARD)));
  layAbsorbArea(catcher, skill(CIRCLE), position);
  items.add(new SmokeCloud(catcher, tables.getBulletCfg(skill(SMOKE).bulletID)!, mapMgr.showEffectByKey("ef_inv3005", position)));
}
