import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { contentScale } from "../../core/contentScale.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Component3D } from "../../engine/space/Component3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { CameraService } from "../../framework/match/CameraService.ts";
import { BlendIn } from "./BlendIn.ts";
import { CameraArm } from "./CameraArm.ts";
import { fingerPixels } from "./cameraPresets.ts";
import { Company } from "./Company.ts";
import { FingerDrag } from "./FingerDrag.ts";
import { freeShare } from "./freeShare.ts";
import { Jolt } from "./Jolt.ts";
import { LookAround } from "./LookAround.ts";
import type { WayToPrey } from "./Quarry.ts";
import { ScriptedMoves } from "./ScriptedMoves.ts";
import { Subject } from "./Subject.ts";
import { TurnRound } from "./TurnRound.ts";
import { ViewBehind } from "./ViewBehind.ts";
import { ViewTurn } from "./ViewTurn.ts";
import type { WayShown } from "./LightAim.ts";
import { towardsMiddle } from "./towardsMiddle.ts";

const RADIANS = Math.PI / 180;
/** ms for which a finger's choice of how far it looks down stays, metres a tick from which somebody runs, and share of the way back to the preset's in each tick. */
const RESPECT = 3000;
const RUNS = 0.03;
const LEVELS = 0.015;
/** Metres at which figures before the camera begin to let the room show through while one works at a machine. */
const WORK_VEIL = 1.5;
/** Share of a fight's turn by which the player looks into that in a tick. */
const FOLLOWS = 0.15;
/** Metres to somebody at work, from whom it needn't cut to the view behind that one. */
const AT_WORK = 7;
/** Share of a tick by which that one turns to look along with it afterwards. */
const FACES = 0.08;
/** Ticks in which it comes to rest, but for 2 cm: they are worked out at once, and one picture waits for them. */
const REST = 30;
/** ms */
const PRESET_TIME = 300;
const SINK_TIME = 900;
const MOVE_TIME = 1600;
const ENTER_TIME = 350;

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
  /** A camera whose view is copied, unless `syncEnabled` is false. */
  syncCamera: Node3D | undefined;
  syncEnabled = true;

  /** Where somebody stands who hunts the player, or whom it hunts, near and in free view; `lying`: or has felled. */
  foes = (_lying?: boolean): readonly Vector3[] => [];
  /** Where puppets of a hunter are being pulled up. */
  rising = (): readonly Vector3[] => [];
  /** Where hunters prowl whom the player sees out of a place to hide. */
  prowlers = (): readonly Vector3[] => [];
  /** Where prey runs before a hunter, or the way that it took out of sight. */
  waysToPrey = (_own?: Vector3): readonly WayToPrey[] => [];
  /** Where somebody hides: eyes and breath tell a hunter, who waits before it. */
  lairs = (): readonly Vector3[] => [];

  /** The open gate, for who flees through it. */
  wayOut = (): Vector3 | undefined => undefined;

  /** The player's legs move, if only on the spot. */
  strides = (): boolean => true;

  /** The player can't run: after a blow, or on a hunter's strings. */
  isDazed = (): boolean => false;

  private touchView: Node2D | undefined;
  private drag: FingerDrag | undefined;
  private eyes: LookAround | undefined;
  private round: TurnRound | undefined;
  private readonly arm = new CameraArm();
  private readonly turn = new ViewTurn();
  private readonly subject = new Subject(() => this.isDazed());
  private readonly company = new Company(this, this.subject, this.turn, this.arm);
  private readonly behind = new ViewBehind(this.subject, this.turn, this.arm, this.company, this.cameraRtX);
  /** On its way to the place behind its target. */
  private comesBack = false;
  private looksAtWork = false;
  private readonly relPos = new Vector3(0, 1.5, 0);
  /** Degrees from the upper to the lower edge of the picture. */
  private lens = 60;
  private readonly moves = new ScriptedMoves(this);
  private readonly blend = new BlendIn();
  private readonly blow = new Jolt();
  private couldRun = false;
  /** When a finger last chose how far it looks down. */
  private tiltedAt = -Infinity;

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

  private get target(): Node3D | undefined {
    return this.subject.model;
  }

  /** Whom it shows from behind now. */
  get followed(): Node3D | undefined {
    return this.IsEnter && (!this.isFixedAni || this.comesBack) && !this.isLookAround ? this.target : undefined;
  }

  /** Whom it shows at work. */
  get worker(): Node3D | undefined {
    return this.looksAtWork ? this.target : undefined;
  }

  /** Degrees; the rig is turned by as much the other way. 180 is behind somebody who looks along +z. */
  get bodyRtY(): number {
    return this.turn.aim;
  }

  get lookWay(): Vector3 {
    return this.turn.lookWay;
  }

  get aheadWay(): Vector3 {
    return this.turn.aheadWay;
  }

  get pushWay(): Vector3 | undefined {
    return this.turn.pushWay;
  }

  get viewWay(): Vector3 {
    const { x, z } = this.camera.transform.forward;
    return new Vector3(x, 0, z).normalize();
  }

  override onAwake(): void {
    this.lens = this.camera.fieldOfView;
    this.initStartPos();
    matchTimer.frameLoop(1, this, this.tick);
  }

  override onDestroy(): void {
    this.removeControl();
    this.round?.end();
    matchTimer.clearAll(this);
  }

  initStartPos(): void {
    this.setCameraRotaion(true, this.bodyRtY);
    this.placeCamera();
  }

  setCameraParam(radius = 2.2, height = 1.5): void {
    this.radius = radius;
    this.relPos.y = height;
  }

  /** Degrees. */
  setCameraPos(yaw: number, pitch: number): void {
    this.turn.aim = yaw;
    this.cameraRtX = pitch;
    this.behind.setPitch(pitch);
    this.initStartPos();
  }

  /** The rig turns there at once, or little by little. */
  setCameraRotaion(applyNow: boolean, yaw: number): void {
    this.turn.aim = yaw;
    if (!applyNow) return;
    this.turn.yaw = -yaw;
    this.body.transform.localRotationEuler = new Vector3(0, -yaw, 0);
  }

  /** `resetAngles`: back to the preset's pitch. Whoever looked somewhere before goes on looking there, and who falls isn't startled by the view. */
  setTarget(model: Node3D, preset = "role", resetAngles = true, tween = true): void {
    const { target } = this;
    const isSame = model === target;
    this.subject.become(model, preset);
    const { radius, height, pitch = this.cameraRtX } = this.subject.preset;
    const distance = radius + stepBack();
    matchTweens.stopAll(this);
    matchTweens.stopAll(this.relPos);
    if (tween) {
      const time = isSame ? SINK_TIME : PRESET_TIME;
      matchTweens.to<CameraScript>(this, { radius: distance }, time, { ease: Ease.quadOut });
      matchTweens.to(this.relPos, { y: height }, time, { ease: Ease.quadOut });
    } else this.setCameraParam(distance, height);
    if (resetAngles && isSame && tween) this.cameraRtX = pitch;
    else if (resetAngles) this.setCameraPos(target ? this.bodyRtY : 180, pitch);
  }

  /** A blow is felt. `strength`: 1 for who is hit, less for who strikes; `fells`: who is hit won't run on. */
  jolt(strength = 1, striker?: Node3D, fells = false): void {
    this.company.feelBlow(striker, fells);
    this.blow.begin(strength);
    // One movement is enough: whoever is thrown needs no view of the way ahead yet.
    if (this.blend.isOn && strength === 1) this.turnNoFurther();
  }

  showBlow(time: number): void {
    this.company.strike(time);
  }

  showVictim(): void {
    this.company.showVictim();
  }

  /** @agreed */
  removeTarget(): void {
    this.subject.model = undefined;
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
    if (this.blend.isOn && !this.turn.isFingered) this.turnNoFurther();
    this.turn.drag(dx / fingerPixels.yaw);
    const pitch = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / fingerPixels.pitch));
    this.behind.shiftPitch(pitch - this.cameraRtX);
    if (dy) this.tiltedAt = matchTimer.now;
    this.cameraRtX = pitch;
    // Else it would stand elsewhere until the next tick, and others ask what it sees.
    if (!this.followed) this.placeCamera();
  }

  steer(thumb: number | undefined): number {
    const { followed, turn } = this;
    if (followed && !this.subject.reels && turn.stick.isAnew(thumb)) {
      if (this.blend.isOn) {
        this.turnNoFurther();
        turn.light.goOn();
      } else this.lookIntoPicture();
    }
    const { position, rotationEuler: { x, y, z } } = this.camera.transform;
    // Nobody who flees runs aside because the picture looks at the hunter, too.
    const ahead = { position, rotationEuler: new Vector3(x, y - this.behind.glance, z) };
    return turn.steer(thumb, followed ? towardsMiddle(ahead, followed.transform.position) : 0);
  }

  get turnedAtRest(): number {
    if (!this.followed) return 0;
    const isBack = this.blend.isOn && this.turn.stick.way === undefined;
    return isBack ? shortTurn(this.turn.yaw + 180 - this.target!.transform.rotationEuler.y) * FACES : this.turn.turnedAtRest;
  }

  /** The player looks where the picture does, or by some share, and that stays. */
  private lookIntoPicture(share = 1): void {
    const turned = shortTurn(this.camera.transform.rotationEuler.y - this.turn.yaw - this.behind.glance) * share;
    // Nobody is pulled back to prey from which finger or thumb has turned away.
    if (share < 1 && this.company.quarry.chases && !this.turn.mayTurn(turned)) return;
    this.turn.lead(turned);
    this.behind.viewTurned(turned);
  }

  /** On its way back from work it still comes behind the player, who runs where the picture shows now, and turns it from there. */
  private turnNoFurther(): void {
    const { position, rotationEuler } = this.camera.transform;
    this.standBehind(this.viewWay);
    this.blend.begin({ position, rotationEuler }, this.behind.view, this.arm.neck);
  }

  /** Turns to a way in the floor, and along with it. Called again and again; without one nobody is led any more. */
  leadAlong(way?: WayShown): void {
    this.turn.light.lead(way);
  }

  get ledTo(): Vector3 | undefined {
    return this.turn.light.place;
  }

  get ledAlong(): readonly Vector3[] {
    return this.turn.light.line;
  }

  /** Marks where it will stand behind its target, who looks that way. */
  markBehind(way: Vector3): void {
    const { position, rotationEuler } = this.camera.transform;
    if (!this.target) return this.moves.mark(position, rotationEuler);
    this.standBehind(way);
    const end = this.behind.view;
    this.moves.mark(end.position, end.rotationEuler);
    this.comesBack = true;
  }

  /** Only the arm: what the camera shows stays. */
  private standBehind(way: Vector3): void {
    const { transform } = this.camera;
    const { position: here, rotation: view } = transform;
    this.setCameraRotaion(true, 180 - Math.atan2(way.x, way.z) / RADIANS);
    // It hangs on its rig, and isn't to turn with that.
    transform.position = here;
    transform.rotation = view;
    for (let i = 0; i < REST; i++) this.moveBehind();
  }

  toMarkPos(time: number, ease: EaseCurve = Ease.expoOut): Promise<void> {
    return this.moveToFixedPosWithRt(this.moves.markedPosition, this.moves.markedRotation, time, ease);
  }

  /** As far as nothing comes between it and what it looks at. */
  moveToFixedPos(position: Vector3, lookAt: Vector3, time = MOVE_TIME): Promise<void> {
    this.looksAtWork = true;
    this.isFixedAni = true;
    this.round?.end();
    return this.moves.moveRound(lookAt, seenFrom(lookAt, position), time, Ease.sineInOut);
  }

  letTurnRound(middle: Vector3, area: Node2D): () => boolean {
    const round = (this.round = new TurnRound(this.camera, middle, area));
    return () => round.hasTurned;
  }

  /** It doesn't turn on its way into the dark between the clothes: half a turn would spin past walls. */
  async lookOutFrom(position: Vector3, rotation: Quaternion): Promise<void> {
    if (this.isFixedAni) return;
    await this.moveToFixedPosWithRt(position, this.camera.transform.rotation, ENTER_TIME, Ease.cubicIn);
    this.camera.transform.rotation = rotation;
  }

  /** Never ends when `clearFixedAni` stops it; a later move takes the camera away from it. */
  private async moveToFixedPosWithRt(position: Vector3, rotation: Quaternion, time: number, ease: EaseCurve = Ease.cubicOut): Promise<void> {
    this.isFixedAni = true;
    await this.moves.move(position, rotation, time, ease);
  }

  clearFixedAni(way = this.viewWay, round = 0): void {
    const { position, rotationEuler } = this.camera.transform;
    if (this.looksAtWork && !this.comesBack && this.target && position.distanceTo(this.target.transform.position) < AT_WORK) {
      this.standBehind(way);
      this.blend.begin({ position, rotationEuler }, this.behind.view, this.arm.neck, round);
    } else if (this.isFixedAni && !this.comesBack) this.camera.transform.localRotationEuler = new Vector3(-this.cameraRtX, 0, 0);
    this.isFixedAni = this.comesBack = this.looksAtWork = false;
    this.moves.stop();
    this.round?.end();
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
    const { camera, behind } = this;
    this.returnStick();
    // Who frightens somebody in a hide point, or comes close in a film, is there in full; not who stands before what one works at.
    camera.veil = this.looksAtWork ? WORK_VEIL : 0;
    if (this.eyes) this.company.lookOut(this.eyes);
    if (this.isFixedAni || this.eyes) return;
    if (this.syncCamera && this.syncEnabled) return this.copySyncCamera();
    if (!this.target || this.target.destroyed || !this.IsEnter) return;
    const { y: before } = camera.transform.rotationEuler;
    const { yaw } = this.turn;
    this.turnView();
    if (this.turn.isFingered) this.blend.turn(this.turn.yaw - yaw);
    this.lookUp();
    this.body.transform.position = this.target.transform.position.add(this.relPos);
    this.body.transform.localRotationEuler = new Vector3(0, this.turn.yaw, 0);
    this.moveBehind();
    if (this.company.fights && !this.subject.reels && !this.turn.isFingered && !this.blend.isOn) this.lookIntoPicture(FOLLOWS);
    const view = this.blend.step(behind.view, this.arm.neck);
    const { position, rotationEuler } = this.blend.isOn ? view : behind.calm(view, before);
    camera.transform.position = position;
    camera.transform.rotationEuler = rotationEuler;
    camera.fieldOfView = this.lens + behind.widen();
    this.blow.shake(camera.transform);
    camera.veil = behind.veil;
  }

  /** Who can run again, after a blow or a film, runs where the picture shows then, though the thumb has stayed. */
  private returnStick(): void {
    const canRun = this.followed !== undefined && !this.isFixedAni && !this.subject.reels;
    if (canRun && !this.couldRun) {
      this.turn.stick.letGo();
      if (this.company.isCramped) this.lookIntoPicture();
    }
    this.couldRun = canRun;
    this.company.feelRoom();
  }

  private turnView(): void {
    const { turn, arm, subject } = this;
    const { hunts, lies, feet } = subject;
    const { quarry, fights } = this.company;
    turn.step(subject.reels ? undefined : { feet, speed: arm.forecast.speed, strides: this.strides(), prey: hunts ? quarry.followed.at(0) : undefined, slips: hunts && quarry.slips, fights: hunts && fights, lies, wayOut: this.wayOut() });
  }

  /** Who runs soon looks ahead again, and not at the floor. */
  private lookUp(): void {
    const { subject, arm, tiltedAt } = this;
    const { pitch = this.cameraRtX } = subject.preset;
    if (!subject.reels && arm.forecast.speed.length() > RUNS && matchTimer.now - tiltedAt > RESPECT) this.cameraRtX += (pitch - this.cameraRtX) * LEVELS;
  }

  private moveBehind(): void {
    this.behind.step(this.radius, this.relPos.y, this.cameraRtX);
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
