import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Match } from "../../src/world/Match.ts";

/** Ticks from one turn to the next, and that one takes. */
const PAUSE = 60;
const QUICK = 4;
/** Degrees between the view and the player's way that it puts up with; else it looks round by so many. */
const FINE = 60;
const LOOKS = [120, -90, 180, 90, -150];

/** Turns the view as somebody with a mouse does: by a quarter to half a turn at once, to look round and then where the player walks. */
export class QuickMouse {
  private count = 0;
  private turn = 0;

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  move(): void {
    const { mapMgr, roleEntity } = this.match;
    const { cameraScript } = mapMgr;
    const now = this.count++ % PAUSE;
    if (!now) {
      const off = shortTurn(180 - roleEntity.transform.rotationEuler.y - cameraScript.bodyRtY);
      this.turn = Math.abs(off) > FINE ? off : LOOKS[((this.count / PAUSE) | 0) % LOOKS.length];
    }
    if (now < QUICK && cameraScript.isControlled) cameraScript.onCameraRoate((this.turn / QUICK) * fingerPixels.yaw, 0);
  }
}
