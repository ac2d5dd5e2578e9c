import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { Match } from "../../world/Match.ts";

/** Distance from which the player's catcher sees a hider in its hide point, in metres. */
const SEARCH_DISTANCE = 3;

/** Shows the player's catcher the hider in a hide point that it searches. The hider stays hidden for the match. */
export class HiddenPrey {
  private seen: readonly GameEntity[] = [];

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    const { hiderEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    const seen = hiderEntities.filter(
      ({ stateSystem: { isHide, isComingOut }, transform }) =>
        isHide && !isComingOut && isInReach(transform.position, here, SEARCH_DISTANCE),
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
