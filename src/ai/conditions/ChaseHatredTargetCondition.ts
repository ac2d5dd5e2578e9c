import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { CatcherMemorySystem } from "../../systems/CatcherMemorySystem.ts";
import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** Time for which it keeps its decision, in ms. */
const DECISION_TIME = 1000;
/** Distance by which a hider in a circle may be nearer than the prey, in metres. */
const CIRCLE_ADVANTAGE = 1.5;

const isUsable = (hider: GameEntity | undefined): hider is GameEntity =>
  hider !== undefined && !hider.stateSystem.isOut;

/**
 * Whether it hunts its prey instead of dealing with fallen hiders. It does if the prey is nearer, or a conversion
 * succeeds without it.
 */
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
    this.until = matchTimer.now + DECISION_TIME;
    return true;
  }

  private prefersHunt(fallen: GameEntity | undefined, turning: GameEntity | undefined): boolean {
    const memory = this.entity.memorySystem as CatcherMemorySystem;
    const place = this.entity.transform.position;
    const distance = (hider: GameEntity) => hider.transform.position.distanceTo(place);
    const hunted = distance(this.entity.hatredSystem.target!);
    if (fallen && hunted < distance(fallen)) return true;
    if (memory.TransTargets.some((hider) => hunted < distance(hider) + CIRCLE_ADVANTAGE)) return true;
    return turning !== undefined && !memory.canReachBeforeTransform(turning);
  }
}
