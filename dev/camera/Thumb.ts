import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Match } from "../../src/world/Match.ts";

/** Angle between the view and the player's way from which on the thumb turns it, in degrees. */
const MAX_ANGLE = 15;
/** Angle at which the thumb stops, in degrees. */
const MIN_ANGLE = 3;
/** Time until the thumb begins, in ticks. */
const REACTION_TIME = 15;
/** Greatest speed, in degrees a tick. */
const MAX_SPEED = 2;
/** Share of the rest of a turn that the thumb makes in a tick. */
const TURN_RATE = 0.06;

/** Turns the view to where the player walks, like a thumb: with a delay, and not while the player reels or lies. */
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
    if (Math.abs(off) > MAX_ANGLE) this.wait++;
    else if (Math.abs(off) < MIN_ANGLE) this.wait = 0;
    if (this.wait < REACTION_TIME || !cameraScript.isControlled) return;
    cameraScript.onCameraRoate(Math.max(-MAX_SPEED, Math.min(MAX_SPEED, off * TURN_RATE)) * fingerPixels.yaw, 0);
  }
}
