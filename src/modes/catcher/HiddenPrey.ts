import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { Match } from "../../world/Match.ts";

/** Distance from which the player's catcher sees a hider in its hide point, in metres. */
const SEARCH_DISTANCE = 3;
/** Angle to either side of the opening within which the catcher sees the hider, in degrees. */
const SEARCH_ANGLE = 50;

/** Shows the player's catcher the hider in a hide point that it searches. The hider stays hidden for the match. */
export class HiddenPrey {
  private seen: readonly GameEntity[] = [];

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    const { hiderEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    // A hidden hider has its back to the opening.
    const isBeforeOpening = ({ transform: { position, forward } }: GameEntity) =>
      VectorMath.sectorRangeDectect(forward.negate(), position, here, SEARCH_DISTANCE, SEARCH_ANGLE);
    const seen = hiderEntities.filter(
      (hider) => hider.stateSystem.isHide && !hider.stateSystem.isComingOut && isBeforeOpening(hider),
    );
    for (const hider of seen) if (!this.seen.includes(hider)) this.reveal(hider);
    for (const hider of this.seen) if (!seen.includes(hider)) this.conceal(hider);
    this.seen = seen;
  }

  private reveal(hider: GameEntity): void {
    hider.model.active = true;
    hider.playAni(AnimationTable.role.squat);
  }

  private conceal({ model, stateSystem }: GameEntity): void {
    if (stateSystem.isHide && !stateSystem.isComingOut) model.active = false;
  }
}
