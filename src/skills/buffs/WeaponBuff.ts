import { effectOf } from "../../core/effectOf.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

const HIT_EFFECT_TIME = 2000; // ms

/** What a hider's weapon does to a hunter. Subclasses add what it changes. */
export abstract class WeaponBuff extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attach(...effectOf.skillHit(this.cfg.id), 1, HIT_EFFECT_TIME);
    this.showSpecialEffect(0, this.partOfEffect);
  }

  /** Body part that shows the effect; undefined: the whole body. */
  protected get partOfEffect(): Node3D | undefined {
    return undefined;
  }
}
