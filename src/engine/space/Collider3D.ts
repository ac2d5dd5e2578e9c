import type { ColliderShape } from "./ColliderShape.ts";
import { Component3D } from "./Component3D.ts";
import type { PhysicsWorld } from "./PhysicsWorld.ts";

/** A shape that rays hit while its node is enabled. */
export class Collider3D extends Component3D {
  private body: ColliderShape | undefined;
  private ownGroup = ~0;
  private ownMask = ~0;
  private apart = false;
  private world: PhysicsWorld | undefined;

  get shape(): ColliderShape | undefined {
    return this.body;
  }

  set shape(value: ColliderShape | undefined) {
    this.change(() => (this.body = value));
  }

  /** Bits of the groups that it belongs to. */
  get group(): number {
    return this.ownGroup;
  }

  set group(value: number) {
    if (value !== this.ownGroup) this.change(() => (this.ownGroup = value));
  }

  /** Bits of the groups whose rays hit it. */
  get mask(): number {
    return this.ownMask;
  }

  set mask(value: number) {
    if (value !== this.ownMask) this.change(() => (this.ownMask = value));
  }

  /**
   * Whether it has its own search tree, for colliders that move or vanish: others share one that is slow to rebuild.
   */
  get isApart(): boolean {
    return this.apart;
  }

  set isApart(value: boolean) {
    if (value !== this.apart) this.change(() => (this.apart = value));
  }

  /** Called after the transform of its node or of a parent changed. */
  moved(): void {
    this.world?.move(this);
  }

  override onEnable(): void {
    this.world = this.node.scene?.physics;
    this.world?.add(this);
  }

  override onDisable(): void {
    this.world?.remove(this);
    this.world = undefined;
  }

  private change(set: () => void): void {
    this.world?.remove(this);
    set();
    this.world?.add(this);
  }
}
