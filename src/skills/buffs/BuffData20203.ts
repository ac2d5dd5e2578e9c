import { BuffDataBase } from "./BuffDataBase.ts";

/** A sign over the head of its carrier, while the player's view is that of somebody who perceives. */
export class BuffData20203 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { targetEntity, mapMgr } = this;
    const head = targetEntity.roleBone.getBone("Bip001 Head").transform.position;
    this.showSpecialEffect(head.y + 1 - targetEntity.transform.position.y);
    mapMgr.setPerceiveMask(true);
    this.undo(() => mapMgr.setPerceiveMask(false));
  }
}
