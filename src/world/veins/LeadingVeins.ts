import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Veins3D } from "../../engine/space/Veins3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import type { Match } from "../Match.ts";
import { growVeins } from "./growVeins.ts";
import { wayOnFloor } from "./wayOnFloor.ts";

/** ms in which they begin to glow, and go dark. */
const FADE = 1200;
/** Metres between two places where veins begin. */
const APART = 3;

/** Places in all rooms, none right beside another. */
function everywhere({ machines, hidePoints, portal, mapId }: Match): Vector3[] {
  const tables = ConfigMgr.instance;
  const patrols = tables.getScenePatrolPointBossKey(mapId)!.flatMap((key) => tables.getSceneInfoCfgByKey(key).PathPoint);
  const places = [...machines, ...hidePoints, portal].map(({ checkPos }): Vector3 => checkPos);
  for (const { position } of patrols) places.push(new Vector3(...position));
  return places.filter((place, i) => places.findIndex((other) => other.distanceTo(place) < APART) === i);
}

/** Veins in the castle's floor that lead from everywhere to the nearest of some places. */
export class LeadingVeins {
  private readonly veins = new Veins3D("veins");
  private readonly from: readonly Vector3[];
  /** For each goal the ways from everywhere; they are found one by one. */
  private readonly ways = new Map<Vector3, (readonly Vector3[])[]>();
  private goals: readonly Vector3[] = [];

  constructor(private readonly match: Match) {
    this.from = everywhere(match);
    this.veins.strength = 0;
    match.mapMgr.scene3d.addChild(this.veins);
    matchTimer.frameLoop(1, this, this.findWay);
  }

  /** Those to other places go dark. */
  leadTo(goals: readonly Vector3[]): void {
    if (goals.length === this.goals.length && goals.every((goal) => this.goals.includes(goal))) return;
    this.goals = goals;
    for (const goal of goals) if (!this.ways.has(goal)) this.ways.set(goal, []);
    this.fade(0, () => matchTimer.frameLoop(1, this, this.grow));
  }

  /** One a tick: a long one takes a while. */
  private findWay(): void {
    for (const goal of this.goals) {
      const ways = this.ways.get(goal)!;
      if (ways.length < this.from.length) return void ways.push(wayOnFloor(this.from[ways.length], goal));
    }
  }

  /** Once all ways are known, and the hunt has begun. */
  private grow(): void {
    if (!this.match.mapMgr.curMap.bossIsShow) return;
    const ways = this.goals.map((goal) => this.ways.get(goal)!);
    if (ways.some(({ length }) => length < this.from.length)) return;
    matchTimer.clear(this, this.grow);
    const nearest = this.from.map((_, i) => ways.map((all) => all[i]).filter(({ length }) => length).sort((a, b) => a.length - b.length)[0] ?? []);
    this.veins.show(growVeins(nearest));
    this.fade(1);
  }

  private fade(strength: number, onDone?: () => void): void {
    matchTweens.stopAll(this.veins);
    matchTweens.to(this.veins, { strength }, FADE, { onDone });
  }
}
