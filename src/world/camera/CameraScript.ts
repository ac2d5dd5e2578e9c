import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { contentScale } from "../../core/contentScale.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Component3D } from "../../engine/space/Component3D.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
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
import type { View } from "./arriveFrom.ts";
import { BlendIn } from "./BlendIn.ts";
import { CameraArm } from "./CameraArm.ts";
import { cameraPresets, fingerPixels, otherPreset } from "./cameraPresets.ts";
import { FightView } from "./FightView.ts";
import { FingerDrag } from "./FingerDrag.ts";
import { freeShare } from "./freeShare.ts";
import { Glide } from "./Glide.ts";
import { HuntTurn } from "./HuntTurn.ts";
import { Jolt } from "./Jolt.ts";
import { keepWithin } from "./keepWithin.ts";
import { LookAround } from "./LookAround.ts";
import { Neck } from "./Neck.ts";
import { nearestOf } from "./nearestOf.ts";
import { Quarry } from "./Quarry.ts";
import { RoomForTwo } from "./RoomForTwo.ts";
import { RunTurn } from "./RunTurn.ts";
import { ScriptedMoves } from "./ScriptedMoves.ts";
import { Slope } from "./Slope.ts";
import { SteadyStick } from "./SteadyStick.ts";
import { type WayShown, WayTurn } from "./WayTurn.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Share of the way to its aim that the yaw turns in each tick. */
const YAW_SHARE = 0.3;
/** Metres at which figures before the camera begin to let the room show through; and while one works at a machine, with others around. */
const VEIL = 0.45;
const WORK_VEIL = 1.5;
/** Degrees by which whom it follows may be beside the middle of the picture, and above or below it; and who reels or lies there. */
const WIDEST = 18;
const HIGHEST = 9;
const HURT = 6;
/** Degrees by which it looks down at most, unless a finger wants it. */
const STEEPEST = 34;
/** Degrees by which it sees more, close behind somebody, and the share of its full distance from which it sees as ever. */
const WIDER = 13;
const ROOMY = 0.6;
/** Metres to somebody at work, from whom it needn't cut to the view behind that one. */
const AT_WORK = 7;
/** Ticks in which it comes to rest, but for 2 cm: they are worked out at once, and one picture waits for them. */
const REST = 30;
/** Metres from whom it follows within which somebody has its attention, and after a blow; until so many times as far off it heeds that one. */
const CLOSE = 3.5;
const FLUNG = 5.5;
const FAR = 1.4;
/** Ticks from one look for somebody to the next. */
const PAUSE = 5;
/** Share of the usual distance from which it sees somebody whole: a hider is small, and a hunter's view stands high. */
const WHOLE = 0.75;
/** Degrees by which the picture turns towards that one at most: who runs wants to see where to. */
const TURNS = { fight: 30, chase: 10 } as const;
/** Degrees beside somebody's back from which on the view turns with the arm. */
const LED = 25;
/** Degrees beside the middle of the picture up to which somebody is seen in any case. */
const ASIDE = 28;
/** Share of a fight's turn by which the stick follows in a tick, and metres to prey that the picture shows anyway. */
const FOLLOWS = 0.15;
const AT_HAND = 4.5;
/** Degrees from straight ahead from which on a thumb pushes to one side, and back. */
const PUSHES = { aside: 25, back: 155 } as const;
/** Degrees a tick by which a view that has turned to prey still glides: light may lead it again. */
const STILL = 0.05;
/** ms */
const PRESET_TIME = 300;
const SINK_TIME = 900;
const MOVE_TIME = 2000;
const ENTER_TIME = 350;
/** Metres further back from who reels or lies there, and higher above a neck before a wall. */
const RETREAT = 1.4;
const RISE = 0.5;
/** Degrees more from above on who lies there: else who stands before that one hides it. */
const FROM_ABOVE = 10;
/** Metres above the feet that a neck counts at least: who lies with the head up the stairs would be in the steps. */
const LOWEST = 0.5;
/** How quickly the view sinks to who falls, and rises again, as a share of a tick. */
const SINKS = 0.07;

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

  /** Where somebody stands who hunts the player, or whom it hunts, near and in free view; `lying`: or has felled. */
  foes = (_lying?: boolean): readonly Vector3[] => [];
  /** Where prey runs before a hunter, or the way that it took out of sight. */
  trails = (): readonly Vector3[] => [];
  /** Where somebody hides: eyes and breath tell a hunter, who waits before it. */
  lairs = (): readonly Vector3[] => [];

  private target: Node3D | undefined;
  private touchView: Node2D | undefined;
  private drag: FingerDrag | undefined;
  private eyes: LookAround | undefined;
  private readonly arm = new CameraArm();
  private readonly runTurn = new RunTurn();
  private readonly huntTurn = new HuntTurn();
  private readonly wayTurn = new WayTurn();
  /** Degrees by which the view has turned after somebody since a finger turned it. */
  private led = 0;
  /** Degrees of the rig's yaw that a finger has asked for and that it hasn't turned yet. */
  private dragged = 0;
  private readonly slope = new Slope();
  /** Degrees by which it looks down, with the stairs. */
  private tilt = 0;
  private readonly stick = new SteadyStick();
  private neck: Neck | undefined;
  /** On its way to the place behind its target. */
  private comesBack = false;
  private looksAtWork = false;
  private readonly relPos = new Vector3(0, 1.5, 0);
  private preset = otherPreset;
  /** Degrees from the upper to the lower edge of the picture. */
  private lens = 60;
  /** The rig's yaw, on its way to the aim. */
  private yaw = -180;
  private readonly moves = new ScriptedMoves(this);
  private readonly blend = new BlendIn();
  private readonly blow = new Jolt();
  private readonly forTwo = new RoomForTwo();
  /** Metres over a neck, close behind it. */
  private readonly lift = new Glide(otherPreset.lift, SINKS);
  private readonly highest = new Glide(HIGHEST, SINKS);
  private readonly fightView = new FightView();
  private readonly quarry = new Quarry();
  private strikesUntil = -Infinity;
  /** Degrees from above, on their way to `cameraRtX`. */
  private readonly pitch = new Glide(this.cameraRtX, SINKS);
  /** Who is to be seen, too: who hunts the player, or whom its hunter heeds. */
  private near: readonly Vector3[] = [];
  private count = 0;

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
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -(this.bodyRtY + this.led) * RADIANS);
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
    this.pitch.set(pitch);
    this.initStartPos();
  }

  /** The rig turns there at once, or little by little. */
  setCameraRotaion(applyNow: boolean, yaw: number): void {
    this.bodyRtY = yaw;
    if (!applyNow) return;
    this.yaw = -yaw;
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }

  /** `resetAngles`: back to the preset's pitch. Whoever looked somewhere before goes on looking there, and who falls isn't startled by the view. */
  setTarget(model: Node3D, preset = "role", resetAngles = true, tween = true): void {
    this.preset = cameraPresets[preset] ?? otherPreset;
    const { radius, height, pitch = this.cameraRtX } = this.preset;
    const distance = radius + stepBack();
    const isSame = model === this.target;
    matchTweens.stopAll(this);
    matchTweens.stopAll(this.relPos);
    if (tween) {
      const time = isSame ? SINK_TIME : PRESET_TIME;
      matchTweens.to<CameraScript>(this, { radius: distance }, time, { ease: Ease.quadOut });
      matchTweens.to(this.relPos, { y: height }, time, { ease: Ease.quadOut });
    } else this.setCameraParam(distance, height);
    if (resetAngles && isSame && tween) this.cameraRtX = pitch;
    else if (resetAngles) this.setCameraPos(this.target ? this.bodyRtY : 180, pitch);
    if (isSame) this.neck!.height = this.preset.neck;
    else this.neck = new Neck(model, this.preset.neck);
    this.target = model;
  }

  /** A blow is felt. `strength`: 1 for who is hit, less for who strikes. */
  jolt(strength = 1): void {
    this.blow.begin(strength);
  }

  showBlow(time: number): void {
    this.strikesUntil = matchTimer.now + time;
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
    this.huntTurn.finger();
    this.wayTurn.finger();
    this.led = 0;
    this.bodyRtY += dx / fingerPixels.yaw;
    this.dragged -= dx / fingerPixels.yaw;
    const pitch = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / fingerPixels.pitch));
    this.pitch.shift(pitch - this.cameraRtX);
    this.cameraRtX = pitch;
    // Else it would stand elsewhere until the next tick, and others ask what it sees.
    if (!this.followed) this.placeCamera();
  }

  steer(thumb: number | undefined): number {
    const up = this.stick.up(this.yaw, thumb);
    return up + this.stick.straightness * this.huntTurn.ahead;
  }

  /** Turns to a way in the floor, and along with it. Called again and again; without one nobody is led any more. */
  leadAlong(way?: WayShown): void {
    this.wayTurn.lead(way);
  }

  get ledTo(): Vector3 | undefined {
    return this.wayTurn.place;
  }

  /** Marks where it will stand behind its target, who looks that way. */
  markBehind(way: Vector3): void {
    const { position, rotationEuler } = this.camera.transform;
    if (!this.target) return this.moves.mark(position, rotationEuler);
    this.standBehind(way);
    const end = this.view;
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
    for (let i = 0; i < REST; i++) this.moveArm();
  }

  toMarkPos(time: number, ease: EaseCurve = Ease.expoOut): Promise<void> {
    return this.moveToFixedPosWithRt(this.moves.markedPosition, this.moves.markedRotation, time, ease);
  }

  /** As far as nothing comes between it and what it looks at. */
  moveToFixedPos(position: Vector3, lookAt: Vector3, time = MOVE_TIME): Promise<void> {
    this.looksAtWork = true;
    this.isFixedAni = true;
    return this.moves.moveRound(lookAt, seenFrom(lookAt, position), time, Ease.cubicOut);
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

  clearFixedAni(): void {
    const { position, rotationEuler } = this.camera.transform;
    if (this.looksAtWork && !this.comesBack && this.target && position.distanceTo(this.target.transform.position) < AT_WORK) {
      this.standBehind(this.viewWay);
      this.blend.begin({ position, rotationEuler });
    }
    this.isFixedAni = this.comesBack = this.looksAtWork = false;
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
    const { camera, arm } = this;
    // Who frightens somebody in a hide point, or comes close in a film, is there in full; not who stands before what one works at.
    camera.veil = this.looksAtWork ? WORK_VEIL : 0;
    if (this.isFixedAni || this.isLookAround) return;
    if (this.syncCamera && this.syncEnabled) return this.copySyncCamera();
    if (!this.target || this.target.destroyed || !this.IsEnter) return;
    this.yaw += this.wayToAim() * YAW_SHARE;
    this.turnView(this.runTurn.step(this.arm.forecast.speed, this.yaw, this.stick.way, () => this.quarry.followed.length + this.foes().length > 0));
    this.turnAfterPrey();
    this.body.transform.position = this.target.transform.position.add(this.relPos);
    this.body.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
    this.moveArm();
    this.keepTurn();
    assign(camera.transform, this.blend.step(this.view));
    camera.fieldOfView = this.lens + WIDER * Math.max(0, 1 - arm.share / ROOMY);
    this.blow.shake(camera.transform);
    camera.veil = VEIL;
  }

  /** Degrees, the short way round; but who drags by more than half a turn sees it go where the finger went. */
  private wayToAim(): number {
    const way = shortTurn(-this.bodyRtY - this.yaw);
    const { dragged } = this;
    this.dragged *= 1 - YAW_SHARE;
    return Math.abs(dragged) > 90 && way * dragged < 0 ? way + 360 * Math.sign(dragged) : way;
  }

  private moveArm(): void {
    const feet = this.target!.transform.position;
    const { arm, forTwo, yaw, relPos, preset, radius, reels } = this;
    const lies = preset === cameraPresets.fall;
    const strikes = matchTimer.now < this.strikesUntil;
    const neck = this.neck!.follow();
    neck.y = Math.max(neck.y, LOWEST);
    const hunts = preset === cameraPresets.boss;
    const fights = reels || lies || strikes;
    const reach = fights ? FLUNG : CLOSE;
    if (this.count++ % PAUSE === 0) {
      if (hunts) this.lookForPrey(feet, strikes);
      else this.near = nearestOf(this.foes(), feet, reach * FAR);
    }
    const least = lies || reels ? RETREAT : 0;
    const scene = { feet, yaw, eye: arm.place, length: radius, whole: radius * WHOLE };
    forTwo.step({ ...scene, least, reach, turns: fights ? TURNS.fight : TURNS.chase }, hunts ? [] : this.near);
    const pitch = this.pitch.to(this.cameraRtX + (lies ? FROM_ABOVE : 0));
    this.tilt = Math.min(Math.max(STEEPEST, pitch), pitch + this.slope.step(feet, yaw));
    const wish = { yaw, pitch: this.tilt, radius: radius + forTwo.metres, height: relPos.y, mayTurn: (degrees: number) => this.mayTurn(degrees) };
    const far = preset.far * (1 - this.slope.narrowness);
    arm.follow(feet, neck, wish, { ...preset, far, lift: this.lift.to(preset.lift + (reels ? RISE : 0)) }, this.near[0], this.fights);
    this.fightView.step(arm.place, feet, this.fights ? this.near[0] : undefined, yaw, this.tilt);
    this.highest.to(lies || reels ? HURT : HIGHEST);
  }

  /** Where the player pushes, or runs. */
  private get heading(): Vector3 {
    const { way } = this.stick;
    return way === undefined ? this.arm.forecast.speed : new Vector3(0, 0, -1).applyAxisAngle(UP, (this.yaw + way) * RADIANS);
  }

  private lookForPrey(feet: Vector3, strikes: boolean): void {
    const { quarry, heading } = this;
    quarry.look(this, { feet, speed: this.arm.forecast.speed, heading, isSteered: this.stick.way !== undefined, strikes });
    this.near = quarry.shown;
  }

  /** At the end of the arm; turned only where whom it follows would leave the picture. */
  private get view(): View {
    const { place, angle, slope } = this.arm;
    const { tilt, fightView } = this;
    const below = slope - tilt;
    const turn = new Vector3(keepWithin(below, this.highest.value) - below, angle - keepWithin(angle - this.forTwo.degrees, WIDEST), 0);
    turn.lerp(new Vector3(-fightView.tilt, fightView.turn, 0), fightView.share);
    turn.x = Math.max(turn.x - tilt, -Math.max(STEEPEST, tilt));
    turn.y = this.yaw + angle - Math.max(-ASIDE, Math.min(ASIDE, angle - turn.y));
    return { position: place, rotationEuler: turn };
  }

  /** Hunts somebody who is near, or reels from a blow; who flees sees where to. */
  private get fights(): boolean {
    return this.near.length > 0 && (this.preset === cameraPresets.boss || this.reels);
  }

  private get reels(): boolean {
    return this.blow.dazes;
  }

  /** Never against a finger, nor to the other side than the thumb pushes; and who flees goes on looking where to. */
  private mayTurn(degrees: number): boolean {
    if (this.reels) return false;
    const way = this.stick.way ?? 0;
    const isAside = Math.abs(way) > PUSHES.aside && Math.abs(way) < PUSHES.back;
    return !this.huntTurn.isTold && !(isAside && way * degrees < 0);
  }

  /** By itself. */
  private turnView(degrees: number): void {
    this.yaw += degrees;
    this.bodyRtY -= degrees;
    this.stick.viewTurned(degrees);
  }

  /** Where a corner or a door leads the arm round, the picture turns with it: it goes on from there, lest it swing back at once. In a hunter's fight it turns to its prey alone. */
  private keepTurn(): void {
    const { arm, runTurn, yaw } = this;
    if (this.fights) return this.keepFacing();
    const beyond = arm.angle - Math.max(-LED, Math.min(LED, arm.angle));
    if (!beyond || this.stick.leadsAhead || !runTurn.leadsTo(beyond, arm.forecast.speed, yaw)) return;
    this.turnView(beyond);
    this.led += beyond;
    arm.viewTurned(beyond);
  }

  /** In a fight the player soon looks where the picture does, and the stick leads there. */
  private keepFacing(): void {
    if (this.huntTurn.isTold || this.reels) return;
    const turned = this.fightView.turn * this.fightView.share * FOLLOWS;
    this.turnView(turned);
    this.fightView.viewTurned(turned);
    this.led += turned;
    this.arm.viewTurned(turned);
  }

  /** Hiders know what a player sees: `lookWay` heeds fingers, not this. */
  private turnAfterPrey(): void {
    const hunts = this.preset === cameraPresets.boss;
    const prey = hunts ? this.quarry.followed.at(0)?.clone().sub(this.target!.transform.position) : undefined;
    const { speed } = this.arm.forecast;
    const toPrey = this.huntTurn.step(speed, this.yaw, prey, matchTimer.now < this.strikesUntil, this.fights && this.near[0].distanceTo(this.target!.transform.position) < AT_HAND);
    // Who waits beside a victim sees what becomes of it.
    const watches = hunts && !prey && this.fights && this.stick.way === undefined;
    const turned = toPrey + (watches || Math.abs(toPrey) > STILL ? 0 : this.wayTurn.step(speed, this.yaw, this.target!.transform.position, this.stick));
    if (!this.mayTurn(turned)) return;
    this.turnView(turned);
    this.led += turned;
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
