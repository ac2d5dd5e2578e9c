import type { PhysicsWorld } from "../../engine/space/PhysicsWorld.ts";
import { RayHit } from "../../engine/space/RayHit.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { RayOrigin } from "../records/RayOrigin.ts";
import { CollisionGroups } from "./CollisionGroups.ts";

const INFINITE_LENGTH = 2_147_483_647;

/** Raycasts on the present map: at once, or queued with a few per tick. */
export class RayCastQueue {
  static readonly instance = new RayCastQueue();
  static readonly maxRaysPerFrame = 5;

  /** The colliders of the present map. Undefined: rays hit nothing. */
  physicsSimulation: PhysicsWorld | undefined;
  /** The next ray. Set both before a cast. `direction`: of any length. */
  readonly ray = { origin: new Vector3(), direction: new Vector3() };
  /** Result of the last immediate cast. The next one overwrites it. */
  readonly hitResult = new RayHit();
  private readonly _orders: RayOrigin[] = [];

  /** Selects the present map. */
  setPhysicsSimulation(world: PhysicsWorld | undefined): void {
    this.physicsSimulation = world;
  }

  /** Casts `ray` at once. */
  rayCastSync(
    group: number = CollisionGroups.Default,
    mask: number = CollisionGroups.Default,
    length = INFINITE_LENGTH,
  ): RayHit {
    const { ray, hitResult, physicsSimulation } = this;
    hitResult.succeeded = false;
    physicsSimulation?.rayCast(ray.origin, ray.direction, length, group, mask, hitResult);
    return hitResult;
  }

  rayCastFromTo(
    from: Vector3,
    to: Vector3,
    group: number = CollisionGroups.Default,
    mask: number = CollisionGroups.Default,
  ): RayHit {
    this.hitResult.succeeded = false;
    this.physicsSimulation?.rayCastFromTo(from, to, group, mask, this.hitResult);
    return this.hitResult;
  }

  /** Quick test before several casts: true when horizontal rays from a place hit nothing up to `metres` away. */
  isClear(
    place: Vector3,
    metres: number,
    group: number = CollisionGroups.Default,
    mask: number = CollisionGroups.Default,
  ): boolean {
    return this.physicsSimulation?.isClear(place, metres, group, mask) ?? true;
  }

  /** Queues a copy of `ray` for a later tick. */
  rayCastAsync(
    group: number = CollisionGroups.Default,
    mask: number = CollisionGroups.Default,
    length = INFINITE_LENGTH,
  ): Promise<RayHit> {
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

  /** Starts to process the queue. */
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
