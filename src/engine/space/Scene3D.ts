import { Scene, Vector3 } from "three";
import type { Animator3D } from "./Animator3D.ts";
import type { Billboard3D } from "./Billboard3D.ts";
import type { Camera3D } from "./Camera3D.ts";
import type { DirectionalLight3D } from "./DirectionalLight3D.ts";
import type { FloorLight3D } from "./FloorLight3D.ts";
import type { LineSprite3D } from "./LineSprite3D.ts";
import type { MeshRenderer } from "./MeshRenderer.ts";
import { Node3D } from "./Node3D.ts";
import type { ParticleEmitter3D } from "./ParticleEmitter3D.ts";
import { PhysicsWorld } from "./PhysicsWorld.ts";
import type { PointLight3D } from "./PointLight3D.ts";
import type { SceneGrade } from "./SceneGrade.ts";
import type { SkinnedMeshRenderer } from "./SkinnedMeshRenderer.ts";
import type { Swing3D } from "./Swing3D.ts";

/** Root of a 3D scene. Its animations run until it is destroyed. */
export class Scene3D extends Node3D {
  declare readonly object: Scene;
  readonly physics = new PhysicsWorld();
  /** RGB from 0 to 1, as on a screen. */
  ambientColor = new Vector3(0.2, 0.2, 0.25);
  fogColor = new Vector3();
  /** Distance from the camera at which the fog begins, in metres. */
  fogStart = 0;
  /** Distance over which the fog becomes opaque, in metres; 0 for no fog. */
  fogRange = 0;
  grade: SceneGrade | undefined;
  /** Places whose light is stored in the baked surfaces, and shines while a baked lamp is on there. At most 15. */
  beacons: readonly Vector3[] = [];

  /** Enabled components of the scene, in the order in which they were enabled. */
  readonly cameras = new Set<Camera3D>();
  readonly directionalLights = new Set<DirectionalLight3D>();
  readonly pointLights = new Set<PointLight3D>();
  readonly renderers = new Set<MeshRenderer>();
  /** Those of `renderers` that have bones. */
  readonly figures = new Set<SkinnedMeshRenderer>();
  readonly animators = new Set<Animator3D>();
  readonly emitters = new Set<ParticleEmitter3D>();
  readonly swings = new Set<Swing3D>();
  readonly billboards = new Set<Billboard3D>();
  readonly lines = new Set<FloorLight3D | LineSprite3D>();

  constructor(name = "") {
    super(name, new Scene());
    this.refreshScene();
  }

  /** The camera that was enabled last. */
  get activeCamera(): Camera3D | undefined {
    return [...this.cameras].at(-1);
  }

  protected override sceneHere(): Scene3D {
    return this;
  }
}
