import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";

/** ms between two afterimages, and for which each is seen. */
const INTERVAL = 300;
const LIFE = 1000;

/** So fast that it leaves afterimages. */
export class BuffGhostRole extends BuffSelfSpeed {
  private lastShowShadowTime = 0;

  override enter(): void {
    super.enter();
    this.lastShowShadowTime = this.curTime;
  }

  override update(): void {
    super.update();
    if (this.curTime - this.lastShowShadowTime <= INTERVAL) return;
    this.lastShowShadowTime = this.curTime;
    const { roleData, roleBone } = this.targetEntity;
    this.mapMgr.createGhostRole(roleData).showGhost(roleBone, LIFE);
  }
}
