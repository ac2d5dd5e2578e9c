import { EntityType } from "../../framework/entity/EntityType.ts";
import { HitReaction } from "./HitReaction.ts";

/** A catcher, a creature or a puppet that a weapon has hit. */
export class BeHitAction30302 extends HitReaction {
  protected override playHit(): void {
    const clip = this.entity.roleData.type === EntityType.Puppet ? "puppet_hit" : "hit";
    this.entity.playAniByName(clip, true, 2000, 0, false, true);
  }
}
