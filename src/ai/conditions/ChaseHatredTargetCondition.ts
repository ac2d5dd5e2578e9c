import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { CatcherMemorySystem } from "../../systems/CatcherMemorySystem.ts";
import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** ms for which it keeps to its decision. */
const HOLD = 1000;
/** Metres by which who turns into a puppet may be nearer. */
const HANDICAP = 1.5;

const isUsable = (hider: GameEntity | undefined): hider is GameEntity =>
  hider !== undefined && !hider.stateSystem.isOut;

/** Rather hunts somebody who stands than deals with who lies on the floor: the one who stands is nearer, or time is short. */
export class ChaseHatredTargetCondition extends HatredTargetValidCondition {
  private readonly fallen = this.slot("fallTarget");
  private readonly turning = this.slot("transTarget");
  private until = 0;

  override check(): boolean {
    if (!super.check()) return false;
    if (matchTimer.now < this.until) return true;
    const [fallen, turning] = [this.fallen.value, this.turning.value];
    if (!isUsable(fallen) && !isUsable(turning)) return true;
    if (!this.prefersHunt(isUsable(fallen) ? fallen : undefined, isUsable(turning) ? turning : undefined)) return false;
    this.until = matchTimer.now + HOLD;
    return true;
  }

  private prefersHunt(fallen: GameEntity | undefined, turning: GameEntity | undefined): boolean {
    const memory = this.entity.memorySystem as CatcherMemorySystem;
    const place = this.entity.transform.position;
    const distance = (hider: GameEntity) => hider.transform.position.distanceTo(place);
    const hunted = distance(this.entity.hatredSystem.target!);
    if (fallen && hunted < distance(fallen)) return true;
    if (memory.TransTargets.some((hider) => hunted < distance(hider) + HANDICAP)) return true;
    return turning !== undefined && !memory.canReachBeforeTransform(turning);
  }
}
