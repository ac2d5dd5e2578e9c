import { EventName } from "../../core/EventName.ts";
import { services } from "../../core/services.ts";
import { assign } from "../../engine/base/assign.ts";
import { keyboard } from "../../engine/device/keyboard.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";

/** Directions of the keys W, S, A and D: x to the right, y down. */
const KEYS: readonly [code: number, x: number, y: number][] = [
  [87, 0, -1],
  [83, 0, 1],
  [65, -1, 0],
  [68, 1, 0],
];

interface Push {
  rockerDeg: number;
  rockerPer: number;
}

const REST: Push = { rockerDeg: 0, rockerPer: -1 };

/** The player's controls for walking and looking around, by touch or by keys. */
export class PlayerControls {
  /** The game runs on a computer. */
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

  /** The character also stops. */
  removeRockerControl(): void {
    this.isRockerControl = false;
    this.match.gameViewMgr.removeRockerControl();
    matchTimer.clear(this, this.steer);
    this.stick = REST;
    assign(this.match.keyBoardInput, REST);
  }

  addCameraControl(): void {
    this.match.mapMgr.cameraScript.addControl();
  }

  removeCameraControl(): void {
    this.match.mapMgr.cameraScript.removeControl();
  }

  /** Fingers may have been lifted while the game was in the background. */
  private focusBackCheck(): void {
    if (this.isRockerControl) {
      this.removeRockerControl();
      this.addRockerControl();
    }
    if (this.isCameraControl && !this.match.mapMgr.cameraScript.isLookAround) this.addCameraControl();
  }

  /** Keys have priority over the stick. */
  private steer(): void {
    const { keyBoardInput, mapMgr } = this.match;
    const push = this.pushOfKeys() ?? this.stick;
    // "Up" is away from the camera.
    assign(keyBoardInput, push, { cameraRtY: mapMgr.cameraRoot.transform.localRotationEuler.y });
  }

  private pushOfKeys(): Push | undefined {
    const held = this.hasKeys ? KEYS.filter(([code]) => keyboard.isDown(code)) : [];
    const [x, y] = [1, 2].map((axis) => held.reduce((sum, key) => sum + key[axis], 0));
    if (!x && !y) return undefined;
    return { rockerDeg: ((Math.atan2(x, y) * 180) / Math.PI + 360) % 360, rockerPer: 1 };
  }
}
