import type { Node3D } from "../../engine/space/Node3D.ts";
import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import { WeaponBuff } from "./WeaponBuff.ts";

/** Takes one sense from a hunter, which loses its present prey at once. */
export abstract class NumbingBuff extends WeaponBuff {
  /** The hatred that comes from this sense. */
  protected abstract get sense(): HatredSource;

  /** Shows the icon of the lost sense to a player who hunts. */
  protected abstract showIcon(show: boolean): void;

  override enter(): void {
    super.enter();
    if (this.targetEntity.isMainRole) {
      this.showIcon(true);
      this.undo(() => this.showIcon(false));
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
