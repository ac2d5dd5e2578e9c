import { effectOf } from "../../core/effectOf.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Caught by a card, which sticks to the head. */
export class BuffData20402 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { mapMgr } = this;
    const head = this.targetEntity.roleBone.getBone("Bip001 Head");
    const card = mapMgr.showEffectInRootByName(...effectOf.buff(this.cfg.id), head.transform.position, head, -1);
    if (!card) return;
    card.transform.localPosition = { x: 0.3, y: 0, z: 0 };
    card.transform.localRotationEuler = { x: 0, y: 0, z: -90 };
    this.undo(() => mapMgr.fadeEffect(card));
  }
}
