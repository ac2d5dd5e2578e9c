import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { pool } from "../../engine/base/pool.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";

const DEBUG_COLOUR = "#40c8ff";
/** Height of debug lines above the floor, in metres. */
const LINE_HEIGHT = 0.4;
/** Length of the line that marks an added point, in metres. */
const MARK_LENGTH = 0.6;

function drawLine(from: Vector3, direction: Vector3, length: number): void {
  GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [from, direction, DEBUG_COLOUR, length]);
}

/** A path that a character walks point by point. Its owner calls `recover` at the end. */
export class PathFollower {
  /** The first is the last point passed, the second the present target. */
  pathPoints: Vector3Ex[] = [];
  /** Direction of each segment, of length 1. */
  readonly directions: Vector3Ex[] = [];
  /** Length of each segment in metres. */
  readonly disArr: number[] = [];
  /** Length of the whole path in metres, with the part that was walked. */
  distance = 0;
  /** Undefined at the end of the path. */
  curPathTargetPoint: Vector3Ex | undefined;
  /** The segment after the present one. */
  nextPathDirection: Vector3Ex | undefined;
  nextPathLength: number | undefined;
  /** False when no path was found. `pathPoints` then holds only the start. */
  success = false;
  /** Start and target of the search. */
  readonly originVec = new Vector3Ex();
  readonly targetVec = new Vector3Ex();

  static create(): PathFollower {
    return pool.take("PathFollower", () => new PathFollower());
  }

  /** Number of points left. */
  get pathPointNum(): number {
    return this.pathPoints.length;
  }

  /** Replaces all points. They belong to the path from now on. */
  setPathPoints(points: Vector3Ex[]): void {
    this.empty();
    this.pathPoints = points;
    this.distance = 0;
    for (let i = 1; i < points.length; i++) this.addSegment(points[i - 1], points[i]);
    this.refreshCurrent();
  }

  /** Adds a copy of a point to the end. */
  addPathPoint(point: Vector3): void {
    drawLine(point, Vector3Ex.DOWN, MARK_LENGTH);
    const last = this.pathPoints.at(-1);
    const next = Vector3Ex.create().copy(point);
    this.pathPoints.push(next);
    if (last) this.addSegment(last, next);
    this.refreshCurrent();
  }

  /** Goes on to the next point. */
  changeToNext(draw = false): void {
    this.pathPoints.shift()?.recover();
    this.directions.shift()?.recover();
    this.disArr.shift();
    if (draw && AppConfig.debug_aiNavPathLine && this.directions.length) {
      const { x, y, z } = this.pathPoints[0];
      drawLine(new Vector3(x, y + LINE_HEIGHT, z), this.directions[0], this.disArr[0]);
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

  /** Returns the path and its points to their pools. Don't use them afterwards. */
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

  private addSegment(from: Vector3Ex, to: Vector3Ex): void {
    const direction = Vector3Ex.create().copy(to).sub(from);
    const length = direction.length();
    direction.normalize();
    this.directions.push(direction);
    this.disArr.push(length);
    this.distance += length;
  }
}
