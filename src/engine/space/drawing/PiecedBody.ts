import { BufferGeometry, Mesh, Vector3 } from "three";
import { assign } from "../../base/assign.ts";
import type { BodyPiece } from "../BodyPiece.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { followObject } from "./followObject.ts";
import { passMeshesOf } from "./passMeshes.ts";
import { sortByDistance, transparentCopy } from "./transparentCopy.ts";

/** Whether a body is only painted on others, such as marks and shadows on a wall. */
const isMark = ({ sharedMaterial: { lighting, renderMode } }: Pick<MeshRenderer, "sharedMaterial">): boolean =>
  lighting === "baked" && renderMode === "transparent";

const middle = new Vector3();
const size = new Vector3();

const isTransparent = ({ opacity }: BodyPiece): boolean => opacity < 1;
const isMostlyTransparent = ({ opacity }: BodyPiece): boolean => opacity < 0.5;

/** Distance for sorting. A wall counts as far as its far end, so that it is drawn before what hangs on it. */
const sortDistance = ({ box, isJamb }: BodyPiece, cameraPosition: Vector3): number =>
  isJamb
    ? box.getCenter(middle).distanceTo(cameraPosition) + box.getSize(size).length() / 2
    : box.distanceToPoint(cameraPosition);

const bodies = new WeakMap<Mesh, PiecedBody>();

/** A mesh that shares the vertices of another one. */
function copyPart(part: Mesh): Mesh {
  const geometry = new BufferGeometry();
  const { index, attributes, boundingSphere } = part.geometry;
  // Sharing the bounding sphere, too, avoids computing it from all vertices of a room.
  assign(geometry, { index, attributes, boundingSphere });
  return followObject(new Mesh(geometry), part);
}

/** Draws a body with transparent pieces: these one by one, and the rest around them. */
export class PiecedBody {
  private readonly rest: Mesh;
  private readonly pieces = new Map<BodyPiece, Mesh>();

  private constructor(private readonly part: Mesh) {
    this.rest = copyPart(part);
  }

  /** Undefined for a body without transparent pieces. */
  static of({ pieces, parts }: MeshRenderer): PiecedBody | undefined {
    if (!pieces.some(isTransparent)) return undefined;
    let body = bodies.get(parts[0]);
    if (!body) bodies.set(parts[0], (body = new PiecedBody(parts[0])));
    return body;
  }

  /** Meshes to draw in this frame. */
  meshesFor({ pieces, sharedMaterial }: MeshRenderer, frame: number, cameraPosition: Vector3): Mesh[] {
    // Painted marks can't be half transparent: they are shown or not.
    const isPainted = isMark({ sharedMaterial });
    const transparent = pieces.filter(isPainted ? isMostlyTransparent : isTransparent);
    this.excludePieces(transparent);
    return [
      ...passMeshesOf(this.rest, sharedMaterial, frame),
      ...(isPainted ? [] : transparent).flatMap((piece) => {
        const passes = passMeshesOf(this.partOf(piece), transparentCopy(sharedMaterial, piece.opacity), frame);
        sortByDistance(passes, sortDistance(piece, cameraPosition));
        return passes;
      }),
    ];
  }

  private excludePieces(transparent: readonly BodyPiece[]): void {
    const { geometry } = this.rest;
    geometry.clearGroups();
    let at = 0;
    for (const { first, count } of transparent) {
      if (first > at) geometry.addGroup(at, first - at, 0);
      at = first + count;
    }
    geometry.addGroup(at, geometry.index!.count - at, 0);
  }

  private partOf(piece: BodyPiece): Mesh {
    let part = this.pieces.get(piece);
    if (part) return part;
    this.pieces.set(piece, (part = copyPart(this.part)));
    part.geometry.setDrawRange(piece.first, piece.count);
    return part;
  }
}
