import { SoundMgr } from "../../core/SoundMgr.ts";
import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { Match } from "../../world/Match.ts";

/** Metres: the player is in danger, or out of it; the catcher is nearly, and quite, at the end of its way. */
const DANGER = 10;
const SAFE = 16;
const NEARLY = 10;
const THERE = 1;
/** Metres from who hides to where it passes, and from there to the next room. */
const STEP_BEFORE = 1.9;
const AT_DOOR = 0.5;
const NEXT_ROOM = 12;
/** And that it then goes straight away from there: else it would be gone in a blink. */
const WALKS_OFF = 8;
/** Share of its speed at which it does so. */
const STROLL = 0.5;

/** Metres from who hides at which it notices that somebody does. */
const NOTICES = 4;
/** And within which its face fills the picture. */
const STARES = 4.5;

/** Shows what a catcher is: it walks its way once, frightens who hides beside it, hunts whom it sees, and stays at the end. */
export class GuidedCatcher {
  readonly entity: GameEntity;
  /** It has gone by: a good moment to leave one's hide point. */
  isGone = false;
  private hasPassed = false;
  private hasFrightened = false;
  private isWalking = false;
  private readonly way: PatrolRow;
  private readonly pace: number;
  private readonly end: Vector3;
  /** Where who hides can't but see and hear it. */
  private readonly door = new Vector3();

  constructor(private readonly match: Match) {
    this.entity = match.bossMonsterEntities[0];
    this.way = this.entity.mind.database.getDataByName("PatrolPathCfg") as PatrolRow;
    this.end = new Vector3(...this.way.PathPoint.at(-1)!.position);
    this.entity.inScene = false;
    this.pace = this.entity.Speedrate;
    match.mapMgr.guideBossEntity = this.entity.sp;
  }

  /** Comes to the player's hide point and looks in, or still stands before it. */
  get frightens(): boolean {
    const { mind, transform } = this.entity;
    const metres = transform.position.distanceTo(this.match.roleEntity.transform.position);
    return mind.database.getDataByName("ScareTarget") != null || (this.hasFrightened && metres < STARES);
  }

  appear(): void {
    this.entity.inScene = this.entity.model.active = this.entity.checkOb = true;
  }

