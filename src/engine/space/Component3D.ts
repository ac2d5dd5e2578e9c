import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { Node3D } from "./Node3D.ts";

/** Base of the components of 3D nodes. */
export class Component3D extends EventDispatcher {
  /** Set before `onAwake`. */
  node!: Node3D;

  /** Called once, after the component was added to its node. */
  onAwake(): void {}

  /** Called when the node becomes part of a scene with all its parents active. */
  onEnable(): void {}

  onDisable(): void {}

  onDestroy(): void {}
}
