import { EntityType } from "../../framework/entity/EntityType.ts";
import { HitReaction } from "./HitReaction.ts";

/** Time until a blinded hunter forgets the skill that it had chosen, in ms. */
const BLIND_DELAY = 2100;

/** A hunter's reaction to the water horn or the wind hourglass. */
class BeHitAction30302 extends HitReaction {
  protected override playHit(): void {
    const clip = this.entity.roleData.type === EntityType.Puppet ? "puppet_hit" : "hit";
    this.entity.playAniByName(clip, true, 2000, 0, false, true);
  }
}

/** A hunter's reaction to the fire lantern. */
class BeHitAction30301 extends BeHitAction30302 {
  private readonly chosen = this.slot("SelSkill");

  override enter(): void {
    super.enter();
    void this.wait(BLIND_DELAY).then(() => (this.chosen.value = undefined));
  }
}

/** Reactions of hunters to the hiders' weapons. */
export const weaponHits = {
  reactions: {
    30301: BeHitAction30301,
    30302: BeHitAction30302,
    30303: BeHitAction30302,
  },
};
