import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Hatred of hiders that are seen, and easy to catch: hurt, weak and slow ones. */
export class AttributeHatred extends HatredSource {
  constructor(sys: HatredSystem) {
    super(sys, 201);
  }

  updateItem(i: number, seen: boolean): void {
    if (!seen) {
      this.fade(i);
      return;
    }
    const target = this.sys.targets[i];
    const { coeffi_1, coeffi_2, coeffi_3, coeffi_4 } = this.row;
    // Speeds are negative.
    const strength = target.attrSystem.attackPoint * coeffi_2 - target.getSpeed() * coeffi_3;
    this.rise(i, target.roleData.HP * coeffi_1 + strength + coeffi_4);
  }
}
