import { BuffDataBase } from "./BuffDataBase.ts";

/** Revealed: the player's catcher sees its carrier through walls, with its face above, since from afar the shape alone is small. */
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
      this.mark(false);
    });
  }

  /** The mark is placed anew in each tick. */
  override update(): void {
    super.update();
    if (this.originEntity.isMainRole) this.mark(true);
  }

  private mark(show: boolean): void {
    this.gameViewMgr.setTipIconAlphainHide(true, this.originEntity, this.targetEntity, show, true);
  }
}
