import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { loader } from "../../engine/device/loader.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { NavDataBuilder } from "./NavDataBuilder.ts";
import { Obstacle } from "./Obstacle.ts";
import { type NavMeshFile, isBitSet, parseNavMesh } from "./parseNavMesh.ts";
import { Pathfinding } from "./Pathfinding.ts";
import { PathFollower } from "./PathFollower.ts";
import { PathRequest } from "./PathRequest.ts";

const FAILURE_COLOUR = "#ff0000";
/** Height of debug lines above the floor, in metres. */
const LINE_HEIGHT = 0.4;
/** How far a free place may lie beside the floor, and above or below it. In metres. */
const FLOOR_TOLERANCE = { distance: 0.02, height: 0.1 };

/** Finds paths over the present map: at once, or one request per tick. */
export class NavMgr {
  static readonly instance = new NavMgr();
  patrol: Pathfinding | undefined;
  curZoneKey = "none";
  /** The file of each zone. */
  private readonly files = new Map<string, NavMeshFile>();
  private obstacles: readonly Obstacle[] = [];
  private _order: PathRequest[] = [];
  private readonly _frameInterval = 1;

  /** @agreed */
  get pathfinderReady(): boolean {
    return this.patrol !== undefined;
  }

  loadNavMesh(key: string, address: string, _flag = true): void {
    this.onNavLoaded(key, address);
  }

  /** The file must be loaded. A new mesh replaces the old one with the same key. */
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

  /** Selects the zone of the present map. */
  setCurZone(key: string): void {
    this.curZoneKey = key;
    this.obstacles = [];
  }

  /** Sets the places of machines and the like on the present map. Paths lead round them. */
  setObstacles(places: readonly Vector3[]): void {
    this.obstacles = places.map((place) => new Obstacle(place));
  }

  /** Whether a character can stand at a place: on the floor, and outside of obstacles. */
  isFree(place: Vector3): boolean {
    const floor = this.step(place, place);
    if (!floor || this.obstacles.some((obstacle) => obstacle.contains(place))) return false;
    const distance = Math.hypot(floor.x - place.x, floor.z - place.z);
    return distance < FLOOR_TOLERANCE.distance && Math.abs(floor.y - place.y) < FLOOR_TOLERANCE.height;
  }

  /** The corners of a path and its target; empty without a path. Ignores obstacles. */
  cornersTo(start: Vector3, target: Vector3, group = this.groupOf(target), avoided?: readonly Vector3[]): Vector3[] {
    return this.patrol?.findPath(start, target, this.curZoneKey, group, avoided) ?? [];
  }

  /** `avoided`: places that the path goes round if possible. */
  findPath(
    start: Vector3,
    target: Vector3,
    walker = PathFollower.create(),
    avoided?: readonly Vector3[],
  ): PathFollower {
    const group = this.groupOf(target);
    const corners = this.cornersTo(start, target, group, avoided);
    walker.success = corners.length > 0;
    if (!walker.success) this.drawFailure(start, target);
    walker.originVec.copy(start);
    walker.targetVec.copy(target);
    const path = this.obstacles.reduce<readonly Vector3[]>(
      (way, obstacle) => obstacle.bypass(way),
      [start, ...corners],
    );
    const points = path.map((point) => Vector3Ex.create().copy(point));
    // Some targets hang above the floor.
    if (walker.success) points.at(-1)!.y = this.patrol!.floorHeight(points.at(-1)!, this.curZoneKey, group!);
    walker.setPathPoints(points);
    return walker;
  }

  /** The end of a short step, which stays on the floor and outside of obstacles. Undefined away from the floor. */
  step(from: Vector3, to: Vector3): Vector3 | undefined {
    const { patrol, curZoneKey } = this;
    const group = this.groupOf(from);
    const node = group === null ? null : patrol!.getClosestNode(from, curZoneKey, group, true);
    if (!node) return undefined;
    const end = new Vector3();
    const free = this.obstacles.reduce((aim, obstacle) => obstacle.slideStep(from, aim), to);
    patrol!.clampStep(from, free, node, curZoneKey, group!, end);
    return end;
  }

  /** Resolves in a later tick, like the next two; never, when the match ends before. */
  findStaticPathASync(start: Vector3, target: Vector3): Promise<PathFollower> {
    return this.ask((request) => {
      request.type = "Static";
      request.originVec.copy(start);
      request.targetVec.copy(target);
    });
  }

  /** Searches from node to node, where they are in that tick. Never resolves when one of them is destroyed. */
  findDynamicPathASync(walker: Node3D, target: Node3D, avoided?: readonly Vector3[]): Promise<PathFollower> {
    return this.ask((request) => {
      request.avoided = avoided;
      request.type = "Dynamic";
      request.sp1 = walker;
      request.targetSp = target;
    });
  }

  /** Searches from where the node is in that tick. Never resolves when it is destroyed. */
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

  /** Drops all waiting requests. */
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
    return targetSp && !targetSp.destroyed
      ? this.findPath(start, this.goalAt(start, targetSp), undefined, avoided)
      : undefined;
  }

  /** The target's place. A walker behind the target gets a place one metre ahead of it, if there is floor. */
  private goalAt(walker: Vector3, { transform }: Node3D): Vector3 {
    const place = transform.position;
    const ahead = place.clone().sub(transform.forward);
    return walker.distanceToSquared(ahead) < walker.distanceToSquared(place)
      ? place
      : (this.step(place, ahead) ?? place);
  }

  private groupOf(place: Vector3): number | null {
    return this.patrol?.getGroup(this.curZoneKey, place) ?? null;
  }

  private drawFailure(start: Vector3, target: Vector3): void {
    if (!AppConfig.debug_failNavLine) return;
    const offset = target.clone().sub(start);
    const from = new Vector3(start.x, start.y + LINE_HEIGHT, start.z);
    GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [
      from,
      offset.clone().normalize(),
      FAILURE_COLOUR,
      offset.length(),
    ]);
  }
}
