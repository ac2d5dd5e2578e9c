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

/** A node of a 3D scene, with its children. */
export class Node3D {
  readonly id = ++lastId;
  /** The library's node. Only for the engine. */
  readonly object: Object3D;

  private isActive = true;
  private ownTransform: Transform | undefined;
  private parentNode: Node3D | undefined;
  private readonly childNodes: Node3D[] = [];
  private readonly components: Component3D[] = [];
  private currentScene: Scene3D | undefined;
  /** Whether this node or one below it has a collider. */
  private hasColliders = false;

  constructor(
    public name = "",
    object = new Object3D(),
  ) {
    this.object = object;
    // Stops the library from updating Euler angles with each change of the quaternion.
    // oxlint-disable-next-line house/known-properties
    Object.assign(object.quaternion, { _onChangeCallback: nothing });
    this.ownTransform = new Transform(object, () => this.moved());
  }

  /** Undefined once the node is destroyed. */
  get transform(): Transform {
    return this.ownTransform as Transform;
  }

  get destroyed(): boolean {
    return !this.ownTransform;
  }

  get parent(): Node3D | undefined {
    return this.parentNode;
  }

  get children(): readonly Node3D[] {
    return this.childNodes;
  }

  /** The scene it belongs to while it and all its parents are active. */
  get scene(): Scene3D | undefined {
    return this.currentScene;
  }

  get active(): boolean {
    return this.isActive;
  }

  /** Activating a node restarts its animations and particles, and those of its children. */
  set active(value: boolean) {
    if (this.isActive === value || this.destroyed) return;
    this.isActive = value;
    this.refreshScene();
  }

  addChild<T extends Node3D>(child: T): T {
    return this.addChildAt(child, Infinity);
  }

  /** Moves the child here from its old parent. Ignores destroyed nodes. */
  addChildAt<T extends Node3D>(child: T, index: number): T {
    if (child.destroyed || this.destroyed) return child;
    if (child.contains(this)) throw new Error(`${child.name} can't be its own child`);
    child.leaveParent();
    this.childNodes.splice(index, 0, child);
    this.object.add(child.object);
    movedNodes.add(child.object);
    child.parentNode = this;
    if (child.hasColliders) this.markColliders();
    child.refreshScene();
    return child;
  }

  getChildAt(index: number): Node3D | undefined {
    return this.childNodes[index];
  }

  removeChild(child: Node3D): void {
    if (child.parentNode !== this) return;
    child.leaveParent();
    child.refreshScene();
  }

  removeSelf(): void {
    this.parentNode?.removeChild(this);
  }

  /** Destroys the node with all its children. Loaded files remain. */
  destroy(): void {
    if (this.destroyed) return;
    this.removeSelf();
    this.isActive = false;
    this.refreshScene();
    for (const child of this.childNodes.slice()) child.destroy();
    for (const component of this.components.splice(0)) component.onDestroy();
    this.ownTransform = undefined;
  }

  /** Whether a node is this one or below it. */
  contains(node: Node3D): boolean {
    for (let at: Node3D | undefined = node; at; at = at.parentNode) if (at === this) return true;
    return false;
  }

  /** Searches the children first, then each of their branches in order. Never returns the node itself. */
  findByName(name: string): Node3D | undefined {
    for (const child of this.childNodes) if (child.name === name) return child;
    for (const child of this.childNodes) {
      const found = child.findByName(name);
      if (found) return found;
    }
    return undefined;
  }

  /** The first component of this class or a subclass. */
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
    if (this.currentScene) component.onDisable();
    component.onDestroy();
  }

  /** Adds an existing component. */
  attach<T extends Component3D>(component: T): T {
    component.node = this;
    this.components.push(component);
    if (component instanceof Collider3D) this.markColliders();
    component.onAwake();
    if (this.currentScene) component.onEnable();
    return component;
  }

  /** The scene of the parent; a scene returns itself. */
  protected sceneHere(): Scene3D | undefined {
    return this.parentNode?.currentScene;
  }

  /** Called after `scene` has changed. */
  protected sceneChanged(_before: Scene3D | undefined): void {}

  /** Updates `scene` here and below, and notifies the components. */
  protected refreshScene(): void {
    const scene = this.isActive ? this.sceneHere() : undefined;
    if (scene === this.currentScene) return;
    const before = this.currentScene;
    if (before) this.notify((component) => component.onDisable());
    this.currentScene = scene;
    this.sceneChanged(before);
    if (scene) this.notify((component) => component.onEnable());
    for (const child of this.childNodes.slice()) child.refreshScene();
  }

  private notify(what: (component: Component3D) => void): void {
    for (const component of this.components.slice()) {
      try {
        what(component);
      } catch (error) {
        reportError(component, error);
      }
    }
  }

  private leaveParent(): void {
    const { parentNode } = this;
    if (!parentNode) return;
    parentNode.childNodes.splice(parentNode.childNodes.indexOf(this), 1);
    parentNode.object.remove(this.object);
    this.parentNode = undefined;
  }

  private markColliders(): void {
    if (this.hasColliders) return;
    this.hasColliders = true;
    this.parentNode?.markColliders();
  }

  private moved(): void {
    movedNodes.add(this.object);
    if (!this.hasColliders || !this.currentScene) return;
    for (const component of this.components) if (component instanceof Collider3D) component.moved();
    for (const child of this.childNodes) child.moved();
  }
}
