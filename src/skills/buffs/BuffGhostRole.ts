import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";

/** ms between two afterimages, and for which each is seen: they are a trail at its back, and no second figure that runs along. */
const INTERVAL = 60;
const LIFE = 160;
/** Metres that it goes between two: who stands there has no trail. */
const STEP = 0.2;

/** So fast that it leaves afterimages. */
export class BuffGhostRole extends BuffSelfSpeed {
  private lastShowShadowTime = 0;
  private lastPlace: Vector3 | undefined;

  override enter(): void {
    super.enter();
    this.lastShowShadowTime = this.curTime;
  }

  override update(): void {
    super.update();
    if (this.curTime - this.lastShowShadowTime <= INTERVAL) return;
    this.lastShowShadowTime = this.curTime;
    const { roleData, roleBone, transform } = this.targetEntity;
    const place = transform.position;
    const isMoving = this.lastPlace !== undefined && place.distanceTo(this.lastPlace) > STEP;
    this.lastPlace = place;
    if (!isMoving) return;
    this.mapMgr.createGhostRole(roleData).showGhost(roleBone, LIFE);
  }
}
