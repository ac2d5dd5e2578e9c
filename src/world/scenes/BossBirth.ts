import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { ParticleEmitter3D } from "../../engine/space/ParticleEmitter3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** Delay and duration of each wind effect in seconds. The first one is the parent of the others. */
const WINDS = [
  [1.7, 2],
  [1.9, 2.4],
  [1.8, 2],
  [1.8, 0.05],
  [1.7, 2.6],
  [1.7, 2.4],
];

/** The effect and the camera of a catcher's birth. They start when the node gets active. */
export class BossBirth {
  readonly sp: Node3D;
  readonly camera: Camera3D;
  private readonly slot: Node3D;

  constructor(private readonly scene: Scene3D) {
    this.sp = prefabs.instantiate(LevelPrefabPath.bossborn_ani)!;
    this.camera = this.sp.findByName("camera") as Camera3D;
    this.slot = this.sp.findByName("slot")!;
    this.camera.active = this.sp.active = false;
    const wind = this.sp.findByName("wind_glow")!;
    [wind, ...wind.children].forEach((node, i) => {
      const emitter = node.getComponent(ParticleEmitter3D)!;
      const [delay, duration] = WINDS[i];
      emitter.settings = { ...emitter.settings!, delay, duration };
    });
    scene.addChild(this.sp);
  }

  /** Puts the catcher into the effect. */
  place(catcher: Node3D): void {
    this.slot.addChild(catcher);
    catcher.transform.localPosition = catcher.transform.localRotationEuler = new Vector3();
  }

  /** Puts the catcher into the map, with its face to the gate. */
  release(catcher: Node3D): void {
    const { position } = catcher.transform;
    this.scene.addChild(catcher);
    catcher.transform.position = position;
    catcher.transform.localRotationEuler = new Vector3(0, 180, 0);
  }
}
