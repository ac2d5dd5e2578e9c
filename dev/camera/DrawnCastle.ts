import { type Matrix4, Ray } from "three";
import type { BodyPiece } from "../../src/engine/space/BodyPiece.ts";
import type { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import { MeshNode3D } from "../../src/engine/space/MeshNode3D.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { RayTree } from "../../src/engine/space/RayTree.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";

/** Of what is less opaque one sees enough behind it. */
const SEEN_THROUGH = 0.75;

/** The castle's walls, floors, pillars, and all else that never thins out. */
interface House {
  tree: RayTree;
  /** The room of each corner, as its place in `rooms`. */
  owners: number[];
  rooms: string[];
}

/** A machine, a leaf of the gate, or whatever else stands about by itself. */
interface Thing {
  name: string;
  renderer: MeshRenderer;
  tree: RayTree;
  intoBody: Matrix4;
}

const ray = new Ray();
const ownRay = new Ray();
const corner = new Vector3();
const trees = new WeakMap<object, RayTree>();
let house: House | undefined;

function buildHouse(renderers: Iterable<MeshRenderer>): House {
  const positions: number[] = [];
  const indices: number[] = [];
  const owners: number[] = [];
  const rooms: string[] = [];
  for (const { materials: [look], pieces, parts, node } of renderers) {
    if (look.lighting !== "baked" || look.renderMode === "transparent") continue;
    const [{ geometry }] = parts;
    const places = geometry.getAttribute("position");
    const first = owners.length;
    for (let i = 0; i < places.count; i++) {
      positions.push(...corner.fromBufferAttribute(places, i).applyMatrix4(node.transform.worldMatrix).toArray());
      owners.push(rooms.length);
    }
    const standing = new Set(pieces.flatMap(({ first, count }) => Array.from({ length: count }, (_, i) => first + i)));
    for (let i = 0; i < geometry.index!.count; i++) if (!standing.has(i)) indices.push(first + geometry.index!.getX(i));
    rooms.push(node.name);
  }
  return { tree: new RayTree(positions, indices), owners, rooms };
}

function treeOf(node: MeshNode3D): RayTree {
  const [{ geometry }] = node.renderer.parts;
  let tree = trees.get(geometry);
  if (!tree) trees.set(geometry, (tree = new RayTree(node.mesh.positions, node.mesh.indices)));
  return tree;
}

function aim(from: Vector3, to: Vector3): number {
  ray.origin.copy(from);
  const length = ray.direction.copy(to).sub(from).length();
  ray.direction.divideScalar(length || 1);
  return length;
}

/** What one sees of a match's castle from any place, as the graphics card gets it. People aren't part of it. */
export class DrawnCastle {
  private readonly house: House;
  private readonly pieces: readonly BodyPiece[];
  private things: Thing[] = [];

  constructor(private readonly match: Match) {
    const { renderers } = match.mapMgr.scene3d;
    // All matches have the same.
    this.house = house ??= buildHouse(renderers);
    this.pieces = [...renderers].flatMap(({ pieces }) => pieces);
  }

  /** Called before a look round: things come, go and move. */
  refresh(): void {
    const { mapMgr, allEntities } = this.match;
    const people = new Set<Node3D | undefined>([mapMgr.cameraRoot, ...allEntities.map(({ sp }) => sp)]);
    const belongsToSomebody = (node: Node3D): boolean => {
      for (let at: Node3D | undefined = node; at; at = at.parent) if (people.has(at) || at.name.startsWith("r_")) return true;
      return false;
    };
    this.things = [...mapMgr.scene3d.renderers].flatMap((renderer) => {
      const { node, materials: [look], parts } = renderer;
      const isSolid = ["lit", "metal"].includes(look.lighting) && look.renderMode !== "transparent" && parts[0].layers.mask !== 0;
      if (!isSolid || !(node instanceof MeshNode3D) || node.transform.worldMatrix.determinant() === 0 || belongsToSomebody(node)) return [];
      return [{ name: node.parent!.name || node.name, renderer, tree: treeOf(node), intoBody: node.transform.worldMatrix.invert() }];
    });
  }

  /** What one sees in the place of `to`; undefined if nothing hides it. */
  between(eye: Vector3, to: Vector3): string | undefined {
    const length = aim(eye, to);
    const { tree, owners, rooms } = this.house;
    const triangle = tree.cast(ray, length, true);
    if (triangle >= 0) return rooms[owners[tree.corners[triangle]]];
    const isNear = ({ box }: BodyPiece): boolean => box.containsPoint(eye) || ray.intersectsBox(box);
    const piece = this.pieces.find((piece) => piece.opacity > SEEN_THROUGH && isNear(piece) && piece.isBetween(eye, to));
    if (piece) return piece.isJamb ? "frame" : "furniture";
    return this.things.find((thing) => thing.renderer.opacity > SEEN_THROUGH && this.hides(thing, eye, to))?.name;
  }

  /** Whether a wall, or what else never thins out, lies between two places, from whichever side. */
  isWallBetween(from: Vector3, to: Vector3): boolean {
    return this.house.tree.cast(ray, aim(from, to), false) >= 0;
  }

  private hides({ tree, intoBody }: Thing, eye: Vector3, to: Vector3): boolean {
    ownRay.origin.copy(eye).applyMatrix4(intoBody);
    const length = ownRay.direction.copy(to).applyMatrix4(intoBody).sub(ownRay.origin).length();
    ownRay.direction.divideScalar(length || 1);
    return tree.cast(ownRay, length, true) >= 0;
  }
}
