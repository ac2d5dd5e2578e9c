import { BuffDataBase } from "./BuffDataBase.ts";

/** The mask of concealment: catchers forget its carrier, whose body is half seen through. */
export class BuffEndSound extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { targetEntity, mapMgr } = this;
    targetEntity.setFade(true, this);
    this.undo(() => targetEntity.setFade(false, this));
    this.soundAtEnd();
    if (!targetEntity.isMainRole) return;
    mapMgr.setInvisibleMask(true);
    this.undo(() => mapMgr.setInvisibleMask(false));
  }
}