  taunt(): void {
    this.entity.playAni(AnimationTable.monster.taunt);
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound);
  }

  /** Once it walks already, this changes nothing. */
  walk(): void {
    if (this.isWalking) return;
    this.isWalking = true;
    this.isGone = this.hasPassed = this.hasFrightened = false;
    this.follow(this.way);
    this.entity.setPause(false);
    matchTimer.frameLoop(1, this, this.watch);
  }

  /** The player hides: it comes by the door, however far away it was, and then goes on. */
  comeBy(): void {
    const { entity, door } = this;
    const { x, y, z } = this.match.roleEntity.transform.position;
    door.set(x, y, z - STEP_BEFORE);
    this.walk();
    this.isGone = this.hasPassed = false;
    const place = entity.transform.position;
    if (place.distanceTo(door) > SAFE || !isSameFloor(place.y, y)) entity.transform.position = this.nextRoom();
    this.goTo(door);
    this.hurryOn();
    matchTimer.frameLoop(1, this, this.leaveDoor);
  }

  rest(): void {
    this.isWalking = false;
    this.hurryOn();
    matchTimer.clearAll(this);
    this.entity.setPause(true);
    this.match.gameViewMgr.showRedScreenEffect(false);
  }

  backToStart(): void {
    const { hatredSystem, mind, transform, bornPosData } = this.entity;
    this.rest();
    hatredSystem.clearAllHatred();
    mind.reset();
    transform.position = bornPosData.pos;
    transform.rotationEuler = bornPosData.rotation;
    this.entity.playAni(AnimationTable.monster.stand, false);
  }

  /** A place on its way from which it is soon there. */
  private nextRoom(): Vector3 {
    const places = this.way.PathPoint.map(({ position }) => new Vector3(...position));
    const strangeness = (place: Vector3) =>
      Math.abs(place.distanceTo(this.door) - NEXT_ROOM) + Math.abs(place.y - this.door.y) * 10;
    return places.sort((a, b) => strangeness(a) - strangeness(b))[0];
  }

  private follow(way: PatrolRow): void {
    const { mind } = this.entity;
    mind.reset();
    mind.database.setData("PatrolPathCfg", way);
    mind.database.setData("MonsterStandBy", false);
  }

  /** Once it has looked in. */
  private leaveDoor(): void {
    const {
      entity: { isPause, mind, transform },
      door,
    } = this;
    const isLooking =
      this.match.roleEntity.stateSystem.isHide && (!this.hasFrightened || mind.database.getDataByName("ScareTarget"));
    if (isPause || isLooking || transform.position.distanceTo(door) > AT_DOOR) return;
    matchTimer.clear(this, this.leaveDoor);
    const way = this.wayOff();
    if (!way) return this.follow({ ...this.way, PathPoint: this.restOfWay() });
    this.goTo(way[0]);
    this.entity.Speedrate = this.pace * STROLL;
    matchTimer.frameLoop(1, this, this.walkOff, [way]);
  }

  /** Straight away from the door, and on to the first point to which it gets from there without passing that again. */
  private wayOff(): Vector3[] | undefined {
    const { door } = this;
    const away = door.clone().setZ(door.z - WALKS_OFF);
    if (!NavMgr.instance.isFree(away)) return undefined;
    const ways = this.way.PathPoint.map(({ position }) => NavMgr.instance.cornersTo(away, new Vector3(...position)));
    const next = ways.find(
      (corners) => corners.length && corners.every((corner) => corner.distanceTo(door) > WALKS_OFF),
    );
    return next && [away, ...next];
  }

  private walkOff(way: Vector3[]): void {
    if (this.entity.transform.position.distanceTo(way[0]) > AT_DOOR) return;
    this.entity.Speedrate = this.pace;
    way.shift();
    if (way.length) this.goTo(way[0]);
    else this.hurryOn();
  }

  private hurryOn(): void {
    matchTimer.clear(this, this.walkOff);
    this.entity.Speedrate = this.pace;
  }

  private goTo({ x, y, z }: Vector3): void {
    this.follow({ ...this.way, PathPoint: [{ position: [x, y, z], nextPoint: [] }] });
  }

  /** From the point on that is nearest: it doesn't turn back. */
  private restOfWay(): PatrolRow["PathPoint"] {
    const points = this.way.PathPoint;
    const distances = points.map(({ position }) => this.door.distanceTo(new Vector3(...position)));
    const rest = points.slice(distances.indexOf(Math.min(...distances)));
    return rest.map(({ position }, i) => ({ position, nextPoint: i + 1 < rest.length ? [i + 1] : [] }));
  }

  /** Who was told that it has gone doesn't meet it behind the next door. */
  private goFar(): void {
    this.hurryOn();
    this.entity.hatredSystem.clearAllHatred();
    this.entity.transform.position = this.end;
    this.isGone = true;
  }

  private watch(): void {
    const { transform, mind } = this.entity;
    const player = this.match.roleEntity;
    const left = transform.position.distanceTo(this.end);
    const { isHide } = player.stateSystem;
    const distance = transform.position.distanceTo(player.transform.position);
    const isNear = distance <= DANGER;
    this.hasPassed ||= isNear && isHide;
    if (!this.isGone && isHide && this.hasPassed && distance > SAFE) this.goFar();
    this.isGone ||= left < NEARLY;
    if (left < THERE) mind.database.setData("MonsterStandBy", true);
    this.match.gameViewMgr.showRedScreenEffect(isNear && !isHide);
    if (this.hasFrightened || !isHide || distance > NOTICES) return;
    this.hasFrightened = true;
    mind.database.setData("ScareTarget", player);
  }
}
