import { numbers } from "../../core/common/numbers.ts";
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
/** Share of the rest of a turn that the view makes in a tick. */
const TURN_RATE = 0.3;
/** Angle by which the camera looks further down right behind the player, in degrees. */
const CLOSE_PITCH = 17;
/** Distance from which on a finger's movement is a drag, not a tap, in pixels. */
const DRAG_DISTANCE = 20;
/** Time in which the camera changes to another preset, in ms. */
const PRESET_TIME = 300;
/** Time that a scripted move takes unless told otherwise, in ms. */
const MOVE_TIME = 2000;

/**
 * Additional distance on narrow stages, in metres. 16:9 counts as wide, though it is a little narrower than the
 * layouts.
 */
function extraDistance(): number {
  return stage.width / stage.height < 16 / 9 - 0.001 ? contentScale() * 2 : 0;
}

/**
 * The match's camera. Its node, the rig, stands at the character that it follows and turns about the vertical axis. The rig's
 * first child, the camera, stays behind the character, in front of walls. It can also look round from a fixed place, and
 * be moved by films.
 */
export class CameraScript extends Component3D implements CameraService {
  /** Whether play has begun: before, the camera follows nobody. */
  IsEnter = false;
  /** Whether a scripted move holds the camera, until `clearFixedAni`. */
  isFixedAni = false;
  /** Distance from the camera to the place that it looks at, in metres. */
  radius = 2.2;
  /** Pitch in degrees; above 0 the camera looks down. */
  cameraRtX = 15;
  minCameraRtX = -20;
  maxCameraRtX = 30;
  /** Yaw in degrees; 180 looks along +z. The rig turns by the negative of it. */
  bodyRtY = 180;
  /** A camera whose view is copied, unless `syncEnabled` is false. */
  syncCamera: Node3D | undefined;
  syncEnabled = true;

  private target: Node3D | undefined;
  private animator: Animator3D | undefined;
  private touchView: Node2D | undefined;
  private drag: FingerDrag | undefined;
  /** Distance that the finger has moved since it came down, in pixels. */
  private dragged = 0;
  private eyes: LookAround | undefined;
  /** From the followed character's feet to the place that the camera looks at. */
  private readonly relPos = new Vector3(0, 1.5, 0);
  /** Distance by which the camera stands to the right of the character, in metres. */
  private aside = 0;
  /** Present yaw of the rig and pitch of the camera, in degrees. They approach `bodyRtY` and `cameraRtX`. */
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

  /** Whether a finger can turn the view. */
  get isControlled(): boolean {
    return this.drag !== undefined;
  }

  /** The character that the camera follows at the moment. */
  get followed(): Node3D | undefined {
    return this.IsEnter && !this.isFixedAni && !this.isLookAround ? this.target : undefined;
  }

  get lookWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, numbers.degToRad(-this.bodyRtY));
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
    this.camera.transform.localPosition = this.offset;
    this.camera.transform.localRotationEuler = new Vector3(-this.pitch, 0, 0);
  }

  /** @agreed */
  setCameraParam(radius = 2.2, height = 1.5): void {
    this.radius = radius;
    this.relPos.y = height;
  }

  /** Turns the view at once. Angles are in degrees. */
  setCameraPos(yaw: number, pitch: number): void {
    this.bodyRtY = yaw;
    this.cameraRtX = pitch;
    this.initStartPos();
  }

  /** Turns the view to a yaw, at once or smoothly, by the shorter way. */
  setCameraRotaion(applyNow: boolean, yaw: number): void {
    this.bodyRtY += shortTurn(yaw - this.bodyRtY);
    if (!applyNow) return;
    this.yaw = -this.bodyRtY;
    // While a move holds the camera, the rig must not turn it.
    if (!this.isFixedAni) this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }

  /**
   * Follows a character. `resetAngles`: takes over the preset's pitch. The yaw stays, unless nobody was followed
   * before.
   */
  setTarget(model: Node3D, preset = "role", resetAngles = true, tween = true): void {
    const { radius, height, aside = 0, pitch = this.cameraRtX } = cameraPresets[preset] ?? otherPreset;
    const distance = radius + extraDistance();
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

  /** The part of the screen on which fingers turn the view. */
  setTouchView(view: Node2D): void {
    this.touchView = view;
  }

  /** Lets a finger turn the view round the character. */
  addControl(): void {
    this.removeControl();
    const onDown = () => (this.dragged = 0);
    if (this.touchView)
      this.drag = new FingerDrag(this.touchView, { onDown, onMove: (dx, dy) => this.onCameraRoate(dx, dy) });
  }

  /** Lets a finger look round from where the camera is, as in a hide point. */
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

  /**
   * Turns the view by a finger's movement, in pixels of the stage. A drag also ends a scripted move, as at a machine; a
   * tap doesn't.
   */
  onCameraRoate(dx: number, dy: number): void {
    this.dragged += Math.hypot(dx, dy);
    if (this.isFixedAni && this.dragged < DRAG_DISTANCE) return;
    if (this.isFixedAni) this.clearFixedAni();
    this.turnBehind.fingerTurns();
    this.bodyRtY += dx / fingerPixels.yaw;
    this.cameraRtX = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / fingerPixels.pitch));
  }

  /** Shakes the picture at a blow. `strength`: 1 for the victim, less for the striker. */
  jolt(strength: number): void {
    this.blow.begin(strength);
  }

  /** Remembers the camera's place for `toMarkPos`. @agreed */
  markCamPos(): void {
    this.moves.mark();
  }

  /** @agreed */
  toMarkPos(time: number, ease: EaseCurve = Ease.expoOut): Promise<void> {
    const { position, rotation } = this.moves.marked;
    return this.moveToFixedPosWithRt(position, rotation, time, ease);
  }

  /** Moves the camera, and looks at a point from there. It stops in front of walls and furniture. */
  async moveToFixedPos(position: Vector3, lookAt: Vector3, time = MOVE_TIME): Promise<void> {
    const back = position.clone().sub(lookAt);
    const place = lookAt.clone().addScaledVector(back, freeShare(lookAt, back));
    const view = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(place, lookAt, UP));
    this.isFixedAni = true;
    await this.moves.move(place, view, time, Ease.cubicOut, () => (this.camera.transform.rotation = view));
  }

  /** Moves the camera. Resolves when it has arrived; never, if something else has taken the camera meanwhile. */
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

  /** Ends a scripted move: the camera follows the character again. */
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

  /** Waits until the character has moved. */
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
    this.yaw += (-this.bodyRtY - this.yaw) * TURN_RATE;
    this.pitch += (this.cameraRtX - this.pitch) * TURN_RATE;
    feet.add(drawnAside(this.animator));
    body.transform.position = feet.clone().add(this.relPos);
    body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
    const back = this.offset.applyAxisAngle(UP, numbers.degToRad(this.yaw));
    camera.transform.position = this.arm.follow(body.transform.position, this.aside, back);
    camera.transform.localRotationEuler = new Vector3(-this.pitch - CLOSE_PITCH * (1 - this.arm.reach), 0, 0);
    this.moves.comeBack();
    this.blow.shake(camera.transform);
  }

  /** From the rig to the camera in an open room, before the rig turns. */
  private get offset(): Vector3 {
    const pitch = numbers.degToRad(this.pitch);
    return new Vector3(0, this.radius * Math.sin(pitch), this.radius * Math.cos(pitch));
  }

  private copySyncCamera(): void {
    if (!this.syncCamera) return;
    this.camera.transform.position = this.syncCamera.transform.position;
    this.camera.transform.rotation = this.syncCamera.transform.rotation;
  }
}
