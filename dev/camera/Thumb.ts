import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Match } from "../../src/world/Match.ts";

/** Degrees between the view and the player's way that people put up with, and within which they are content. */
const [TOO_FAR, FINE] = [15, 3];
/** Ticks until they notice. */
const SLOW = 15;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 2;
const SHARE = 0.06;

/** Turns the view to where the player walks, as people do: not at once, no faster than a thumb, and not after a body that reels or lies. */
export class Thumb {
  private wait = 0;

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  move(): void {
    const { keyBoardInput, mapMgr, roleEntity } = this.match;
    const { cameraScript } = mapMgr;
    const { isBeHit, isUp } = roleEntity.stateSystem;
    const off =
      keyBoardInput.rockerPer > 0 && isUp && !isBeHit
        ? shortTurn(180 - roleEntity.transform.rotationEuler.y - cameraScript.bodyRtY)
        : 0;
    if (Math.abs(off) > TOO_FAR) this.wait++;
    else if (Math.abs(off) < FINE) this.wait = 0;
    if (this.wait < SLOW || !cameraScript.isControlled) return;
    cameraScript.onCameraRoate(Math.max(-FASTEST, Math.min(FASTEST, off * SHARE)) * fingerPixels.yaw, 0);
  }
}
