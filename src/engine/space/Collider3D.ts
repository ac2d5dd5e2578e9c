import type { ColliderShape } from "./ColliderShape.ts";
import { Component3D } from "./Component3D.ts";
import type { PhysicsWorld } from "./PhysicsWorld.ts";

/** Something that rays hit, while its node is on. */
export class Collider3D extends Component3D {
  private body: ColliderShape | undefined;
  private ownGroup = ~0;
  private ownMask = ~0;
  private standsApart = false;
  private world: PhysicsWorld | undefined;

  get shape(): ColliderShape | undefined {
    return this.body;
  }

  set shape(value: ColliderShape | undefined) {
    this.change(() => (this.body = value));
  }

  /** The bits that it belongs to. */
  get group(): number {
    return this.ownGroup;
  }

  set group(value: number) {
    if (value !== this.ownGroup) this.change(() => (this.ownGroup = value));
  }

  /** The groups of rays that it stops. */
  get mask(): number {
    return this.ownMask;
  }

  set mask(value: number) {
    if (value !== this.ownMask) this.change(() => (this.ownMask = value));
  }

  /** Whether it is searched by itself. One that goes while the game runs would hold that up else, until all others with its bits are sorted anew. */
  get isApart(): boolean {
    return this.standsApart;
  }

  set isApart(value: boolean) {
    if (value !== this.standsApart) this.change(() => (this.standsApart = value));
  }

  /** Called when a transform of its node, or of one above, was changed. */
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
