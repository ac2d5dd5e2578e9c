import { BuffDataBase } from "./BuffDataBase.ts";

/** Revealed: the player's catcher sees its carrier through walls. */
export class BuffData20202 extends BuffDataBase {
  override enter(): void {
    super.enter();
    if (!this.originEntity.isMainRole) return;
    const { targetEntity, mapMgr } = this;
    targetEntity.showThroughWalls(this, true);
    mapMgr.setPerceiveMask(true);
    this.undo(() => {
      targetEntity.showThroughWalls(this, false);
      mapMgr.setPerceiveMask(false);
    });
  }
}
