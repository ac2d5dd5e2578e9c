import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import { BuffData30304 } from "./BuffData30304.ts";

/** Takes one of its senses from a catcher, who forgets at once whom it hunted. */
export abstract class NumbingBuff extends BuffData30304 {
  /** What it knows through this sense. */
  protected abstract get sense(): HatredSource;

  override enter(): void {
    super.enter();
    this.targetEntity.hatredSystem.clearAllHatred();
  }

  override update(): void {
    super.update();
    const { targets } = this.targetEntity.hatredSystem;
    for (let i = 0; i < targets.length; i++) this.sense.clearAllValues(i);
  }

  /** About its face. */
  protected override liftOfEffect(): number {
    const { headNode, sp } = this.targetEntity;
    return headNode && sp ? headNode.transform.position.y - sp.transform.position.y - 0.8 : 0;
  }
}
