import { LessEqualDepth, type Mesh, type Object3D, Scene, SkinnedMesh, Sphere, Vector3 } from "three";
import type { Animator3D } from "../Animator3D.ts";
import type { Camera3D } from "../Camera3D.ts";
import type { DrawStates } from "../DrawStates.ts";
import type { Material3D } from "../Material3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import type { Node3D } from "../Node3D.ts";
import { renderersBelow } from "../renderersBelow.ts";
import type { Scene3D } from "../Scene3D.ts";
import { MeshInstancer } from "./MeshInstancer.ts";
import { passMeshes } from "./passMeshes.ts";
import { EmitterNumbers } from "./EmitterNumbers.ts";
import { sortByDistance } from "./transparentCopy.ts";
import { PiecedBody } from "./PiecedBody.ts";
import { updateMatrices, enableMatrices } from "./updateMatrices.ts";
import { ReusedList } from "./ReusedList.ts";
import { SceneLights } from "./SceneLights.ts";
import { Sight } from "./Sight.ts";

/** Radius around a figure's feet that contains it with arms and weapons, in metres. */
const FIGURE_RADIUS = 5;
/** Radius around its hips that contains it, in metres. */
const HIPS_RADIUS = 3;

const at = new Vector3();
const bounds = new Sphere();

const bodies = new WeakMap<Node3D, readonly MeshRenderer[]>();

/** Renderers whose bones an animator moves. */
function bodiesOf(node: Node3D): readonly MeshRenderer[] {
  let found = bodies.get(node);
  if (!found) bodies.set(node, (found = renderersBelow(node)));
  return found;
}

/** World bounds of a part. */
function boundsOf(part: Mesh): Sphere {
  if (part instanceof SkinnedMesh) {
    bounds.radius = HIPS_RADIUS;
    bounds.center.setFromMatrixPosition(part.skeleton.bones[0].matrixWorld);
    return bounds;
  }
  if (!part.geometry.boundingSphere) part.geometry.computeBoundingSphere();
  return bounds.copy(part.geometry.boundingSphere!).applyMatrix4(part.matrixWorld);
}

const ignoresWalls = ({ depthTest }: DrawStates): boolean => depthTest === "greater" || depthTest === "always";
const showsThroughWalls = (material: Material3D): boolean =>
  ignoresWalls(material) || material.passes.some(ignoresWalls);

const isHiddenByWalls = ({ material }: Mesh): boolean =>
  "depthFunc" in material && material.depthFunc === LessEqualDepth;

/** A flat list of what the camera can see, for the library to draw: much shorter than the whole scene. */
export class ShownScene {
  /** The library's scene. */
  readonly picture = new Scene();
  readonly sight = new Sight();
  /** Emitters with visible particles. */
  readonly emitters = new ReusedList<EmitterNumbers>();
  readonly lights: SceneLights;
  private readonly instancer = new MeshInstancer();
  private readonly visible = new ReusedList<Object3D>();
  private readonly drawn = new ReusedList<Object3D>();

  constructor(private readonly scene: Scene3D) {
    this.picture.matrixWorldAutoUpdate = false;
    this.picture.children = this.drawn.items;
    this.lights = new SceneLights(scene);
  }

  /** `frame`: increases with each picture. */
  update(camera: Camera3D, frame: number): void {
    const { scene, sight } = this;
    sight.update(camera, scene.renderers);
    this.pose();
    updateMatrices(scene.object);
    camera.object.matrixWorldInverse.copy(camera.object.matrixWorld).invert();
    this.visible.restart();
    for (const { object } of scene.lines) this.visible.add(object);
    for (const renderer of scene.renderers) {
      for (let i = 0; i < renderer.parts.length; i++) this.addPart(renderer, i, frame);
    }
    this.findEmitters();
    this.lights.update(camera.transform);
    this.drawn.restart();
    for (const light of this.lights.objects) this.drawn.add(light);
    this.instancer.gather(this.visible.finish(), this.drawn);
    this.drawn.finish();
  }

  /** Poses the visible figures. */
  private pose(): void {
    for (const animator of this.scene.animators) {
      if (!animator.isLazy) continue;
      const isSeen = this.isVisible(animator);
      enableMatrices(animator.node.object, isSeen);
      if (isSeen) animator.show();
    }
  }

  private isVisible({ node }: Animator3D): boolean {
    bounds.set(node.transform.readPosition(at), FIGURE_RADIUS);
    return (
      this.sight.isInView(bounds) &&
      (!this.sight.isBehindWalls(bounds) || bodiesOf(node).some(({ materials }) => materials.some(showsThroughWalls)))
    );
  }

  private findEmitters(): void {
    this.emitters.restart();
    for (const emitter of this.scene.emitters) {
      const numbers = EmitterNumbers.of(emitter);
      if (numbers?.update(this.sight)) this.emitters.add(numbers);
    }
    this.emitters.finish();
  }

  /** `index`: index of the part. */
  private addPart(renderer: MeshRenderer, index: number, frame: number): void {
    const part = renderer.parts[index];
    const isRoom = renderer.seenFrom.length > 0;
    if (!part.layers.isEnabled(0) || renderer.opacity === 0 || (isRoom && !this.sight.showsRoom(renderer))) return;
    const partBounds = boundsOf(part);
    if (!this.sight.isInView(partBounds)) return;
    const isBehindWalls = !isRoom && this.sight.isBehindWalls(partBounds);
    if (isBehindWalls && !renderer.materials.some(showsThroughWalls)) return;
    const meshes =
      PiecedBody.of(renderer)?.meshesFor(renderer, frame, this.sight.position) ?? passMeshes(renderer, index, frame);
    if (renderer.opacity < 1 && !(part instanceof SkinnedMesh))
      sortByDistance(meshes, partBounds.distanceToPoint(this.sight.position));
    for (const mesh of meshes) if (!isBehindWalls || !isHiddenByWalls(mesh)) this.visible.add(mesh);
  }
}
