import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from which a hunter who searches a hide point sees who is in it. */
const BEFORE = 3;

/** Lets the player's catcher see who hides in a hide point that it searches. To the match that hider is hidden all the same. */
export class HiddenPrey {
  private seen: readonly GameEntity[] = [];

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    const { hiderEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    const seen = hiderEntities.filter(
      ({ stateSystem: { isHide, isComingOut }, transform }) =>
        isHide && !isComingOut && isInReach(transform.position, here, BEFORE),
    );
    for (const hider of seen) if (!this.seen.includes(hider)) this.reveal(hider);
    for (const hider of this.seen) if (!seen.includes(hider)) this.conceal(hider);
    this.seen = seen;
  }

  private reveal(hider: GameEntity): void {
    hider.model.active = true;
    hider.playAni(AnimationTable.role.stand);
  }

  private conceal({ model, stateSystem }: GameEntity): void {
    if (stateSystem.isHide && !stateSystem.isComingOut) model.active = false;
  }
}
