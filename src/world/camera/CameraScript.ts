import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { contentScale } from "../../core/contentScale.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Component3D } from "../../engine/space/Component3D.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Matrix4 } from "../../engine/space/Matrix4.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { CameraService } from "../../framework/match/CameraService.ts";
import { CameraArm } from "./CameraArm.ts";
import { cameraPresets, fingerPixels, otherPreset } from "./cameraPresets.ts";
import { FingerDrag } from "./FingerDrag.ts";
import { freeShare } from "./freeShare.ts";
import { Jolt } from "./Jolt.ts";
import { LookAround } from "./LookAround.ts";
import { ScriptedMoves } from "./ScriptedMoves.ts";
import { TurnBehind } from "./TurnBehind.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Share of the way to where a finger points that the view turns in each tick. */
const TURNS = 0.3;
/** Degrees by which it looks further down from close by. */
const STOOPS = 17;
/** Metres by which it looks further past the head from close by. */
const SHOULDER = 0.4;
/** Pixels from which on a finger drags: taps roll by some. */
const DRAG = 20;
/** ms */
const PRESET_TIME = 300;
const MOVE_TIME = 2000;

/** Metres further back on a narrow stage. 16:9 is a hair narrower than the layouts, and counts as wide. */
function stepBack(): number {
  return stage.width / stage.height < 16 / 9 - 0.001 ? contentScale() * 2 : 0;
}

/**
 * Moves the match's camera. Its node, the rig, stands at whom it follows and turns about the vertical axis; the rig's
 * first child, the camera, stays behind that one, before walls. Besides it can look round from a fixed place, and be moved.
 */
export class CameraScript extends Component3D implements CameraService {
  /** Nothing is followed until an opening hands over to play. */
  IsEnter = false;
  /** A scripted move holds the camera, until `clearFixedAni`. */
  isFixedAni = false;
  /** Metres from the camera to what it looks at. */
  radius = 2.2;
  /** Degrees from above. */
  cameraRtX = 15;
  minCameraRtX = -20;
  maxCameraRtX = 30;
  /** Degrees; the rig turns to as much the other way. 180 is behind somebody who looks along +z. */
  bodyRtY = 180;
  /** A camera whose view is copied, unless `syncEnabled` is false. */
  syncCamera: Node3D | undefined;
  syncEnabled = true;

  private target: Node3D | undefined;
  private animator: Animator3D | undefined;
  private touchView: Node2D | undefined;
  private drag: FingerDrag | undefined;
  /** Pixels that the finger has moved since it came down. */
  private dragged = 0;
  private eyes: LookAround | undefined;
  private readonly relPos = new Vector3(0, 1.5, 0);
  private aside = 0;
  /** The rig's yaw and the camera's pitch, on their way to where fingers point. */
  private yaw = -180;
  private pitch = 15;
  private readonly arm = new CameraArm();
  private readonly turnBehind = new TurnBehind();
  private readonly moves = new ScriptedMoves(this);
  private readonly blow = new Jolt();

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

  /** Whom it shows from behind. */
  get followed(): Node3D | undefined {
    return this.IsEnter && !this.isFixedAni && !this.isLookAround ? this.target : undefined;
  }

