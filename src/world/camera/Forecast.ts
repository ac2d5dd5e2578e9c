import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Metres in a tick; more is no walk. */
const STRIDE = 0.5;
/** Share by which the speed follows that of the last tick. */
const SHARE = 0.25;
/** Metres between a wall and the middle of who walks along it. */
const BODY = 0.45;

const way = new Vector3();
const from = new Vector3();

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

  /** Sets `out` to its place in so many ticks, if it goes on and slides along walls. `height`: metres above the feet that walls stop. */
  in(ticks: number, height: number, out: Vector3): Vector3 {
    out.copy(this.last);
    const length = this.speed.length() * ticks;
    if (length < 0.05) return out;
    way.copy(this.speed).multiplyScalar(ticks);
    from.copy(out).setY(out.y + height);
    const { succeeded, point, normal } = wallHit(from, way, length + BODY);
    if (!succeeded) return out.add(way);
    const free = Math.max(0, point.distanceTo(from) - BODY) / length;
    out.addScaledVector(way, free);
    way.multiplyScalar(1 - free);
    way.addScaledVector(normal, -way.dot(normal));
    return out.add(way);
  }
}
