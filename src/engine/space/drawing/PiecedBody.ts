import { BufferGeometry, Mesh, Vector3 } from "three";
import { assign } from "../../base/assign.ts";
import type { BodyPiece } from "../BodyPiece.ts";
import { isMark } from "../isMark.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { dressPart } from "./dressMesh.ts";
import { drawFarFirst, glassOf } from "./glassOf.ts";
import { standAt } from "./standAt.ts";

const middle = new Vector3();
const size = new Vector3();

const isThin = ({ opacity }: BodyPiece): boolean => opacity < 1;
const isHalfGone = ({ opacity }: BodyPiece): boolean => opacity < 0.5;

/** As far off as a wall's other end is, so that it comes before whatever hangs on it: half gone, that would leave its hole in the wall. */
const metresTo = ({ box, isJamb }: BodyPiece, eye: Vector3): number =>
  isJamb ? box.getCenter(middle).distanceTo(eye) + box.getSize(size).length() / 2 : box.distanceToPoint(eye);

const bodies = new WeakMap<Mesh, PiecedBody>();

/** The same corners on the graphics card, of which others are drawn. */
function borrow(part: Mesh): Mesh {
  const geometry = new BufferGeometry();
  const { index, attributes, boundingSphere } = part.geometry;
  // Else the library would look at every corner of the room to find out how large it is.
  assign(geometry, { index, attributes, boundingSphere });
  return standAt(new Mesh(geometry), part);
}

/** Draws a body of which some pieces are see-through: these by themselves, and the rest around them. */
export class PiecedBody {
  private readonly rest: Mesh;
  private readonly pieces = new Map<BodyPiece, Mesh>();

  private constructor(private readonly part: Mesh) {
    this.rest = borrow(part);
  }

  /** Undefined for a body that is drawn at once, as nearly always. */
  static of({ pieces, parts }: MeshRenderer): PiecedBody | undefined {
    if (!pieces.some(isThin)) return undefined;
    let body = bodies.get(parts[0]);
    if (!body) bodies.set(parts[0], (body = new PiecedBody(parts[0])));
    return body;
  }

  /** `picture` counts up with each picture; `eye`: where the camera is. */
  dress({ pieces, sharedMaterial }: MeshRenderer, picture: number, eye: Vector3): Mesh[] {
    // Marks and shades on something are there or not.
    const isPainted = isMark({ sharedMaterial });
    const thin = pieces.filter(isPainted ? isHalfGone : isThin);
    this.leaveOut(thin);
    return [
      ...dressPart(this.rest, sharedMaterial, picture),
      ...(isPainted ? [] : thin).flatMap((piece) => {
        const passes = dressPart(this.partOf(piece), glassOf(sharedMaterial, piece.opacity), picture);
        drawFarFirst(passes, metresTo(piece, eye));
        return passes;
      }),
    ];
  }

  private leaveOut(thin: readonly BodyPiece[]): void {
    const { geometry } = this.rest;
    geometry.clearGroups();
    let at = 0;
    for (const { first, count } of thin) {
      if (first > at) geometry.addGroup(at, first - at, 0);
      at = first + count;
    }
    geometry.addGroup(at, geometry.index!.count - at, 0);
  }

  private partOf(piece: BodyPiece): Mesh {
    let part = this.pieces.get(piece);
    if (part) return part;
    this.pieces.set(piece, (part = borrow(this.part)));
    part.geometry.setDrawRange(piece.first, piece.count);
    return part;
  }
}
