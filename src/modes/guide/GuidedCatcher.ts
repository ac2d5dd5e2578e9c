import { SoundMgr } from "../../core/SoundMgr.ts";
import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { Match } from "../../world/Match.ts";

/** Distance at which the catcher is dangerous, in metres. */
const DANGER_DISTANCE = 10;
/** Distance at which the player is safe from it, in metres. */
const SAFE_DISTANCE = 16;
/** Distance to the end of its patrol at which it counts as gone, in metres. */
const GONE_DISTANCE = 10;
/** Distance at which it has reached the end, in metres. */
const END_DISTANCE = 1;
/** Distance from the hidden player at which it passes, in metres. */
const PASSING_DISTANCE = 1.9;
/** Distance at which it has reached this position, in metres. */
const DOOR_DISTANCE = 0.5;
/** Distance of the place from which it comes, in metres. */
const APPROACH_DISTANCE = 12;
/** Distance that it walks straight away afterwards, in metres. */
const LEAVING_DISTANCE = 8;
/** Factor on its speed meanwhile. */
const LEAVING_SPEED = 0.5;

/** Distance from which it notices the hidden player, in metres. */
const NOTICE_DISTANCE = 4;
/** Distance within which its face fills the screen, in metres. */
const FACE_DISTANCE = 4.5;

/** The catcher of the guided match. It patrols once, scares the hidden player, and hunts a visible one. */
export class GuidedCatcher {
  readonly entity: GameEntity;
  /** It has passed, so the player can come out. */
  isGone = false;
  private hasPassed = false;
  private hasFrightened = false;
  private isWalking = false;
  private readonly way: PatrolRow;
  private readonly pace: number;
  private readonly end: Vector3;
  /** Position before the player's hide point. */
  private readonly door = new Vector3();

  constructor(private readonly match: Match) {
    this.entity = match.bossMonsterEntities[0];
    this.way = this.entity.mind.database.getDataByName("PatrolPathCfg") as PatrolRow;
    this.end = new Vector3(...this.way.PathPoint.at(-1)!.position);
    this.entity.inScene = false;
    this.pace = this.entity.Speedrate;
    match.mapMgr.guideBossEntity = this.entity.sp;
  }

  /** Whether it is scaring the player, or still stands before the hide point. */
  get frightens(): boolean {
    const { mind, transform } = this.entity;
    const metres = transform.position.distanceTo(this.match.roleEntity.transform.position);
    return mind.database.getDataByName("ScareTarget") != null || (this.hasFrightened && metres < FACE_DISTANCE);
  }

  appear(): void {
    this.entity.inScene = this.entity.model.active = this.entity.checkOb = true;
  }

  taunt(): void {
    this.entity.playAni(AnimationTable.monster.taunt);
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound);
  }

  /** Begins the patrol, unless it has begun. */
  walk(): void {
    if (this.isWalking) return;
    this.isWalking = true;
    this.isGone = this.hasPassed = this.hasFrightened = false;
    this.follow(this.way);
    this.entity.setPause(false);
    matchTimer.frameLoop(1, this, this.watch);
  }

  /** Leads it past the player's hide point, from the next room if it is far away. */
  comeBy(): void {
    const { entity, door } = this;
    const { x, y, z } = this.match.roleEntity.transform.position;
    door.set(x, y, z - PASSING_DISTANCE);
    this.walk();
    this.isGone = this.hasPassed = false;
    const place = entity.transform.position;
    if (place.distanceTo(door) > SAFE_DISTANCE || !isSameFloor(place.y, y)) entity.transform.position = this.nextRoom();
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

  /** The point of its patrol with the best distance to the hide point. */
  private nextRoom(): Vector3 {
    const places = this.way.PathPoint.map(({ position }) => new Vector3(...position));
    const cost = (place: Vector3) =>
      Math.abs(place.distanceTo(this.door) - APPROACH_DISTANCE) + Math.abs(place.y - this.door.y) * 10;
    return places.sort((a, b) => cost(a) - cost(b))[0];
  }

  private follow(way: PatrolRow): void {
    const { mind } = this.entity;
    mind.reset();
    mind.database.setData("PatrolPathCfg", way);
    mind.database.setData("MonsterStandBy", false);
  }

  /** Leaves the hide point after the scare. */
  private leaveDoor(): void {
    const {
      entity: { isPause, mind, transform },
      door,
    } = this;
    const isLooking =
      this.match.roleEntity.stateSystem.isHide && (!this.hasFrightened || mind.database.getDataByName("ScareTarget"));
    if (isPause || isLooking || transform.position.distanceTo(door) > DOOR_DISTANCE) return;
    matchTimer.clear(this, this.leaveDoor);
    const way = this.wayOff();
    if (!way) return this.follow({ ...this.way, PathPoint: this.restOfWay() });
    this.goTo(way[0]);
    this.entity.Speedrate = this.pace * LEAVING_SPEED;
    matchTimer.frameLoop(1, this, this.walkOff, [way]);
  }

  /**
   * The way straight away from the hide point, and on to a point of the patrol without passing it again. Undefined if
   * there is none.
   */
  private wayOff(): Vector3[] | undefined {
    const { door } = this;
    const away = door.clone().setZ(door.z - LEAVING_DISTANCE);
    if (!NavMgr.instance.isFree(away)) return undefined;
    const ways = this.way.PathPoint.map(({ position }) => NavMgr.instance.cornersTo(away, new Vector3(...position)));
    const next = ways.find(
      (corners) => corners.length && corners.every((corner) => corner.distanceTo(door) > LEAVING_DISTANCE),
    );
    return next && [away, ...next];
  }

  private walkOff(way: Vector3[]): void {
    if (this.entity.transform.position.distanceTo(way[0]) > DOOR_DISTANCE) return;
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

  /** The rest of the patrol from the nearest point on. */
  private restOfWay(): PatrolRow["PathPoint"] {
    const points = this.way.PathPoint;
    const distances = points.map(({ position }) => this.door.distanceTo(new Vector3(...position)));
    const rest = points.slice(distances.indexOf(Math.min(...distances)));
    return rest.map(({ position }, i) => ({ position, nextPoint: i + 1 < rest.length ? [i + 1] : [] }));
  }

  /** Moves it to the end of its patrol, so that the player doesn't meet it again. */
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
    const isNear = distance <= DANGER_DISTANCE;
    this.hasPassed ||= isNear && isHide;
    if (!this.isGone && isHide && this.hasPassed && distance > SAFE_DISTANCE) this.goFar();
    this.isGone ||= left < GONE_DISTANCE;
    if (left < END_DISTANCE) mind.database.setData("MonsterStandBy", true);
    this.match.gameViewMgr.showRedScreenEffect(isNear && !isHide);
    if (this.hasFrightened || !isHide || distance > NOTICE_DISTANCE) return;
    this.hasFrightened = true;
    mind.database.setData("ScareTarget", player);
  }
}
