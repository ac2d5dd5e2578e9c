import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { GATE_COLLIDER } from "../map/groupColliders.ts";

/** The castle's gate. It is closed at first. */
export class Gate {
  private readonly sp: Node3D;
  private readonly leaves: Animator3D;
  /** The landscape outside, and its light in the hall. */
  private readonly outside: Node3D;
  /** Collider of the gate. It stops the camera while the gate is closed, and characters when it is open. */
  private readonly bar: Node3D;
  readonly doors: readonly Node3D[];

  constructor(scene: Scene3D) {
    this.sp = scene.addChild(prefabs.instantiate(LevelPrefabPath.gate)!);
    this.leaves = this.sp.getComponent(Animator3D)!;
    this.outside = this.sp.findByName("outside")!;
    this.bar = scene.findByName(GATE_COLLIDER)!;
    this.doors = ["left", "right"].map((name) => this.sp.findByName(name)!);
  }

  /** `atOnce`: without the animation, for characters that come in. */
  open(atOnce = false): void {
    this.leaves.play("open", atOnce ? 1 : 0);
    this.outside.active = true;
    if (atOnce) this.bar.active = false;
    else GeometryUtils.setColliderMsg(this.bar, CollisionGroups.AllWall, CollisionGroups.Backdrop);
  }

  async shut(): Promise<void> {
    playFrom({ sp: this.sp }, "gateShut", { faintest: 0.5 });
    this.leaves.play("shut");
    await matchTimer.wait(this.leaves.length("shut"), this);
    this.outside.active = false;
    this.bar.active = true;
  }
}
