import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CardTrap } from "../items/CardTrap.ts";
import { roomAhead } from "../roomAhead.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Distance of the throw, in metres. */
const THROW_DISTANCE = 3;
/** Where it looks for walls, and the distance that the card keeps from them. */
const WALL_PROBE = { height: 0.4, reach: 4.5, gap: 1.5 };

/** Throws a card on the floor, which stays there as a trap. */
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
    const direction = forward.negate();
    const room = roomAhead(position, direction, WALL_PROBE) ?? THROW_DISTANCE;
    const place = position.addScaledVector(direction, Math.max(0, room));
    return place.setY(floorUnder(place) ?? place.y);
  }
}
