import type { CornerLegs } from "./CornerLegs.ts";
import { CornerWalk } from "./CornerWalk.ts";
import type { Outlook } from "./Outlook.ts";

/** Corners from which ways are counted, to find out where most lead along. */
const SAMPLES = 12;
/** Metres that count as none. */
const NONE = 1e-9;

/** The corners that somebody sees, and the metres to each. */
type Sight = Pick<Outlook, "count" | "found" | "metres">;

/** All corners, those first by which most ways lead. */
function busiestFirst(walk: CornerWalk, count: number): number[] {
  const ways = new Float64Array(count);
  for (let start = 0; start < count; start += Math.ceil(count / SAMPLES)) {
    const onward = new Float64Array(count).fill(1);
    walk.start(start, () => true);
    for (const corner of walk.order.reverse()) {
      ways[corner] += onward[corner] * (count - onward[corner]);
      if (walk.before[corner] >= 0) onward[walk.before[corner]] += onward[corner];
    }
  }
  return Array.from(ways.keys()).sort((a, b) => ways[b] - ways[a]);
}

/** Knows all shortest ways from corner to corner. Each corner knows those to some hubs: any two share a hub that lies on the way between them. */
export class Hubs {
  /** For each corner its hubs, the metres to them, and the next corner on the way there. */
  private readonly hubs: number[][];
  private readonly metres: number[][];
  private readonly nexts: number[][];
  /** From each hub to the target, and the last corner on that way. */
  private readonly toTarget: Float64Array;
  private readonly lasts: Int32Array;

  constructor(legs: CornerLegs) {
    const count = legs.first.length - 1;
    const lists = () => Array.from({ length: count }, (): number[] => []);
    [this.hubs, this.metres, this.nexts] = [lists(), lists(), lists()];
    this.toTarget = new Float64Array(count);
    this.lasts = new Int32Array(count);
    const walk = new CornerWalk(legs);
    for (const hub of busiestFirst(walk, count)) {
      this.setTarget({ count: 1, found: [hub], metres: [0] });
      walk.start(hub, (corner, metres) => {
        if (this.metresFrom(corner) <= metres + NONE) return false;
        this.hubs[corner].push(hub);
        this.metres[corner].push(metres);
        this.nexts[corner].push(walk.before[corner]);
        return true;
      });
    }
  }

  /** From now on the target is where somebody sees these corners. */
  setTarget({ count, found, metres }: Sight): void {
    const { toTarget, lasts } = this;
    toTarget.fill(Infinity);
    for (let k = 0; k < count; k++) {
      const corner = found[k];
      const hubs = this.hubs[corner];
      const rest = this.metres[corner];
      const begin = metres[k];
      for (let i = 0; i < hubs.length; i++) {
        const hub = hubs[i];
        const far = begin + rest[i];
        if (far >= toTarget[hub]) continue;
        toTarget[hub] = far;
        lasts[hub] = corner;
      }
    }
  }

  /** The shortest way from a corner to the target; Infinity when there is none. */
  metresFrom(corner: number): number {
    const { toTarget } = this;
    const hubs = this.hubs[corner];
    const metres = this.metres[corner];
    let least = Infinity;
    for (let i = 0; i < hubs.length; i++) {
      const far = toTarget[hubs[i]] + metres[i];
      if (far < least) least = far;
    }
    return least;
  }

  /** The corners on the shortest way to the target from where somebody sees these; undefined when there is no way. */
  wayFrom({ count, found, metres }: Sight): number[] | undefined {
    let first = -1;
    let least = Infinity;
    for (let i = 0; i < count; i++) {
      const far = metres[i] + this.metresFrom(found[i]);
      if (far >= least) continue;
      least = far;
      first = found[i];
    }
    if (first < 0) return undefined;
    const rest = this.metresFrom(first);
    const hub = this.hubs[first].find((hub, i) => this.toTarget[hub] + this.metres[first][i] === rest)!;
    return [...this.wayToHub(first, hub), hub, ...this.wayToHub(this.lasts[hub], hub).reverse()];
  }

  /** The corners before the hub. */
  private wayToHub(corner: number, hub: number): number[] {
    const way: number[] = [];
    for (let at = corner; at !== hub; at = this.nexts[at][this.hubs[at].indexOf(hub)]) way.push(at);
    return way;
  }
}
