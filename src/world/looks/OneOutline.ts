import type { BodyPiece } from "../../engine/space/BodyPiece.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Share by which an outline comes or goes in a tick. */
const STEP = 0.08;

/** Draws the edges of one thing at a time: of several, nobody could tell what stands where. */
export class OneOutline {
  private piece: BodyPiece | undefined;
  private readonly seen = new Set<BodyPiece>();

  /** The nearest of these from now on, but for walls. */
  choose(pieces: readonly BodyPiece[], place: Vector3): void {
    let nearest = Infinity;
    this.piece = undefined;
    for (const piece of pieces) {
      const distance = piece.box.distanceToPoint(place);
      if (piece.isJamb || distance >= nearest) continue;
      nearest = distance;
      this.piece = piece;
    }
  }

  /** Called in each tick. */
  step(): void {
    if (this.piece) this.seen.add(this.piece);
    for (const piece of this.seen) {
      piece.outline = Math.min(1, Math.max(0, piece.outline + (piece === this.piece ? STEP : -STEP)));
      if (!piece.outline) this.seen.delete(piece);
    }
  }
}