  get lookWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -this.bodyRtY * RADIANS);
  }

  get viewWay(): Vector3 {
    return this.camera.transform.forward.setY(0).normalize();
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
    this.setCameraRotaion(true, this.bodyRtY);
    this.pitch = this.cameraRtX;
    this.camera.transform.localPosition = this.seat;
    this.camera.transform.localRotationEuler = new Vector3(-this.pitch, 0, 0);
  }

  /** @agreed */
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

  /** The rig turns there at once, or little by little, the short way. */
  setCameraRotaion(applyNow: boolean, yaw: number): void {
    this.bodyRtY += shortTurn(yaw - this.bodyRtY);
    if (!applyNow) return;
    this.yaw = -this.bodyRtY;
    // The camera hangs on the rig, and isn't to turn along while a move holds it.
    if (!this.isFixedAni) this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }

  /** `resetAngles`: back to the preset's pitch. Whoever looked somewhere before goes on looking there. */
  setTarget(model: Node3D, preset = "role", resetAngles = true, tween = true): void {
    const { radius, height, aside = 0, pitch = this.cameraRtX } = cameraPresets[preset] ?? otherPreset;
    const distance = radius + stepBack();
    matchTweens.stopAll(this);
    matchTweens.stopAll(this.relPos);
    if (tween) {
      matchTweens.to<CameraScript>(this, { radius: distance }, PRESET_TIME, { ease: Ease.quadOut });
      matchTweens.to(this.relPos, { y: height }, PRESET_TIME, { ease: Ease.quadOut });
    } else this.setCameraParam(distance, height);
    if (resetAngles && this.target) this.cameraRtX = pitch;
    else if (resetAngles) this.setCameraPos(180, pitch);
    this.aside = aside;
    this.target = model;
    this.animator = GeometryUtils.getComponet(model, Animator3D) ?? undefined;
  }

  /** @agreed */
  removeTarget(): void {
    this.target = undefined;
  }

  /** Where fingers drag. */
  setTouchView(view: Node2D): void {
    this.touchView = view;
  }

  /** A finger turns the view about whom it follows. */
  addControl(): void {
    this.removeControl();
    const onDown = () => (this.dragged = 0);
    if (this.touchView) this.drag = new FingerDrag(this.touchView, { onDown, onMove: (dx, dy) => this.onCameraRoate(dx, dy) });
  }

  /** A finger looks round from where the camera is, as in a hide point. */
  addCampRtControl(): void {
    this.removeControl();
    const [left, right] = ConfigMgr.instance.getGlobalCfg().lookAroundRange.value;
    this.eyes = new LookAround(this.camera, [left, right]);
    if (this.touchView) this.drag = new FingerDrag(this.touchView, this.eyes);
  }

  removeControl(): void {
    this.drag?.end();
    this.eyes?.end();
    this.drag = this.eyes = undefined;
  }

  /** Pixels of the stage that a finger has moved. A drag takes the view back from a move, as while one works at a machine; a tap doesn't. */
  onCameraRoate(dx: number, dy: number): void {
    this.dragged += Math.hypot(dx, dy);
    if (this.isFixedAni && this.dragged < DRAG) return;
    if (this.isFixedAni) this.clearFixedAni();
    this.turnBehind.fingerTurns();
    this.bodyRtY += dx / fingerPixels.yaw;
    this.cameraRtX = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / fingerPixels.pitch));
  }

  /** A blow is felt. `strength`: 1 for who is hit, less for who strikes. */
  jolt(strength: number): void {
    this.blow.begin(strength);
  }

  /** Remembers where it is, for `toMarkPos`. @agreed */
  markCamPos(): void {
    this.moves.mark();
  }

  /** @agreed */
  toMarkPos(time: number, ease: EaseCurve = Ease.expoOut): Promise<void> {
    const { position, rotation } = this.moves.marked;
    return this.moveToFixedPosWithRt(position, rotation, time, ease);
  }

  /** As far as nothing comes between it and what it looks at. */
  async moveToFixedPos(position: Vector3, lookAt: Vector3, time = MOVE_TIME): Promise<void> {
    const back = position.clone().sub(lookAt);
    const place = lookAt.clone().addScaledVector(back, freeShare(lookAt, back));
    const view = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(place, lookAt, UP));
    this.isFixedAni = true;
    await this.moves.move(place, view, time, Ease.cubicOut, () => (this.camera.transform.rotation = view));
  }

  /** Answers when it is there; never, if something else has taken the camera meanwhile. */
  async moveToFixedPosWithRt(position: Vector3, rotation: Quaternion, time: number, ease: EaseCurve = Ease.cubicOut, onlyIfFree = false): Promise<void> {
    if (onlyIfFree && this.isFixedAni) return;
    this.isFixedAni = true;
    await this.moves.move(position, rotation, time, ease);
  }

  /** It follows again. */
  clearFixedAni(): void {
    if (this.isFixedAni) this.moves.letGo();
    this.isFixedAni = false;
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
    const { camera, body, target } = this;
    if (this.isFixedAni || this.isLookAround) return;
    if (this.syncCamera && this.syncEnabled) return this.copySyncCamera();
    if (!target || target.destroyed || !this.IsEnter) return;
    const feet = target.transform.position;
    this.bodyRtY -= this.turnBehind.step(feet, this.yaw);
    this.yaw += (-this.bodyRtY - this.yaw) * TURNS;
    this.pitch += (this.cameraRtX - this.pitch) * TURNS;
    feet.add(drawnAside(this.animator));
    body.transform.position = feet.clone().add(this.relPos);
    body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
    const turned = (way: Vector3) => way.applyAxisAngle(UP, this.yaw * RADIANS);
    camera.transform.position = this.arm.follow(body.transform.position, turned(new Vector3(Math.max(this.aside, SHOULDER * (1 - this.arm.reach)), 0, 0)), turned(this.seat));
    camera.transform.localRotationEuler = new Vector3(-this.pitch - STOOPS * (1 - this.arm.reach), 0, 0);
    this.moves.comeBack();
    this.blow.shake(camera.transform);
  }

  /** In the open, seen from the rig. */
  private get seat(): Vector3 {
    const pitch = this.pitch * RADIANS;
    return new Vector3(0, this.radius * Math.sin(pitch), this.radius * Math.cos(pitch));
  }

  private copySyncCamera(): void {
    if (!this.syncCamera) return;
    this.camera.transform.position = this.syncCamera.transform.position;
    this.camera.transform.rotation = this.syncCamera.transform.rotation;
  }
}
