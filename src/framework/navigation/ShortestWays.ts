import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CornerLegs } from "./CornerLegs.ts";
import { FloorCorners } from "./FloorCorners.ts";
import type { FloorGraph } from "./FloorGraph.ts";
import { type FloorPlace, Outlook } from "./Outlook.ts";
import { WaryWays } from "./WaryWays.ts";

/** Lengthens a way by a triangle. Who turns back at once needn't have gone there. */
function enter(way: number[], node: number): void {
  if (way.at(-2) === node) way.pop();
  else if (way.at(-1) !== node) way.push(node);
}

/** Finds the shortest ways over a floor. They bend only at its corners, so it goes from corner to corner. */
export class ShortestWays {
  private readonly corners: FloorCorners;
  private readonly legs: CornerLegs;
  private readonly wary: WaryWays;
  private readonly fromStart: Outlook;
  private readonly fromTarget: Outlook;

  constructor(graph: FloorGraph) {
    this.corners = new FloorCorners(graph);
    this.fromStart = new Outlook(graph, this.corners);
    this.fromTarget = new Outlook(graph, this.corners);
    this.legs = new CornerLegs(this.corners, this.fromStart);
    this.wary = new WaryWays(this.corners.vertices.map((vertex) => graph.vertices[vertex]), this.legs);
  }

  /** The triangles to cross, the first and the last one too; none when no way leads there. Round those who are `avoided` it may be longer. */
  find(start: FloorPlace, target: FloorPlace, avoided: readonly Vector3[] = []): readonly number[] {
    const { fromStart, fromTarget } = this;
    fromStart.lookFrom(start, target);
    const straight = fromStart.indexOf(this.corners.count);
    if (straight >= 0 && !avoided.length) return fromStart.wayTo(straight);
    fromTarget.lookFrom(target);
    const corners = this.wary.find(fromStart, fromTarget, avoided);
    return corners ? this.join(corners) : [];
  }

  /** The triangles on the way over some corners. */
  private join(corners: readonly number[]): readonly number[] {
    const way: number[] = [];
    for (let i = 0; i <= corners.length; i++) {
      const leg = this.leg(corners[i - 1], corners[i]);
      if (i > 0) {
        const fan = this.corners.nodes[corners[i - 1]];
        const end = fan.indexOf(leg[0]);
        for (let k = fan.indexOf(way.at(-1)!); k !== end; k += Math.sign(end - k)) enter(way, fan[k]);
      }
      for (const node of leg) enter(way, node);
    }
    return way;
  }

  /** The triangles on the straight way between two corners; without one of them from the start, or to the target. */
  private leg(from: number | undefined, to: number | undefined): readonly number[] {
    const { fromStart, fromTarget, legs } = this;
    if (from === undefined) return fromStart.wayTo(fromStart.indexOf(to ?? this.corners.count));
    if (to === undefined) return fromTarget.wayTo(fromTarget.indexOf(from)).reverse();
    return legs.between(from, to);
  }
}
