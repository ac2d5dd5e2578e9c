import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { playFrom } from "../../systems/playFrom.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from which a hunter sees somebody in the dark, and hears who holds its breath. */
const BREATH = 7;
/** Of the door before who trembles. */
const RATTLE = "closeCupboardSound";
/** ms of one recording of breaths. */
const BREATHS = 6000;

/** Lets the player's catcher see and hear in which hide point beside it somebody sits. */
export class HiddenPrey {
  private readonly heardAt = new Map<GameEntity, number>();

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    for (const hidePoint of this.match.hidePoints) {
      const hider = occupantOf(this.match, hidePoint);
      const isNear = hider !== undefined && this.isBeside(hidePoint.checkPos);
      if (hider && !hider.stateSystem.isComingOut) this.reveal(hider, isNear);
      hidePoint.showOccupant(isNear && !hider.stateSystem.isComingOut);
      // A light in an empty one would be taken for somebody.
      hidePoint.showMarker(false);
      if (isNear) this.breathe(hider);
    }
  }

  /** Only for the eye: to the match it is hidden. */
  private reveal(hider: GameEntity, isNear: boolean): void {
    hider.model.active = isNear;
    if (isNear) hider.playAni(AnimationTable.role.squat);
  }

  private isBeside(place: Vector3): boolean {
    return isInReach(place, this.match.roleEntity.transform.position, BREATH);
  }

  private breathe(hider: GameEntity): void {
    const { gaspInHidingVoice, throat } = hider.roleData.role;
    if (matchTimer.now - (this.heardAt.get(hider) ?? -Infinity) < BREATHS) return;
    this.heardAt.set(hider, matchTimer.now);
    playFrom(hider, gaspInHidingVoice, { speed: throat, isTelling: true });
    playFrom(hider, RATTLE, { delay: BREATHS / 4 });
  }
}
