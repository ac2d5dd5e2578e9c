import { EventName } from "../../core/EventName.ts";
import { services } from "../../core/services.ts";
import { keyboard } from "../../engine/device/keyboard.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";

/** Headings of the keys W, S, A and D as the stick has them. */
const KEYS: readonly [code: number, degrees: number][] = [[87, 180], [83, 0], [65, 270], [68, 90]];

interface Push {
  rockerDeg: number;
  rockerPer: number;
}

const REST: Push = { rockerDeg: 0, rockerPer: -1 };

/** Lets the player steer its character by the stick, or by keys on a computer, and look round. */
export class PlayerControls {
  /** On a computer. */
  readonly hasKeys = services.platform.getSystemInfoSync()?.brand === "PC";
  isRockerControl = false;
  private stick = REST;

  constructor(private readonly match: Match) {
    match.listen(EventName.FOCUS_BACK_CHECK_CONTROL, this, this.focusBackCheck);
  }

  get isCameraControl(): boolean {
    return this.match.mapMgr.cameraScript.isControlled;
  }

  addRockerControl(): void {
    this.isRockerControl = true;
    this.match.gameViewMgr.addRockerControl((rockerDeg, rockerPer) => (this.stick = { rockerDeg, rockerPer }));
    matchTimer.frameLoop(1, this, this.steer);
  }

  /** The character stops. */
  removeRockerControl(): void {
    this.isRockerControl = false;
    this.match.gameViewMgr.removeRockerControl();
    matchTimer.clear(this, this.steer);
    this.stick = REST;
    Object.assign(this.match.keyBoardInput, REST);
  }

  addCameraControl(): void {
    this.match.mapMgr.cameraScript.addControl();
  }

  removeCameraControl(): void {
    this.match.mapMgr.cameraScript.removeControl();
  }

  /** Fingers that lifted while the game was out of sight count no more. */
  private focusBackCheck(): void {
    if (this.isRockerControl) {
      this.removeRockerControl();
      this.addRockerControl();
    }
    if (this.isCameraControl && !this.match.mapMgr.cameraScript.isLookAround) this.addCameraControl();
  }

  /** Keys go before the stick, which rests while a computer's player uses them. */
  private steer(): void {
    const { keyBoardInput, mapMgr } = this.match;
    const push = this.pushOfKeys() ?? this.stick;
    Object.assign(keyBoardInput, push, { cameraRtY: mapMgr.cameraRoot.transform.localRotationEuler.y });
  }

  private pushOfKeys(): Push | undefined {
    if (!this.hasKeys) return undefined;
    const held = KEYS.find(([code]) => keyboard.isDown(code));
    return held && { rockerDeg: held[1], rockerPer: 1 };
  }
}
