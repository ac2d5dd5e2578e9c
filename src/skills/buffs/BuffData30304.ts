import { effectOf } from "../../core/effectOf.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** ms */
const HIT_LIFE = 2000;

/** What a weapon does to a catcher. The thunder chain's binds it: whoever lets it walk or strike asks for the buff. */
export class BuffData30304 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attach(...effectOf.skillHit(this.cfg.id), 1, HIT_LIFE);
    this.showSpecialEffect(0, this.partOfEffect);
    if (this.cfg.id === BuffId.Bound && this.targetEntity.isMainRole) {
      this.gameViewMgr.SetStopSkill(true);
      this.undo(() => this.gameViewMgr.SetStopSkill(false));
    }
  }

  /** Where it is seen to work; undefined: all round the body. */
  protected get partOfEffect(): Node3D | undefined {
    return undefined;
  }
}
