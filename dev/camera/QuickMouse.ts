import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Match } from "../../src/world/Match.ts";

/** Time from one turn to the next, in ticks. */
const PAUSE = 60;
/** Duration of a turn, in ticks. */
const DURATION = 4;
/** Greatest angle between the view and the player's way, in degrees. */
const MAX_ANGLE = 60;
/** Turns that look round, in degrees. */
const LOOKS = [120, -90, 180, 90, -150];

/** Turns the view like a hasty player with a mouse: by large angles at once, to look round and then along the way. */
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
      this.turn = Math.abs(off) > MAX_ANGLE ? off : LOOKS[((this.count / PAUSE) | 0) % LOOKS.length];
    }
    if (now < DURATION && cameraScript.isControlled)
      cameraScript.onCameraRoate((this.turn / DURATION) * fingerPixels.yaw, 0);
  }
}
