import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import type { Component3D } from "../../engine/space/Component3D.ts";
import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { SkinnedMeshNode3D } from "../../engine/space/SkinnedMeshNode3D.ts";
import { Vector2 } from "../../engine/space/Vector2.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";

/** Pool of the vectors that `getWorldVertices` returns. */
const VERTEX_POOL = "worldVertices";
/** Size of a box collider in metres. */
const BOX_SIZE = [0.85, 0.8, 0.6] as const;

let lastMeshSpriteId = -1;
let lastUvArray: Vector2[] = [];

/** Helpers for nodes, colliders and meshes of a 3D scene. @agreed */
export const sceneTree = {
  /** Searches the children first, then below each of them in order. */
  getChildByName(node: Node3D, name: string): Node3D | null {
    return node.findByName(name) ?? null;
  },

  /** Whether the node or one below it has this id. */
  containsId(node: Node3D, id: number): boolean {
    return node.id === id || node.children.some((child) => sceneTree.containsId(child, id));
  },

  /** The first component of a kind on the node or below it. */
  getComponet<T extends Component3D>(node: Node3D, kind: abstract new (...args: never[]) => T): T | null {
    const own = node.getComponent(kind as new () => T);
    if (own) return own;
    for (const child of node.children) {
      const found = sceneTree.getComponet(child, kind);
      if (found) return found;
    }
    return null;
  },

  ensureComponent(node: Node3D, kind: new () => Component3D): void {
    if (!node.getComponent(kind)) node.addComponent(kind);
  },

  removeComponent(node: Node3D, kind: new () => Component3D): void {
    node.removeComponent(kind);
  },

  /** Sets mask and group of the first collider on each branch. */
  setColliderMsg(node: Node3D | null | undefined, mask: number, group: number): void {
    const collider = node?.getComponent(Collider3D);
    if (collider) assign(collider, { mask, group });
    else for (const child of node?.children ?? []) sceneTree.setColliderMsg(child, mask, group);
  },

  addBoxCollider(node: Node3D | null | undefined): void {
    if (node) node.addComponent(Collider3D).shape = { kind: "box", size: BOX_SIZE };
  },

  /** Gives all meshes without a collider one of their own shape. */
  addMeshCollision(node: Node3D): void {
    if (node instanceof MeshNode3D && !(node instanceof SkinnedMeshNode3D)) {
      if (node.getComponent(Collider3D)) return;
      const { positions, indices } = node.mesh;
      node.addComponent(Collider3D).shape = { kind: "mesh", positions, indices };
    } else for (const child of node.children) sceneTree.addMeshCollision(child);
  },

  setRecieveShadow(node: Node3D, on: boolean): void {
    if (node instanceof MeshNode3D) node.renderer.receiveShadow = on;
    for (const child of node.children) sceneTree.setRecieveShadow(child, on);
  },

  setCastShadow(node: Node3D, on: boolean): void {
    if (node instanceof MeshNode3D) node.renderer.castShadow = on;
    for (const child of node.children) sceneTree.setCastShadow(child, on);
  },

  /** Position on the stage in pixels. `w` is above 0 for a node in front of the camera. */
  nodeToScreen(node: Node3D, camera: Camera3D, out = new Vector4()): Vector4 {
    return sceneTree.worldToScreen(node.transform.position, camera, out);
  },

  worldToScreen(point: Vector3, camera: Camera3D, out = new Vector4()): Vector4 {
    camera.project(point, out);
    out.x /= stage.clientScaleX;
    out.y /= stage.clientScaleY;
    return out;
  },

  /** Three vectors for each triangle, from a pool. */
  getWorldVertices(node: MeshNode3D): Vector3[] {
    const { positions, indices } = node.mesh;
    const matrix = node.transform.worldMatrix;
    return indices.map((index) =>
      pool
        .take(VERTEX_POOL, () => new Vector3())
        .fromArray(positions, index * 3)
        .applyMatrix4(matrix),
    );
  },

  /** Three vectors for each triangle. The result for the last node is cached. */
  getUvList(node: MeshNode3D): Vector2[] {
    if (node.id === lastMeshSpriteId) return lastUvArray;
    const { uvs, indices } = node.mesh;
    lastMeshSpriteId = node.id;
    lastUvArray = indices.map((index) => new Vector2().fromArray(uvs, index * 2));
    return lastUvArray;
  },
};
