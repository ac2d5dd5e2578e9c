import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { CatcherMemorySystem } from "../../systems/CatcherMemorySystem.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

const isDown = ({ stateSystem }: GameEntity): boolean => stateSystem.isFall && !stateSystem.isDead && !stateSystem.isClear;

/** Share of the circle's radius within which it already holds who lies there. */
const MIDDLE = 0.5;

/** Has a circle, and somebody to tow there: who turns already but would get up before, else who just lies there. */
export class ChoosePreTracTargetCondition extends SelfConditionNode {
  private readonly chosen = this.slot("pretracTarget");
  private readonly turning = this.slot("transTarget");
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    if (this.chosen.value && (!isDown(this.chosen.value) || this.isHeld(this.chosen.value))) this.chosen.value = undefined;
    if (!this.match.absorb.getTransPos()) return false;
    this.chosen.value ??= this.choose();
    return this.chosen.value !== undefined;
  }

  /** The catcher can go: else it would stand beside its victim for minutes, and nobody could help. */
  private isHeld({ stateSystem, transform }: GameEntity): boolean {
    const { absorb } = this.match;
    const circle = absorb.getTransPos();
    return stateSystem.isAbsorb && circle !== undefined && transform.position.distanceTo(circle) < absorb.getAbsorbRadius() * MIDDLE;
  }

  private choose(): GameEntity | undefined {
    const [turning, fallen] = [this.turning.value, this.fallen.value];
    if (turning && !this.isHeld(turning) && (this.entity.memorySystem as CatcherMemorySystem).canReachBeforeTransform(turning)) return turning;
    return fallen && isDown(fallen) && !fallen.stateSystem.isAbsorb ? fallen : undefined;
  }
}
