import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { contentScale } from "../../core/contentScale.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Component3D } from "../../engine/space/Component3D.ts";
import { Matrix4 } from "../../engine/space/Matrix4.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { CameraService } from "../../framework/match/CameraService.ts";
import { CameraPlace } from "./CameraPlace.ts";
import { cameraPresets, otherPreset } from "./cameraPresets.ts";
import { FingerDrag } from "./FingerDrag.ts";
import { freeShare } from "./freeShare.ts";
import { keepWithin } from "./keepWithin.ts";
import { LookAround } from "./LookAround.ts";
import { Neck } from "./Neck.ts";
import type { Other } from "./othersInView.ts";
import { RunTurn } from "./RunTurn.ts";
import { ScriptedMoves } from "./ScriptedMoves.ts";
import { SteadyStick } from "./SteadyStick.ts";

const UP = new Vector3(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Share of the way to its aim that the yaw turns in each tick. */
const YAW_SHARE = 0.3;
/** Metres at which figures before the camera begin to let the room show through. */
const VEIL = 0.6;
/** Metres from a neck up to the top of a head. */
const HEAD = 0.3;
/** Degrees by which it looks down at most, and tilts by itself; and by which a neck may be beside the middle of the picture, and above or below it. */
const STEEPEST = 34;
const TILT = 14;
const WIDEST = 21;
/** Metres from which that one is whole in the picture. */
const WHOLE = 1.3;
const HIGHEST = 16;
/** Ticks in which it has come to rest. */
const REST = 90;
/** Ticks between two looks for others. */
const LOOK_ROUND = 6;
/** Pixels of the stage for each degree. */
const YAW_PIXELS = 3;
const PITCH_PIXELS = 5;
/** ms */
const PRESET_TIME = 300;
const MOVE_TIME = 2000;
/** Of a blow that is felt: ms, degrees that the picture rolls, and metres that it jumps. */
const JOLT = { time: 240, roll: 1.7, up: 0.05, pace: 0.055 } as const;

/** Metres further back on a narrow stage. 16:9 is a hair narrower than the layouts, and counts as wide. */
function stepBack(): number {
  return stage.width / stage.height < 16 / 9 - 0.001 ? contentScale() * 2 : 0;
}

/** As near to a place as nothing comes between it and what is looked at. */
const seenFrom = (lookAt: Vector3, place: Vector3): Vector3 => lookAt.clone().lerp(place, freeShare(lookAt, place.clone().sub(lookAt)));

/**
 * Moves the match's camera. Its node, the rig, stands at whom it follows and turns about the vertical axis; the rig's
 * first child, the camera, stays on a circle round it. Besides it can look round from a fixed place, and be moved.
 */
export class CameraScript extends Component3D implements CameraService {
  /** Nothing is followed until an opening hands over to play. */
  IsEnter = false;
  /** A scripted move holds the camera, until `clearFixedAni`. */
  isFixedAni = false;
  /** Metres from the camera to what it looks at. */
  radius = 2.2;
  /** Degrees. */
  cameraRtX = 15;
  minCameraRtX = -20;
  maxCameraRtX = 30;
  /** Degrees; the rig is turned by as much the other way. 180 is behind somebody who looks along +z. */
  bodyRtY = 180;
  /** A camera whose view is copied, unless `syncEnabled` is false. */
  syncCamera: Node3D | undefined;
  syncEnabled = true;

  /** Finds others who should be seen beside whom it follows. */
  lookRound: () => Other[] = () => [];

  private target: Node3D | undefined;
  private touchView: Node2D | undefined;
  private drag: FingerDrag | undefined;
  private eyes: LookAround | undefined;
  private readonly place = new CameraPlace();
  private readonly runTurn = new RunTurn();
  private readonly stick = new SteadyStick();
  private neck: Neck | undefined;
  /** Degrees by which the picture is turned aside from the player's own view. */
  private turn = 0;
  /** On its way to the place behind its target. */
  private comesBack = false;
  private count = 0;
  private readonly relPos = new Vector3(0, 1.5, 0);
  private preset = otherPreset;
  /** The rig's yaw, on its way to the aim. */
  private yaw = -180;
  private readonly moves = new ScriptedMoves(this);
  private joltedAt = -Infinity;
  private joltStrength = 0;

  get body(): Node3D {
    return this.node;
  }

  get camera(): Camera3D {
    return this.node.children[0] as Camera3D;
  }

  get isLookAround(): boolean {
    return this.eyes !== undefined;
  }

  /** A finger can turn it. */
  get isControlled(): boolean {
    return this.drag !== undefined;
  }

  /** Whom it shows from behind now. */
  get followed(): Node3D | undefined {
    return this.IsEnter && (!this.isFixedAni || this.comesBack) && !this.isLookAround ? this.target : undefined;
  }

  get lookWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -this.bodyRtY * RADIANS);
  }

  override onAwake(): void {
    this.initStartPos();
    matchTimer.frameLoop(1, this, this.tick);
  }

  override onDestroy(): void {
    this.removeControl();
    matchTimer.clearAll(this);
  }

  initStartPos(): void {
    this.yaw = -this.bodyRtY;
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
    this.placeCamera();
  }

  setCameraParam(radius = 2.2, height = 1.5): void {
    this.radius = radius;
    this.relPos.y = height;
  }

  /** Degrees. */
  setCameraPos(yaw: number, pitch: number): void {
    this.bodyRtY = yaw;
    this.cameraRtX = pitch;
    this.initStartPos();
  }

  /** The rig turns there at once, or little by little. */
  setCameraRotaion(applyNow: boolean, yaw: number): void {
    this.bodyRtY = yaw;
    if (!applyNow) return;
    this.yaw = -yaw;
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }

  /** `resetAngles`: back to the preset's pitch. Whoever looked somewhere before goes on looking there. */
  setTarget(model: Node3D, preset = "role", resetAngles = true, tween = true): void {
    this.preset = cameraPresets[preset] ?? otherPreset;
    const { radius, height, pitch = this.cameraRtX } = this.preset;
    const distance = radius + stepBack();
    matchTweens.stopAll(this);
    matchTweens.stopAll(this.relPos);
    if (tween) {
      matchTweens.to<CameraScript>(this, { radius: distance }, PRESET_TIME, { ease: Ease.quadOut });
      matchTweens.to(this.relPos, { y: height }, PRESET_TIME, { ease: Ease.quadOut });
    } else this.setCameraParam(distance, height);
    if (resetAngles) this.setCameraPos(this.target ? this.bodyRtY : 180, pitch);
    this.target = model;
    this.neck = new Neck(model, this.preset.neck);
  }

  /** A blow is felt. `strength`: 1 for who is hit, less for who strikes. */
  jolt(strength = 1): void {
    this.joltedAt = matchTimer.now;
    this.joltStrength = strength;
  }

  /** @agreed */
  removeTarget(): void {
    this.target = undefined;
  }

  /** Where fingers drag. */
  setTouchView(view: Node2D): void {
    this.touchView = view;
  }

  addControl(): void {
    this.removeControl();
    if (this.touchView) this.drag = new FingerDrag(this.touchView, { onMove: (dx, dy) => this.onCameraRoate(dx, dy) });
  }

  addCampRtControl(): void {
    this.removeControl();
    const [left, right] = ConfigMgr.instance.getGlobalCfg().lookAroundRange.value;
    const eyes = (this.eyes = new LookAround(this.camera, [left, right]));
    if (this.touchView) this.drag = new FingerDrag(this.touchView, eyes);
  }

  removeControl(): void {
    this.drag?.end();
    this.eyes?.end();
    this.drag = this.eyes = undefined;
  }

  /** Pixels of the stage that a finger has moved. */
  onCameraRoate(dx: number, dy: number): void {
    this.runTurn.finger();
    this.bodyRtY += dx / YAW_PIXELS;
    this.cameraRtX = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / PITCH_PIXELS));
    this.placeCamera();
  }

  steer(thumb: number | undefined): number {
    if (thumb !== undefined && !this.stick.isPushed && this.followed && !this.isFixedAni) this.lookAsSeen();
    return this.stick.up(this.yaw, thumb);
  }

  markCamPos(): void {
    const { position, rotationEuler } = this.camera.transform;
    this.moves.mark(position, rotationEuler);
  }

  /** Marks where it will stand behind its target, who looks that way. */
  markBehind(way: Vector3): void {
    if (!this.target) return this.markCamPos();
    this.setCameraRotaion(true, 180 - Math.atan2(way.x, way.z) / RADIANS);
    const { place, preset } = this;
    const feet = this.target.transform.position;
    const neck = this.neck!.follow();
    for (let i = 0; i < REST; i++) place.follow(feet, neck, this.yaw, this.cameraRtX, this.radius, preset);
    const { position, pitch, turn } = this.view();
    this.moves.mark(position.add(neck).add(feet), new Vector3(pitch, this.yaw + turn, 0));
    this.comesBack = true;
  }

  toMarkPos(time: number, ease: EaseCurve = Ease.expoOut): Promise<void> {
    return this.moveToFixedPosWithRt(this.moves.markedPosition, this.moves.markedRotation, time, ease);
  }

  /** As far as nothing comes between it and what it looks at. */
  moveToFixedPos(position: Vector3, lookAt: Vector3): Promise<void> {
    const place = seenFrom(lookAt, position);
    const view = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(place, lookAt, UP));
    return this.moveToFixedPosWithRt(place, view, MOVE_TIME);
  }

  /** Never ends when `clearFixedAni` stops it; a later move takes the camera away from it. */
  async moveToFixedPosWithRt(
    position: Vector3,
    rotation: Quaternion,
    time: number,
    ease: EaseCurve = Ease.cubicOut,
    onlyIfFree = false,
  ): Promise<void> {
    if (onlyIfFree && this.isFixedAni) return;
    this.isFixedAni = true;
    await this.moves.move(position, rotation, time, ease);
  }

  clearFixedAni(): void {
    this.isFixedAni = this.comesBack = false;
    this.camera.transform.localRotationEuler = new Vector3(-this.cameraRtX, 0, 0);
    this.moves.stop();
    // The next picture may be drawn before the next tick.
    this.follow();
  }

  setSyncCamera(node: Node3D | undefined): void {
    this.syncCamera = node;
    this.copySyncCamera();
  }

  /** Whom it follows has moved by then. */
  private tick(): void {
    matchTimer.callLater(this, this.follow);
  }

  private follow(): void {
    const { camera, preset, place } = this;
    // Who frightens somebody in a hide point, or comes close in a film, is there in full.
    camera.veil = 0;
    if (this.isFixedAni || this.isLookAround) return;
    if (this.syncCamera && this.syncEnabled) return this.copySyncCamera();
    if (!this.target || this.target.destroyed || !this.IsEnter) return;
    const feet = this.target.transform.position;
    this.yaw += shortTurn(-this.bodyRtY - this.yaw) * YAW_SHARE;
    this.turnView(this.runTurn.step(place.forecast.speed, this.yaw, !place.seesFoe));
    this.body.transform.position = feet.clone().add(this.relPos);
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
    const neck = this.neck!.follow();
    if (this.count++ % LOOK_ROUND === 0) place.show(this.lookRound());
    place.follow(feet, neck, this.yaw, this.cameraRtX, this.radius, preset);
    const { position, pitch, turn } = this.view();
    this.turn = turn;
    camera.transform.position = position.add(neck).add(feet);
    camera.transform.localRotationEuler = new Vector3(pitch, turn, 0);
    this.tremble();
    camera.veil = VEIL;
  }

  /** Where it stands, from the neck of whom it follows, and how it is turned on its rig to keep that one in the picture: degrees. */
  private view(): { position: Vector3; pitch: number; turn: number } {
    const { x, y, z } = this.place.at;
    const { close } = this.preset;
    const level = Math.hypot(x, z);
    // Close by, it goes over a shoulder rather than through the head.
    const height = Math.max(y, level < close ? Math.sqrt(close ** 2 - level ** 2) + HEAD * (1 - level / close) : 0);
    const down = Math.atan2(height, level) / RADIANS - this.cameraRtX;
    const tilt = Math.min(TILT, STEEPEST - this.cameraRtX, down - keepWithin(down, HIGHEST));
    const round = shortTurn(Math.atan2(x, z) / RADIANS - this.yaw);
    // From further away a body is smaller, and the view needn't turn for it.
    const widest = WIDEST * Math.min(2, Math.max(1, level / WHOLE));
    return { position: new Vector3(x, height, z), pitch: -this.cameraRtX - tilt, turn: round - keepWithin(round, widest) };
  }

  /** Where the picture is turned aside, to keep whom it follows in it, that becomes the player's own view. */
  private lookAsSeen(): void {
    this.turnView(this.turn);
    this.place.viewTurned(this.turn);
    this.turn = 0;
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }

  /** By itself: who steers keeps the way. */
  private turnView(degrees: number): void {
    this.yaw += degrees;
    this.bodyRtY -= degrees;
    this.stick.viewTurned(degrees);
  }

  private tremble(): void {
    const passed = matchTimer.now - this.joltedAt;
    if (passed > JOLT.time) return;
    const rest = this.joltStrength * (1 - passed / JOLT.time) ** 2;
    const { transform } = this.camera;
    const { x, y } = transform.localRotationEuler;
    transform.localRotationEuler = new Vector3(x, y, JOLT.roll * rest * Math.cos(passed * JOLT.pace));
    const place = transform.localPosition;
    transform.localPosition = place.setY(place.y - JOLT.up * rest * Math.cos(passed * JOLT.pace * 1.3));
  }

  private placeCamera(): void {
    const pitch = this.cameraRtX * RADIANS;
    this.camera.transform.localPosition = new Vector3(0, this.radius * Math.sin(pitch), this.radius * Math.cos(pitch));
    this.camera.transform.localRotationEuler = new Vector3(-this.cameraRtX, 0, 0);
  }

  private copySyncCamera(): void {
    if (!this.syncCamera) return;
    this.camera.transform.position = this.syncCamera.transform.position;
    this.camera.transform.rotation = this.syncCamera.transform.rotation;
  }
}
