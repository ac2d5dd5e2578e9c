import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "./wallHit.ts";

const { CameraPost, CameraWall1, Obstacle } = CollisionGroups;

/** Metres in a tick; more is no walk. */
const STRIDE = 0.5;
/** Share by which the speed follows that of the last tick. */
const SHARE = 0.25;
/** Metres between a wall and the middle of who walks along it. */
const BODY = 0.45;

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
    out.copy(neck);
    const length = this.speed.length() * ticks;
    if (length < 0.05) return out;
    way.copy(this.speed).multiplyScalar(ticks);
    const { succeeded, point, normal } = wallHit(neck, way, length + BODY, CameraWall1 | CameraPost | Obstacle);
    if (!succeeded) return out.add(way);
    const free = Math.min(1, Math.max(0, point.distanceTo(neck) - BODY) / length);
    out.addScaledVector(way, free);
    way.multiplyScalar(1 - free);
    way.addScaledVector(normal, -way.dot(normal));
    return out.add(way);
  }
}
