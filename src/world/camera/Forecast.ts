import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "./wallHit.ts";

const { CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/** Metres in a tick; more is no walk. */
const STRIDE = 0.5;
/** Share by which the speed follows that of the last tick. */
const SHARE = 0.25;
/** Metres between a wall and the middle of who walks along it. */
const BODY = 0.45;
/** Metres that aren't worth a look. */
const LITTLE = 0.05;

const way = new Vector3();

/** Where a runner will be soon. */
export class Forecast {
  /** Metres a tick. */
  readonly speed = new Vector3();
  private readonly last = new Vector3(Infinity);

  /** Called in each tick. Answers false when it has been put elsewhere. */
  watch(feet: Vector3): boolean {
    way.copy(feet).sub(this.last);
    this.last.copy(feet);
    const walks = way.length() < STRIDE;
    if (walks) this.speed.lerp(way, SHARE);
    else this.speed.set(0, 0, 0);
    return walks;
  }

  /** Sets `out` to where its neck will be in so many ticks, if it goes on, and slides along walls and furniture. */
  in(ticks: number, neck: Vector3, out: Vector3): Vector3 {
    way.copy(this.speed).multiplyScalar(ticks);
    const wall = this.go(neck, out);
    // Along the wall, as far as a corner.
    if (wall && way.addScaledVector(wall, -way.dot(wall)).length() > LITTLE) this.go(out.clone(), out);
    return out;
  }

  /** Sets `out` to where `way` leads from a place, up to the next wall. What is left of it stays in `way`. Answers the wall's normal. */
  private go(from: Vector3, out: Vector3): Vector3 | undefined {
    const length = way.length();
    if (length < LITTLE) return void out.copy(from);
    const { succeeded, point, normal } = wallHit(from, way, length + BODY, CameraWall1 | CameraStop | Obstacle);
    const free = succeeded ? Math.min(1, Math.max(0, point.distanceTo(from) - BODY) / length) : 1;
    out.copy(from).addScaledVector(way, free);
    way.multiplyScalar(1 - free);
    return succeeded ? normal : undefined;
  }
}
