import type { CornerLegs } from "./CornerLegs.ts";
import { NodeHeap } from "./NodeHeap.ts";
import type { Outlook } from "./Outlook.ts";

/** With more of them a search looks at fewer corners, but longer at each. */
const COUNT = 16;

/** A few corners far from each other, from which all ways are known: so a search knows how far it still is, at the least. */
export class Landmarks {
  /** For each corner the metres from every landmark; 0 where no way leads. */
  private readonly metres: Float64Array;
  /** The metres from each landmark to the target lie between these. */
  private readonly least = new Float64Array(COUNT);
  private readonly most = new Float64Array(COUNT);

  constructor(private readonly legs: CornerLegs) {
    const corners = legs.first.length - 1;
    this.metres = new Float64Array(corners * COUNT);
    let nearest = new Float64Array(corners).fill(Infinity);
    // Few legs may be a nook that leads nowhere.
    const legCounts = Array.from(nearest, (_, corner) => legs.first[corner + 1] - legs.first[corner]);
    let next = legCounts.indexOf(Math.max(...legCounts));
    for (let landmark = 0; landmark < (corners && COUNT); landmark++) {
      const metres = this.walkFrom(next);
      metres.forEach((far, corner) => (this.metres[corner * COUNT + landmark] = far));
      nearest = nearest.map((far, corner) => Math.min(far, metres[corner]));
      next = nearest.indexOf(Math.max(...nearest));
    }
  }

  /** From now on `metresFrom` tells of the place from which somebody has looked. */
  setTarget({ count, found, metres }: Outlook): void {
    const { least, most } = this;
    least.fill(-Infinity);
    most.fill(Infinity);
    for (let k = 0; k < count; k++) {
      const row = found[k] * COUNT;
      for (let i = 0; i < COUNT; i++) {
        const far = this.metres[row + i];
        if (far - metres[k] > least[i]) least[i] = far - metres[k];
        if (far + metres[k] < most[i]) most[i] = far + metres[k];
      }
    }
  }

  /** The way from a corner to the target isn't shorter. */
  metresFrom(corner: number): number {
    const { least, most, metres } = this;
    const row = corner * COUNT;
    let result = 0;
    for (let i = 0; i < COUNT; i++) {
      const far = metres[row + i];
      if (far - least[i] > result) result = far - least[i];
      if (most[i] - far > result) result = most[i] - far;
    }
    return result;
  }

  private walkFrom(start: number): Float64Array {
    const { first, to, metres } = this.legs;
    const reached = new Float64Array(first.length - 1).fill(Infinity);
    const open = new NodeHeap(reached);
    reached[start] = 0;
    open.push(start);
    while (!open.isEmpty) {
      const corner = open.pop();
      for (let leg = first[corner]; leg < first[corner + 1]; leg++) {
        const next = to[leg];
        const far = reached[corner] + metres[leg];
        if (far >= reached[next]) continue;
        const isOpen = reached[next] < Infinity;
        reached[next] = far;
        if (isOpen) open.update(next);
        else open.push(next);
      }
    }
    return reached.map((far) => (far < Infinity ? far : 0));
  }
}
