import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CardTrap } from "../items/CardTrap.ts";
import { roomAhead } from "../roomAhead.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres: above the floor for the look ahead, how far it goes, how far a card flies, and the room before a wall. */
const KNEE = 0.4;
const LOOK = 4.5;
const THROW = 3;
const GAP = 1.5;

/** Throws a card on the floor, where it waits. */
export class ReleaseSkill204 extends CatcherSkillAction {
  protected override readonly rest = 0;

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use, { at: this.entity.roleBone.getBone("Bone003").transform.position });
  }

  protected override takeEffect({ row }: SkillUse): void {
    const { entity, match } = this;
    const bullet = ConfigMgr.instance.getBulletCfg(row.bulletID)!;
    const card = match.mapMgr.showEffectByName(...effectOf.bullet(bullet.id), this.placeAhead());
    if (card) match.items.add(new CardTrap(entity, bullet, card, row));
  }

  private placeAhead(): Vector3 {
    const { position, forward } = this.entity.transform;
    const way = forward.negate();
    const room = roomAhead(position, way, { height: KNEE, reach: LOOK, gap: GAP });
    const place = position.addScaledVector(way, room === undefined ? THROW : Math.max(0, room));
    return place.setY(floorUnder(place) ?? place.y);
  }
}
