import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { Node3D } from "./Node3D.ts";

/** What a 3D node can do beyond standing somewhere: games add their own kinds. */
export class Component3D extends EventDispatcher {
  /** Set before `onAwake`. */
  node!: Node3D;

  /** Called once, when the component has come to its node. */
  onAwake(): void {}

  /** The node now stands in a scene, and it and all above it are active. */
  onEnable(): void {}

  onDisable(): void {}

  onDestroy(): void {}
}
