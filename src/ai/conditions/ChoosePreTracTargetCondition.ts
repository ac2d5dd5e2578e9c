import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { CatcherMemorySystem } from "../../systems/CatcherMemorySystem.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether there are a circle and a hider to tow into it. Hiders that could crawl out of the circle come first. */
export class ChoosePreTracTargetCondition extends SelfConditionNode {
  private readonly chosen = this.slot("pretracTarget");
  private readonly turning = this.slot("transTarget");
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    if (this.chosen.value && !this.needsTow(this.chosen.value)) this.chosen.value = undefined;
    if (!this.match.absorb.getTransPos()) return false;
    this.chosen.value ??= this.choose();
    return this.chosen.value !== undefined;
  }

  /** Whether the hider lies outside the circle, or could crawl out of it. */
  private needsTow(hider: GameEntity): boolean {
    const memory = this.entity.memorySystem as CatcherMemorySystem;
    const { isFall, isAbsorb } = hider.stateSystem;
    return isFall && (!isAbsorb || memory.canReachBeforeTransform(hider));
  }

  private choose(): GameEntity | undefined {
    const [turning, fallen] = [this.turning.value, this.fallen.value];
    return [turning, fallen].find((hider) => hider && this.needsTow(hider));
  }
}
