import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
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

/** It has climbed in with its face to the wood, but is drawn as it looks out. */
function headOf({ headNode, transform, animator }: GameEntity): Vector3 {
  const feet = transform.position;
  const { x, y, z } = headNode?.transform.position ?? feet;
  return new Vector3(2 * feet.x - x, y, 2 * feet.z - z).add(drawnAside(animator));
}

/** Lets the player's catcher see and hear in which hide point beside it somebody cowers. To the match that one is hidden all the same. */
export class HiddenPrey {
  private readonly heardAt = new Map<GameEntity, number>();
  /** Who is seen in the dark. */
  private seen: readonly GameEntity[] = [];

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    const before = this.seen;
    this.seen = this.match.hidePoints.flatMap((hidePoint) => {
      const hider = occupantOf(this.match, hidePoint);
      const isNear = hider !== undefined && this.isBeside(hidePoint.checkPos);
      const isSeen = isNear && !hider.stateSystem.isComingOut;
      if (isSeen) this.reveal(hider);
      hidePoint.showOccupant(isSeen ? headOf(hider) : undefined);
      // A light in an empty one would be taken for somebody.
      hidePoint.showMarker(false);
      if (isNear) this.breathe(hider);
      return isSeen ? hider : [];
    });
    for (const hider of before) if (!this.seen.includes(hider)) this.conceal(hider);
  }

  private reveal(hider: GameEntity): void {
    hider.model.active = true;
    hider.playAni(AnimationTable.role.stand);
    bodyLooks.shade(hider.model, true);
  }

  private conceal({ model, stateSystem }: GameEntity): void {
    bodyLooks.shade(model, false);
    if (stateSystem.isHide && !stateSystem.isComingOut) model.active = false;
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
