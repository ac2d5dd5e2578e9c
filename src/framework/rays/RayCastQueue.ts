import type { PhysicsWorld } from "../../engine/space/PhysicsWorld.ts";
import { RayHit } from "../../engine/space/RayHit.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { RayOrigin } from "../records/RayOrigin.ts";
import { CollisionGroups } from "./CollisionGroups.ts";

/** Metres: no end. */
const ENDLESS = 2_147_483_647;

/** Casts rays into the present map: at once, or a few a tick for those who can wait. */
export class RayCastQueue {
  static readonly instance = new RayCastQueue();
  static readonly maxRaysPerFrame = 5;

  /** Without a map nothing is hit. */
  physicsSimulation: PhysicsWorld | undefined;
  /** Set both before a cast; `direction` may have any length. */
  readonly ray = { origin: new Vector3(), direction: new Vector3() };
  /** The answer of every cast at once: read it before the next one. */
  readonly hitResult = new RayHit();
  private readonly _orders: RayOrigin[] = [];

  /** Called whenever the map changes. */
  setPhysicsSimulation(world: PhysicsWorld | undefined): void {
    this.physicsSimulation = world;
  }

  /** Casts `ray` as one of `group` against colliders in `mask`. */
  rayCastSync(group: number = CollisionGroups.Default, mask: number = CollisionGroups.Default, length = ENDLESS): RayHit {
    const { ray, hitResult, physicsSimulation } = this;
    hitResult.succeeded = false;
    physicsSimulation?.rayCast(ray.origin, ray.direction, length, group, mask, hitResult);
    return hitResult;
  }

  rayCastFromTo(from: Vector3, to: Vector3, group: number = CollisionGroups.Default, mask: number = CollisionGroups.Default): RayHit {
    this.hitResult.succeeded = false;
    this.physicsSimulation?.rayCastFromTo(from, to, group, mask, this.hitResult);
    return this.hitResult;
  }

  /** Whether level rays from a place surely meet nothing within `metres` to each side: to be asked before several of them. */
  isClear(place: Vector3, metres: number, group: number = CollisionGroups.Default, mask: number = CollisionGroups.Default): boolean {
    return this.physicsSimulation?.isClear(place, metres, group, mask) ?? true;
  }

  /** Casts `ray` as it is now in a later tick. The answer is the caller's own. */
  rayCastAsync(group: number = CollisionGroups.Default, mask: number = CollisionGroups.Default, length = ENDLESS): Promise<RayHit> {
    return new Promise((resolve) => {
      const order = RayOrigin.create();
      order.origin.copy(this.ray.origin);
      order.direction.copy(this.ray.direction);
      order.collisionGroup = group;
      order.collisonMask = mask;
      order.distance = length;
      order.onDone = resolve;
      matchTimer.once(1, order, () => this._orders.push(order));
    });
  }

  /** Orders made before are cast now. */
  startCheckOrder(): void {
    matchTimer.frameLoop(1, this, this.checkRayOrders);
  }

  stopCheckOrder(): void {
    matchTimer.clear(this, this.checkRayOrders);
  }

  private checkRayOrders(): void {
    for (const order of this._orders.splice(0, RayCastQueue.maxRaysPerFrame)) {
      this.ray.origin.copy(order.origin);
      this.ray.direction.copy(order.direction);
      const hit = this.rayCastSync(order.collisionGroup, order.collisonMask, order.distance);
      order.onDone(new RayHit().copy(hit));
      order.recover();
    }
  }
}
