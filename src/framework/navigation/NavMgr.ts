import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { loader } from "../../engine/device/loader.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";
import { keepOut } from "./keepOut.ts";
import type { NavDataBuilder } from "./NavDataBuilder.ts";
import { type NavMeshFile, isBitSet, parseNavMesh } from "./parseNavMesh.ts";
import { Pathfinding } from "./Pathfinding.ts";
import { PathFollower } from "./PathFollower.ts";
import { PathRequest } from "./PathRequest.ts";
import { standsIn } from "./standsIn.ts";
import { walkRound } from "./walkRound.ts";

const FAILED = "#ff0000";
/** Metres that lines lie above the floor. */
const LIFT = 0.4;
/** Metres beside the floor, and above or below it, that count as none. */
const NONE = 0.02;
const UNEVEN = 0.1;

/** Finds paths over the present map: at once, or one a tick for all who wait. */
export class NavMgr {
  static readonly instance = new NavMgr();
  patrol: Pathfinding | undefined;
  curZoneKey = "none";
  /** What each zone was made of. */
  private readonly files = new Map<string, NavMeshFile>();
  private obstacles: readonly Vector3[] = [];
  private _order: PathRequest[] = [];
  private readonly _frameInterval = 1;

  /** @agreed */
  get pathfinderReady(): boolean {
    return this.patrol !== undefined;
  }

  loadNavMesh(key: string, address: string, _flag = true): void {
    this.onNavLoaded(key, address);
  }

  /** The file must have been loaded. Another mesh under the same key replaces the old one. */
  onNavLoaded(key: string, address: string, _flag = true): void {
    const file = loader.get<NavMeshFile>(address);
    if (!file) return;
    this.patrol ??= new Pathfinding();
    if (this.files.get(key) === file && this.patrol.zones.has(key)) return;
    this.files.set(key, file);
    this.patrol.setZoneData(key, Pathfinding.createZone(this.parseNavMesh(file)));
  }

  parseNavMesh(file: NavMeshFile): NavDataBuilder {
    return parseNavMesh(file);
  }

  isBitSet(value: number, bit: number): boolean {
    return isBitSet(value, bit);
  }

  /** Called whenever the map changes. */
  setCurZone(key: string): void {
    this.curZoneKey = key;
    this.obstacles = [];
  }

  /** Places of things that stand on the present map's floor, such as machines: ways lead round them and end beside them. */
  setObstacles(places: readonly Vector3[]): void {
    this.obstacles = places.map((place) => place.clone());
  }

  /** Whether somebody can stand there: on the floor, and in none of those things. */
  isFree(place: Vector3): boolean {
    const floor = this.step(place, place);
    return floor !== undefined && Math.hypot(floor.x - place.x, floor.z - place.z) < NONE && Math.abs(floor.y - place.y) < UNEVEN && !this.obstacles.some((middle) => standsIn(place, middle));
  }

  /** The corners of the floor on the way to a place, and the place; none when no way leads there. It heeds no obstacles. */
  cornersTo(start: Vector3, target: Vector3, group = this.groupOf(target), avoided?: readonly Vector3[]): Vector3[] {
    return this.patrol?.findPath(start, target, this.curZoneKey, group, avoided) ?? [];
  }

  /** `avoided`: whom the way should rather not pass. */
  findPath(start: Vector3, target: Vector3, walker = PathFollower.create(), avoided?: readonly Vector3[]): PathFollower {
    const group = this.groupOf(target);
    const corners = this.cornersTo(start, target, group, avoided);
    walker.success = corners.length > 0;
    if (!walker.success) this.drawFailure(start, target);
    walker.originVec.copy(start);
    walker.targetVec.copy(target);
    const way = this.obstacles.reduce<readonly Vector3[]>(walkRound, [start, ...corners]);
    const points = way.map((point) => Vector3Ex.create().copy(point));
    // Some goals hang above the floor.
    if (walker.success) points.at(-1)!.y = this.patrol!.floorHeight(points.at(-1)!, this.curZoneKey, group!);
    walker.setPathPoints(points);
    return walker;
  }

