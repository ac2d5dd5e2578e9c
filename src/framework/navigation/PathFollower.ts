import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { pool } from "../../engine/base/pool.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";

const COLOUR = "#40c8ff";
/** Metres: lines lie above the floor, and mark a point that was added. */
const LIFT = 0.4;
const MARK = 0.6;

function drawLine(from: Vector3, direction: Vector3, length: number): void {
  GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [from, direction, COLOUR, length]);
}

/** A way to be walked, point by point. It belongs to who asked for it, who gives it back with `recover`. */
export class PathFollower {
  /** The first is the point passed last, the second the one being walked to. */
  pathPoints: Vector3Ex[] = [];
  /** For each stretch its way, of length 1, and its metres. */
  readonly directions: Vector3Ex[] = [];
  readonly disArr: number[] = [];
  /** Of the whole way, also when part of it has been walked. */
  distance = 0;
  /** Absent when nothing is left to walk. */
  curPathTargetPoint: Vector3Ex | undefined;
  /** The stretch after the present one: who turns early needs it. */
  nextPathDirection: Vector3Ex | undefined;
  nextPathLength: number | undefined;
  /** False when there is no way. It then holds the start alone. */
  success = false;
  /** What was asked for. */
  readonly originVec = new Vector3Ex();
  readonly targetVec = new Vector3Ex();

  static create(): PathFollower {
    return pool.take("PathFollower", () => new PathFollower());
  }

  /** How many points are left. */
  get pathPointNum(): number {
    return this.pathPoints.length;
  }

  /** Takes the points over, in place of those it had. */
  setPathPoints(points: Vector3Ex[]): void {
    this.empty();
    this.pathPoints = points;
    this.distance = 0;
    for (let i = 1; i < points.length; i++) this.addStretch(points[i - 1], points[i]);
    this.refreshCurrent();
  }

  /** Lengthens the way by a copy of the point. */
  addPathPoint(point: Vector3): void {
    drawLine(point, Vector3Ex.DOWN, MARK);
    const last = this.pathPoints.at(-1);
    const next = Vector3Ex.create().copy(point);
    this.pathPoints.push(next);
    if (last) this.addStretch(last, next);
    this.refreshCurrent();
  }

  /** The present target has been reached. */
  changeToNext(draw = false): void {
    this.pathPoints.shift()?.recover();
    this.directions.shift()?.recover();
    this.disArr.shift();
    if (draw && AppConfig.debug_aiNavPathLine && this.directions.length) {
      const { x, y, z } = this.pathPoints[0];
      drawLine(new Vector3(x, y + LIFT, z), this.directions[0], this.disArr[0]);
    }
    this.refreshCurrent();
  }

  /** @agreed */
  hasNextPoint(): boolean {
    return this.pathPointNum > 1;
  }

  refreshCurrent(): void {
    this.curPathTargetPoint = this.pathPoints[1];
    this.nextPathDirection = this.directions[1];
    this.nextPathLength = this.disArr[1];
  }

  /** Nobody may use it, or its points, afterwards. */
  recover(): void {
    this.empty();
    this.refreshCurrent();
    pool.give("PathFollower", this);
  }

  private empty(): void {
    for (const vector of [...this.pathPoints, ...this.directions]) vector.recover();
    this.pathPoints = [];
    this.directions.length = this.disArr.length = 0;
  }

  private addStretch(from: Vector3Ex, to: Vector3Ex): void {
    const direction = Vector3Ex.create().copy(to).sub(from);
    const length = direction.length();
    direction.normalize();
    this.directions.push(direction);
    this.disArr.push(length);
    this.distance += length;
  }
}
