import { LessEqualDepth, type Mesh, type Object3D, Scene, SkinnedMesh, Sphere, Vector3 } from "three";
import type { Animator3D } from "../Animator3D.ts";
import type { Camera3D } from "../Camera3D.ts";
import type { DrawStates } from "../DrawStates.ts";
import type { Material3D } from "../Material3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import type { Node3D } from "../Node3D.ts";
import { renderersBelow } from "../renderersBelow.ts";
import type { Scene3D } from "../Scene3D.ts";
import { AlikeMeshes } from "./AlikeMeshes.ts";
import { dressMesh } from "./dressMesh.ts";
import { EmitterNumbers } from "./EmitterNumbers.ts";
import { drawFarFirst } from "./glassOf.ts";
import { PiecedBody } from "./PiecedBody.ts";
import { placeNodes, setPlaced } from "./placeNodes.ts";
import { RefilledList } from "./RefilledList.ts";
import { SceneLights } from "./SceneLights.ts";
import { Sight } from "./Sight.ts";

/** Metres from a body's feet within which all of it is, arms and weapons too; and from its hips. */
const REACH = 5;
const FROM_HIPS = 3;

const at = new Vector3();
const around = new Sphere();

const bodies = new WeakMap<Node3D, readonly MeshRenderer[]>();

/** What an animator moves. */
function bodiesOf(node: Node3D): readonly MeshRenderer[] {
  let found = bodies.get(node);
  if (!found) bodies.set(node, (found = renderersBelow(node)));
  return found;
}

/** Where a part is, wherever its bones or its node have brought it. */
function placeOf(part: Mesh): Sphere {
  if (part instanceof SkinnedMesh) {
    around.radius = FROM_HIPS;
    around.center.setFromMatrixPosition(part.skeleton.bones[0].matrixWorld);
    return around;
  }
  if (!part.geometry.boundingSphere) part.geometry.computeBoundingSphere();
  return around.copy(part.geometry.boundingSphere!).applyMatrix4(part.matrixWorld);
}

const ignoresWalls = ({ depthTest }: DrawStates): boolean => depthTest === "greater" || depthTest === "always";
const showsThroughWalls = (look: Material3D): boolean => ignoresWalls(look) || look.passes.some(ignoresWalls);

const isHiddenByWalls = ({ material }: Mesh): boolean =>
  "depthFunc" in material && material.depthFunc === LessEqualDepth;

/**
 * What the library gets to draw of a scene: a flat list of all that the camera can see. Else it would walk through a
 * thousand nodes for each picture, most of them bones and lamps, and draw what stands behind walls.
 */
export class ShownScene {
  /** The library's own. */
  readonly picture = new Scene();
  readonly sight = new Sight();
  /** Whose particles can be seen. */
  readonly emitters = new RefilledList<EmitterNumbers>();
  readonly lights: SceneLights;
  private readonly alike = new AlikeMeshes();
  private readonly shown = new RefilledList<Object3D>();
  private readonly drawn = new RefilledList<Object3D>();

  constructor(private readonly scene: Scene3D) {
    this.picture.matrixWorldAutoUpdate = false;
    this.picture.children = this.drawn.items;
    this.lights = new SceneLights(scene);
  }

  /** `count` counts up with each picture. */
  update(camera: Camera3D, count: number): void {
    const { scene, sight } = this;
    sight.look(camera, scene.renderers);
    this.pose();
    placeNodes(scene.object);
    camera.object.matrixWorldInverse.copy(camera.object.matrixWorld).invert();
    this.shown.restart();
    for (const { object } of scene.lines) this.shown.add(object);
    for (const renderer of scene.renderers) {
      for (let i = 0; i < renderer.parts.length; i++) this.addPart(renderer, i, count);
    }
    this.findEmitters();
    this.lights.update(camera.transform);
    this.drawn.restart();
    for (const light of this.lights.objects) this.drawn.add(light);
    this.alike.gather(this.shown.finish(), this.drawn);
    this.drawn.finish();
  }

  /** Bends what the camera may see; nobody notices how the rest stands. */
  private pose(): void {
    for (const animator of this.scene.animators) {
      if (!animator.isLazy) continue;
      const isSeen = this.maySee(animator);
      setPlaced(animator.node.object, isSeen);
      if (isSeen) animator.show();
    }
  }

  private maySee({ node }: Animator3D): boolean {
    around.set(node.transform.readPosition(at), REACH);
    return (
      this.sight.isInView(around) &&
      (!this.sight.isBehindWalls(around) || bodiesOf(node).some(({ materials }) => materials.some(showsThroughWalls)))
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

  /** `index`: of one of its parts. */
  private addPart(renderer: MeshRenderer, index: number, count: number): void {
    const part = renderer.parts[index];
    const isRoom = renderer.seenFrom.length > 0;
    if (!part.layers.isEnabled(0) || renderer.opacity === 0 || (isRoom && !this.sight.showsRoom(renderer))) return;
    const place = placeOf(part);
    if (!this.sight.isInView(place)) return;
    const isBehindWalls = !isRoom && this.sight.isBehindWalls(place);
    if (isBehindWalls && !renderer.materials.some(showsThroughWalls)) return;
    const meshes = PiecedBody.of(renderer)?.dress(renderer, count, this.sight.eye) ?? dressMesh(renderer, index, count);
    if (renderer.opacity < 1 && !(part instanceof SkinnedMesh))
      drawFarFirst(meshes, place.distanceToPoint(this.sight.eye));
    for (const mesh of meshes) if (!isBehindWalls || !isHiddenByWalls(mesh)) this.shown.add(mesh);
  }
}
