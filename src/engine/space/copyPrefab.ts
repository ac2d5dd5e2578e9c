import { Box3, type Material, Mesh, type Object3D, SkinnedMesh, Vector3 } from "three";
import { clone } from "three/examples/jsm/utils/SkeletonUtils.js";
import { assign } from "../base/assign.ts";
import { loader } from "../device/loader.ts";
import { Animator3D } from "./Animator3D.ts";
import { Billboard3D } from "./Billboard3D.ts";
import { BodyPiece } from "./BodyPiece.ts";
import { Camera3D } from "./Camera3D.ts";
import { Collider3D } from "./Collider3D.ts";
import type { ColliderShape } from "./ColliderShape.ts";
import { DirectionalLight3D } from "./DirectionalLight3D.ts";
import { fittingClips } from "./fittingClips.ts";
import { hexColour } from "./hexColour.ts";
import { Material3D } from "./Material3D.ts";
import { meshDataOf } from "./meshDataOf.ts";
import { MeshNode3D } from "./MeshNode3D.ts";
import { MeshRenderer } from "./MeshRenderer.ts";
import { Node3D } from "./Node3D.ts";
import type { NodeExtras } from "./NodeExtras.ts";
import { ParticleEmitter3D } from "./ParticleEmitter3D.ts";
import { PointLight3D } from "./PointLight3D.ts";
import type { Prefab } from "./Prefab.ts";
import { SkinnedMeshNode3D } from "./SkinnedMeshNode3D.ts";
import { SkinnedMeshRenderer } from "./SkinnedMeshRenderer.ts";
import { Swing3D } from "./Swing3D.ts";

const isPart = (object: Object3D): object is Mesh => object instanceof Mesh && object.userData.isPart === true;

/** Gives a camera or light the name and transform of the object that it replaces. */
function replaceObject<T extends Node3D>(node: T, object: Object3D): T {
  node.object.name = object.name;
  node.object.position.copy(object.position);
  node.object.quaternion.copy(object.quaternion);
  node.object.scale.copy(object.scale);
  object.removeFromParent();
  return node;
}

function makeCamera(
  name: string,
  { fieldOfView = 50, near = 0.1, far = 200 }: NonNullable<NodeExtras["camera"]>,
): Camera3D {
  const camera = new Camera3D(name);
  camera.fieldOfView = fieldOfView;
  camera.nearPlane = near;
  camera.farPlane = far;
  return camera;
}

function makeLight(
  name: string,
  { kind, colour = "#ffffff", intensity = 1, range = 10, decay = 2, baked = false }: NonNullable<NodeExtras["light"]>,
): Node3D {
  const light = kind === "directional" ? new DirectionalLight3D(name) : new PointLight3D(name);
  light.color.copy(hexColour(colour));
  light.intensity = intensity;
  if (light instanceof PointLight3D) assign(light, { range, decay, baked });
  return light;
}

function makeBody(name: string, object: Object3D, parts: Mesh[], prefab: Prefab): Node3D {
  const looks = parts.map(({ material }) => prefab.materials.get((material as Material).uuid) ?? new Material3D());
  if (parts[0] instanceof SkinnedMesh)
    return new SkinnedMeshNode3D(name, object, new SkinnedMeshRenderer(parts, looks));
  return new MeshNode3D(name, object, new MeshRenderer(parts, looks));
}

function shapeOf(parts: Mesh[], kind: ColliderShape["kind"]): ColliderShape {
  const { positions, indices } = meshDataOf(parts.map(({ geometry }) => geometry));
  if (kind !== "box") return { kind, positions, indices };
  const bounds = new Box3().setFromArray(positions);
  return { kind, size: bounds.getSize(new Vector3()).toArray(), centre: bounds.getCenter(new Vector3()).toArray() };
}

function addComponents(node: Node3D, parts: Mesh[], extras: NodeExtras, prefab: Prefab): void {
  if (extras.collider) node.addComponent(Collider3D).shape = shapeOf(parts, extras.collider);
  if (extras.hidden) for (const part of parts) part.layers.disableAll();
  if (node instanceof MeshNode3D) {
    const { renderer } = node;
    if (extras.seenFrom) renderer.seenFrom = extras.seenFrom;
    if (extras.pieces) renderer.pieces = extras.pieces.map((piece) => new BodyPiece(renderer, piece));
  }
  if (extras.particles) node.addComponent(ParticleEmitter3D).settings = extras.particles;
  if (extras.swing) node.addComponent(Swing3D).settings = extras.swing;
  if (extras.billboard) node.addComponent(Billboard3D).upright = extras.billboard === "y";
  if (extras.animator || extras.autoplay) {
    node.attach(new Animator3D(fittingClips(node.object, prefab.clips), prefab.marks, extras.autoplay));
  }
  if (extras.off) node.active = false;
}

function makeNode(object: Object3D, prefab: Prefab): Node3D {
  const extras = object.userData as NodeExtras;
  const name = extras.name ?? object.name;
  const children = object.children.filter((child) => !isPart(child));
  const parts = object instanceof Mesh ? [object as Mesh] : object.children.filter(isPart);
  let node: Node3D;
  if (extras.camera) node = replaceObject(makeCamera(name, extras.camera), object);
  else if (extras.light) node = replaceObject(makeLight(name, extras.light), object);
  else if (parts.length) node = makeBody(name, object, parts, prefab);
  else node = new Node3D(name, object);
  for (const child of children) node.addChild(makeNode(child, prefab));
  const instance = extras.instance && loader.get<Prefab>(extras.instance);
  if (instance) node.addChild(copyPrefab(instance));
  addComponents(node, parts, extras, prefab);
  return node;
}

/** Adds an animator to the first child of the top node, unless the file has one. */
function addAnimator(model: Node3D, prefab: Prefab): void {
  const hasAnimator = (node: Node3D): boolean =>
    node.getComponent(Animator3D) !== undefined || node.children.some(hasAnimator);
  if (prefab.clips.length && !hasAnimator(model)) {
    (model.children[0] ?? model).attach(new Animator3D(prefab.clips, prefab.marks));
  }
}

/** Copies of all top nodes of a file. */
export function copyNodes(prefab: Prefab): Node3D[] {
  return clone(prefab.root)
    .children.slice()
    .map((object) => makeNode(object, prefab));
}

/** A copy of the file's top node, or of all of them below a new node. */
export function copyPrefab(prefab: Prefab): Node3D {
  const nodes = copyNodes(prefab);
  const root = nodes.length === 1 ? nodes[0] : new Node3D();
  if (nodes.length !== 1) for (const node of nodes) root.addChild(node);
  addAnimator(root, prefab);
  return root;
}
