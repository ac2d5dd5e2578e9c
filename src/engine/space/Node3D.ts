import { Object3D } from "three";
import { reportError } from "../base/reportError.ts";
import { Collider3D } from "./Collider3D.ts";
import type { Component3D } from "./Component3D.ts";
import { movedNodes } from "./movedNodes.ts";
import type { Scene3D } from "./Scene3D.ts";
import { Transform } from "./Transform.ts";

type Kind<T extends Component3D> = new () => T;
// A component may need arguments when it is made; finding one never does.
// oxlint-disable-next-line no-explicit-any
type AnyKind<T extends Component3D> = abstract new (...args: any[]) => T;

let lastId = 0;
const nothing = (): void => {};

/** A place in a 3D scene, with all that stands below it. */
export class Node3D {
  readonly id = ++lastId;
  /** The library's node: for the platform layer only. */
  readonly object: Object3D;

  private isActive = true;
  private place: Transform | undefined;
  private above: Node3D | undefined;
  private readonly below: Node3D[] = [];
  private readonly components: Component3D[] = [];
  private shownIn: Scene3D | undefined;
  /** A collider stands here or below. */
  private collides = false;

  constructor(
    public name = "",
    object = new Object3D(),
  ) {
    this.object = object;
    // Else the library works out Euler angles that nobody reads, for every bone in every tick.
    // oxlint-disable-next-line house/known-properties
    Object.assign(object.quaternion, { _onChangeCallback: nothing });
    this.place = new Transform(object, () => this.moved());
  }

  /** Undefined once the node is destroyed. */
  get transform(): Transform {
    return this.place as Transform;
  }

  get destroyed(): boolean {
    return !this.place;
  }

  get parent(): Node3D | undefined {
    return this.above;
  }

  get children(): readonly Node3D[] {
    return this.below;
  }

  /** The scene that it stands in while it and all above it are active. */
  get scene(): Scene3D | undefined {
    return this.shownIn;
  }

  get active(): boolean {
    return this.isActive;
  }

  /** Turning a node on starts its animation and particles again, and those below it. */
  set active(value: boolean) {
    if (this.isActive === value || this.destroyed) return;
    this.isActive = value;
    this.refreshScene();
  }

  addChild<T extends Node3D>(child: T): T {
    return this.addChildAt(child, Infinity);
  }

  /** Takes the child from its old parent. A destroyed one isn't added. */
  addChildAt<T extends Node3D>(child: T, index: number): T {
    if (child.destroyed || this.destroyed) return child;
    if (child.contains(this)) throw new Error(`${child.name} can't stand below itself`);
    child.leaveParent();
    this.below.splice(index, 0, child);
    this.object.add(child.object);
    movedNodes.add(child.object);
    child.above = this;
    if (child.collides) this.markColliders();
    child.refreshScene();
    return child;
  }

  getChildAt(index: number): Node3D | undefined {
    return this.below[index];
  }

  removeChild(child: Node3D): void {
    if (child.above !== this) return;
    child.leaveParent();
    child.refreshScene();
  }

  removeSelf(): void {
    this.above?.removeChild(this);
  }

  /** With everything below it. What was loaded from files stays. */
  destroy(): void {
    if (this.destroyed) return;
    this.removeSelf();
    this.isActive = false;
    this.refreshScene();
    for (const child of this.below.slice()) child.destroy();
    for (const component of this.components.splice(0)) component.onDestroy();
    this.place = undefined;
  }

  /** Itself or somewhere below. */
  contains(node: Node3D): boolean {
    for (let at: Node3D | undefined = node; at; at = at.above) if (at === this) return true;
    return false;
  }

  /** Looks among the children first, then below each of them in order; never at the node itself. */
  findByName(name: string): Node3D | undefined {
    for (const child of this.below) if (child.name === name) return child;
    for (const child of this.below) {
      const found = child.findByName(name);
      if (found) return found;
    }
    return undefined;
  }

  /** The node's own component of this kind, or of one that extends it. */
  getComponent<T extends Component3D>(kind: AnyKind<T>): T | undefined {
    return this.components.find((component): component is T => component instanceof kind);
  }

  addComponent<T extends Component3D>(kind: Kind<T>): T {
    return this.attach(new kind());
  }

  removeComponent<T extends Component3D>(kind: AnyKind<T>): void {
    const component = this.getComponent(kind);
    if (!component) return;
    this.components.splice(this.components.indexOf(component), 1);
    if (this.shownIn) component.onDisable();
    component.onDestroy();
  }

  /** Adds a component that was made elsewhere. */
  attach<T extends Component3D>(component: T): T {
    component.node = this;
    this.components.push(component);
    if (component instanceof Collider3D) this.markColliders();
    component.onAwake();
    if (this.shownIn) component.onEnable();
    return component;
  }

  /** A scene answers with itself. */
  protected sceneHere(): Scene3D | undefined {
    return this.above?.shownIn;
  }

  /** Called when `scene` has changed. */
  protected sceneChanged(_before: Scene3D | undefined): void {}

  /** Tells the components when the node comes into a scene, goes, or is turned on or off. */
  protected refreshScene(): void {
    const scene = this.isActive ? this.sceneHere() : undefined;
    if (scene === this.shownIn) return;
    const before = this.shownIn;
    if (before) this.tell((component) => component.onDisable());
    this.shownIn = scene;
    this.sceneChanged(before);
    if (scene) this.tell((component) => component.onEnable());
    for (const child of this.below.slice()) child.refreshScene();
  }

  private tell(what: (component: Component3D) => void): void {
    for (const component of this.components.slice()) {
      try {
        what(component);
      } catch (error) {
        reportError(component, error);
      }
    }
  }

  private leaveParent(): void {
    const { above } = this;
    if (!above) return;
    above.below.splice(above.below.indexOf(this), 1);
    above.object.remove(this.object);
    this.above = undefined;
  }

  private markColliders(): void {
    if (this.collides) return;
    this.collides = true;
    this.above?.markColliders();
  }

  private moved(): void {
    movedNodes.add(this.object);
    if (!this.collides || !this.shownIn) return;
    for (const component of this.components) if (component instanceof Collider3D) component.moved();
    for (const child of this.below) child.moved();
  }
}
