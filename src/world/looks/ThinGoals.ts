import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { bodiesOf } from "./bodiesOf.ts";
import { GLASS } from "./opacities.ts";
import type { ThinThings } from "./ThinThings.ts";
import { TOUCHES, type Vantage } from "./Vantage.ts";

/** Metres from the camera from which the grail would lie over the whole picture: it is large and dazzles. */
const DAZZLES = 2.2;
/** Metres from the place of a goal to its outermost parts. */
const REACH = 2;

/** How their bodies are lit; what else belongs to them shines. */
const SOLID: ReadonlySet<string> = new Set(["lit", "metal"]);

const isSolid = ({ sharedMaterial: { lighting } }: MeshRenderer): boolean => SOLID.has(lighting);

/** Thins out what one goes to: machines, props that float about, the grail, and the leaves of the gate. */
export class ThinGoals {
  private props: readonly Node3D[] = [];
  private goals: readonly Node3D[] = [];

  constructor(
    private readonly map: MapMgr,
    private readonly vantage: Vantage,
    private readonly thin: ThinThings,
  ) {}

  /** Called before each look round: they come and go. */
  begin(): void {
    const { gameMgr, curMap } = this.map;
    const machines = gameMgr.machines.flatMap(({ sp, ismachine }) => (ismachine ? sp : []));
    this.props = gameMgr.props.flatMap((prop) => (prop.canPick() && prop.sp ? prop.sp : []));
    this.goals = [...machines, ...this.props, ...curMap.gate.doors, curMap.portal];
  }

  /** Shows the player. Of what that one stands before only those parts thin out that hang between, as loose crystals. */
  clearPlayer(places: readonly Vector3[]): void {
    const { vantage } = this;
    const far = vantage.metresTo(vantage.feet) + REACH;
    const goals = this.goals.filter(({ transform }) => vantage.metresTo(transform.position) < far);
    const isBeyond = ({ transform }: Node3D): boolean => vantage.isBeyond(transform.position);
    this.clear(vantage.eye, places, goals.filter((goal) => !isBeyond(goal)));
    for (const body of goals.filter(isBeyond).flatMap(bodiesOf)) if (isSolid(body) && body.countHidden(vantage.eye, places)) this.thin.add(body, GLASS);
  }

  /** Shows who stands behind them. `places`: of a body. */
  clear(from: Vector3, places: readonly Vector3[], goals = this.goals): void {
    const { eye } = this.vantage;
    for (const goal of goals) {
      const place = goal.transform.position;
      if (Math.hypot(place.x - from.x, place.z - from.z) > REACH + from.distanceTo(places[0])) continue;
      const bodies = bodiesOf(goal);
      const touches = goal === this.map.curMap.portal ? DAZZLES : TOUCHES;
      const hides = bodies.some((body) => isSolid(body) && body.countHidden(from, places));
      for (const body of bodies) {
        const isAtHand = this.vantage.metresTo(place) < REACH + touches && body.distanceTo(eye) < touches;
        if (isAtHand || (hides && isSolid(body))) this.thin.add(body, GLASS);
      }
    }
  }

  /** The same of who will be seen from there soon. What one runs to stays. */
  clearSoon(from: Vector3, places: readonly Vector3[]): void {
    this.clear(from, places, this.goals.filter(({ transform }) => !this.vantage.isBeyond(transform.position)));
  }

  /** Whoever fell stands in the midst of its own props when it is up again. */
  clearProps(places: readonly Vector3[]): void {
    for (const body of this.props.flatMap(bodiesOf)) {
      if (isSolid(body) && body.countHidden(this.vantage.eye, places)) this.thin.add(body, GLASS);
    }
  }
}