  /** Where somebody gets to who steps from one place towards another near by: never off the floor, nor through walls and what stands there. */
  step(from: Vector3, to: Vector3): Vector3 | undefined {
    const { patrol, curZoneKey } = this;
    const group = this.groupOf(from);
    const node = group === null ? null : patrol!.getClosestNode(from, curZoneKey, group, true);
    if (!node) return undefined;
    const end = new Vector3();
    const free = this.obstacles.reduce((aim, middle) => keepOut(from, aim, middle), to);
    patrol!.clampStep(from, free, node, curZoneKey, group!, end);
    return end;
  }

  /** Like the other two it is answered in a later tick; never, when the match ends before. */
  findStaticPathASync(start: Vector3, target: Vector3): Promise<PathFollower> {
    return this.ask((request) => {
      request.type = "Static";
      request.originVec.copy(start);
      request.targetVec.copy(target);
    });
  }

  /** From one sprite to the other, wherever they stand by then; never answered once one of them is destroyed. */
  findDynamicPathASync(walker: Node3D, target: Node3D, avoided?: readonly Vector3[]): Promise<PathFollower> {
    return this.ask((request) => {
      request.avoided = avoided;
      request.type = "Dynamic";
      request.sp1 = walker;
      request.targetSp = target;
    });
  }

  /** From where the sprite stands by then; never answered once it is destroyed. */
  findDynamicStartPathASync(walker: Node3D, target: Vector3, avoided?: readonly Vector3[]): Promise<PathFollower> {
    return this.ask((request) => {
      request.avoided = avoided;
      request.type = "DynamicStart";
      request.sp1 = walker;
      request.targetVec.copy(target);
    });
  }

  startCheck(): void {
    matchTimer.frameLoop(this._frameInterval, this, this.checkPathOrder);
  }

  /** Who still waits is never answered. */
  stopCheck(): void {
    matchTimer.clear(this, this.checkPathOrder);
    for (const request of this._order) request.recover();
    this._order = [];
  }

  private ask(fill: (request: PathRequest) => void): Promise<PathFollower> {
    return new Promise((resolve) => {
      const request = PathRequest.create();
      fill(request);
      request.onDone = resolve;
      this._order.push(request);
    });
  }

  private checkPathOrder(): void {
    const request = this._order.shift();
    if (!request) return;
    const path = this.answer(request);
    if (path) request.onDone(path);
    request.recover();
  }

  private answer({ type, originVec, targetVec, sp1, targetSp, avoided }: PathRequest): PathFollower | undefined {
    if (type === "Static") return this.findPath(originVec, targetVec);
    if (!sp1 || sp1.destroyed) return undefined;
    const start = sp1.transform.position;
    if (type === "DynamicStart") return this.findPath(start, targetVec, undefined, avoided);
    return targetSp && !targetSp.destroyed ? this.findPath(start, this.goalAt(start, targetSp), undefined, avoided) : undefined;
  }

  /** Where to go to reach somebody: who comes from behind gets ahead of them, unless they look at a wall. */
  private goalAt(walker: Vector3, { transform }: Node3D): Vector3 {
    const place = transform.position;
    const ahead = place.clone().sub(transform.forward);
    return walker.distanceToSquared(ahead) < walker.distanceToSquared(place) ? place : this.step(place, ahead) ?? place;
  }

  private groupOf(place: Vector3): number | null {
    return this.patrol?.getGroup(this.curZoneKey, place) ?? null;
  }

  private drawFailure(start: Vector3, target: Vector3): void {
    if (!AppConfig.debug_failNavLine) return;
    const way = target.clone().sub(start);
    const from = new Vector3(start.x, start.y + LIFT, start.z);
    GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [from, way.clone().normalize(), FAILED, way.length()]);
  }
}
