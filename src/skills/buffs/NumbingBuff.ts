import type { Node3D } from "../../engine/space/Node3D.ts";
import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import { BuffData30304 } from "./BuffData30304.ts";

/** Takes one of its senses from a catcher, who forgets at once whom it hunted. */
export abstract class NumbingBuff extends BuffData30304 {
  /** What it knows through this sense. */
  protected abstract get sense(): HatredSource;

  protected abstract showMark(show: boolean): void;

  override enter(): void {
    super.enter();
    if (this.targetEntity.isMainRole) {
      this.showMark(true);
      this.undo(() => this.showMark(false));
    }
    this.targetEntity.hatredSystem.clearAllHatred();
  }

  override update(): void {
    super.update();
    const { targets } = this.targetEntity.hatredSystem;
    for (let i = 0; i < targets.length; i++) this.sense.clearAllValues(i);
  }

  protected override get partOfEffect(): Node3D | undefined {
    return this.targetEntity.roleBone.getBone("Bip001 Head");
  }
}
