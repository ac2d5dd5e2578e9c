import { type Matrix4, Ray } from "three";
import type { BodyPiece } from "../../src/engine/space/BodyPiece.ts";
import { fixedVector } from "../../src/engine/space/fixedVector.ts";
import type { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import { MeshNode3D } from "../../src/engine/space/MeshNode3D.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { RayTree } from "../../src/engine/space/RayTree.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";

/** Opacity below which a body hides nothing. */
const SEEN_THROUGH = 0.75;

/** All parts of the castle that are always opaque. */
interface House {
  tree: RayTree;
  /** Index in `rooms` for each vertex. */
  owners: number[];
  rooms: string[];
}

/** A thing that isn't part of the castle's mesh, such as a machine. */
interface Thing {
  name: string;
  renderer: MeshRenderer;
  tree: RayTree;
  intoBody: Matrix4;
}

/** Something that a ray meets. `colour`: red, green and blue, up to 1. */
export interface Seen {
  distance: number;
  colour: readonly number[];
  opacity: number;
}

const FRAME = [0.9, 0.8, 0.3];
const WOOD = [0.6, 0.38, 0.2];
const SUN = fixedVector(0.5, 0.8, 0.33);

const ray = new Ray();
const ownRay = new Ray();
const corner = new Vector3();
const trees = new WeakMap<object, RayTree>();
let house: House | undefined;

/** Whether a body is part of the building, not light or air. */
const isStone = ({ materials: [look] }: MeshRenderer): boolean =>
  look.lighting === "baked" && look.renderMode !== "transparent";

function buildHouse(renderers: Iterable<MeshRenderer>): House {
  const positions: number[] = [];
  const indices: number[] = [];
  const owners: number[] = [];
  const rooms: string[] = [];
  for (const body of renderers) {
    if (!isStone(body)) continue;
    const { pieces, parts, node } = body;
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

const pieceTrees = new WeakMap<BodyPiece, RayTree>();

function treeOfPiece(piece: BodyPiece, { parts: [{ geometry }], node }: MeshRenderer): RayTree {
  let tree = pieceTrees.get(piece);
  if (tree) return tree;
  const places = geometry.getAttribute("position");
  const { worldMatrix } = node.transform;
  const order = Array.from({ length: piece.count }, (_, i) => i);
  const corners = order.flatMap((i) =>
    corner
      .fromBufferAttribute(places, geometry.index!.getX(piece.first + i))
      .applyMatrix4(worldMatrix)
      .toArray(),
  );
  pieceTrees.set(piece, (tree = new RayTree(corners, order)));
  return tree;
}

/** Colour of the last hit in a tree: lit from one side, with a pattern of half-metre squares. */
function paint(
  tree: RayTree,
  triangle: number,
  { origin, direction }: Ray,
  colour: readonly number[],
  opacity: number,
): Seen {
  const { distance } = tree;
  const light = Math.abs(tree.normal(triangle, corner).normalize().dot(SUN));
  const { x, y, z } = corner.copy(origin).addScaledVector(direction, distance);
  const isDark = [x, y, z].reduce((sum, metres) => sum + Math.floor(metres * 2 + 0.01), 0) % 2 !== 0;
  const shade = (0.45 + 0.4 * light) * (isDark ? 0.88 : 1) * (0.55 + 0.6 / (1 + distance * 0.12));
  return { distance, colour: colour.map((part) => part * shade), opacity };
}

/** A distinct colour for each room. */
const colourOf = (room: number): number[] =>
  [0, 1, 2].map((part) => 0.55 + 0.25 * Math.cos(2 * Math.PI * (room * 0.618 + part / 3)));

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

/** Tells what is visible in a match's castle, from the meshes that are drawn. Characters aren't part of it. */
export class DrawnCastle {
  private readonly house: House;
  private readonly pieces: readonly BodyPiece[];
  private things: Thing[] = [];

  constructor(private readonly match: Match) {
    const { renderers } = match.mapMgr.scene3d;
    // The same for all matches.
    this.house = house ??= buildHouse(renderers);
    this.pieces = [...renderers].filter(isStone).flatMap(({ pieces }) => pieces);
  }

  /** Looks up the things that stand about now. Call it before `between`. */
  refresh(): void {
    const { mapMgr, allEntities } = this.match;
    const people = new Set<Node3D | undefined>([mapMgr.cameraRoot, ...allEntities.map(({ sp }) => sp)]);
    const belongsToSomebody = (node: Node3D): boolean => {
      for (let at: Node3D | undefined = node; at; at = at.parent)
        if (people.has(at) || at.name.startsWith("r_")) return true;
      return false;
    };
    this.things = [...mapMgr.scene3d.renderers].flatMap((renderer) => {
      const {
        node,
        materials: [look],
        parts,
      } = renderer;
      const isSolid =
        ["lit", "metal"].includes(look.lighting) && look.renderMode !== "transparent" && parts[0].layers.mask !== 0;
      if (
        !isSolid ||
        !(node instanceof MeshNode3D) ||
        node.transform.worldMatrix.determinant() === 0 ||
        belongsToSomebody(node)
      )
        return [];
      return [
        {
          name: node.parent!.name || node.name,
          renderer,
          tree: treeOf(node),
          intoBody: node.transform.worldMatrix.invert(),
        },
      ];
    });
  }

  /** Name of what hides a place from the eye; undefined if nothing does. */
  between(eye: Vector3, to: Vector3): string | undefined {
    const length = aim(eye, to);
    const { tree, owners, rooms } = this.house;
    const triangle = tree.cast(ray, length, true);
    if (triangle >= 0) return rooms[owners[tree.firstVertices[triangle]]];
    const isNear = ({ box }: BodyPiece): boolean => box.containsPoint(eye) || ray.intersectsBox(box);
    const piece = this.pieces.find(
      (piece) => piece.opacity > SEEN_THROUGH && isNear(piece) && piece.isBetween(eye, to),
    );
    if (piece) return piece.isJamb ? "frame" : "furniture";
    return this.things.find((thing) => thing.renderer.opacity > SEEN_THROUGH && this.hides(thing, eye, to))?.name;
  }

  /** Answers a function that tells what a ray from the eye meets: furniture, frames, and the first wall. */
  lookFrom(eye: Vector3, far: number): (ray: Ray) => Seen[] {
    const { tree, owners } = this.house;
    const bodies = [...this.match.mapMgr.scene3d.renderers]
      .filter(isStone)
      .flatMap((body) => body.pieces.map((piece) => ({ piece, body })));
    const pieces = bodies.filter(({ piece: { box, opacity } }) => opacity > 0 && box.distanceToPoint(eye) < far / 3);
    return (way) => {
      const seen = pieces.flatMap(({ piece, body }) => {
        if (!way.intersectsBox(piece.box)) return [];
        const own = treeOfPiece(piece, body);
        const triangle = own.cast(way, far, true);
        return triangle < 0 ? [] : [paint(own, triangle, way, piece.isJamb ? FRAME : WOOD, piece.opacity)];
      });
      const triangle = tree.cast(way, far, true);
      if (triangle >= 0) seen.push(paint(tree, triangle, way, colourOf(owners[tree.firstVertices[triangle]]), 1));
      return seen;
    };
  }

  /** Whether an opaque part of the castle is between two places. */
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
