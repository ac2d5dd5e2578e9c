import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

type PatrolPoint = PatrolRow["PathPoint"][number];

/** Where a point leads that names no other. */
const SECOND = 1;
/** Metres */
const HERE = 1;

/** Share of its points that are far. */
const FAR = 0.4;
/** Metres from which it turns away from the player while a match begins calmly, and ticks between two looks. */
const SHY = 15;
const LOOK = 15;

const placeOf = ({ position }: PatrolPoint): Vector3 => new Vector3(...position);

/** Goes its rounds: to any of their points, and from there on as they lead. */
export class PatrolAction extends CatcherWalkAction {
  private readonly patrolPathCfg = this.slot("PatrolPathCfg");
  /** The one that it walks to. */
  protected point = 0;

  override enter(): void {
    this.point = this.getSuitAnglePoint();
  }

  override execute(): BTStatus {
    if (this.keepsAway && matchTimer.frame % LOOK === 0 && !this.leadsAway(this.point)) {
      this.enter();
      this.checkPath();
    }
    return super.execute();
  }

  protected override goal(): Vector3 {
    return placeOf(this.points[this.point]);
  }

  protected override arrive(): BTStatus {
    this.addPatrolPoint();
    return BTStatus.Running;
  }

  protected get points(): readonly PatrolPoint[] {
    return this.patrolPathCfg.value!.PathPoint;
  }

  /** Where it begins: not where it stands, since no way leads there. */
  private getSuitAnglePoint(): number {
    const places = this.keepsAway ? this.farPoints() : [...this.points.keys()];
    const point = places[Math.floor(random.next() * places.length)];
    return this.entity.transform.position.distanceTo(placeOf(this.points[point])) < HERE ? this.after(point) : point;
  }

  /** The player has to find a crystal first. */
  private get keepsAway(): boolean {
    return this.match.gameMgr.calm.isOn;
  }

  /** Those farthest from the player to which it gets without meeting him; the very farthest, if it has to. */
  private farPoints(): number[] {
    const player = this.match.gameMgr.roleEntity.transform.position;
    const metres = this.points.map((point) => roughWay(player, placeOf(point)));
    const farthestFirst = [...metres.keys()].sort((a, b) => metres[b] - metres[a]);
    const away = farthestFirst.filter((point) => this.leadsAway(point));
    return away.length ? away.slice(0, Math.ceil(metres.length * FAR)) : farthestFirst.slice(0, 1);
  }

  /** The player is far, or farther from that point than it is itself. */
  private leadsAway(point: number): boolean {
    const player = this.match.gameMgr.roleEntity.transform.position;
    const own = this.entity.transform.position;
    const place = placeOf(this.points[point]);
    return roughWay(player, own) > SHY || roughWay(own, place) < roughWay(player, place);
  }

  /** The point to which another one leads. */
  protected after(point: number): number {
    return this.points[point].nextPoint[0] || SECOND;
  }

  /** Goes on to the next point; without one it stays. */
  private addPatrolPoint(): void {
    const next = this.after(this.point);
    if (next >= this.points.length) return;
    this.point = next;
    this.checkPath();
  }
}
