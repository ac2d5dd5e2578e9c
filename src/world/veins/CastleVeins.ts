import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Veins3D } from "../../engine/space/Veins3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { Match } from "../Match.ts";
import { growVeins } from "./growVeins.ts";
import { wayOnFloor } from "./wayOnFloor.ts";

/** Colour of the crystals' light. */
export const VEIN_COLOUR = "#8a6cff";
/** Time in which the veins fade in or out, in ms. */
const FADE_TIME = 1200;
/** Smallest distance between the starts of two veins, in metres. */
const START_DISTANCE = 9;
/** Distance from the characters' start positions to the veins before them, in metres. */
const FORWARD_DISTANCE = 3;

/** Places right before the start positions of hiders and catcher, who look at each other. */
function beginnings({ bossMonsterEntities: [catcher], mapId }: Match): readonly Vector3[] {
  const tables = ConfigMgr.instance;
  const hall = new Vector3(...tables.getSceneInfoCfgByKey(tables.getSceneAiRolePlaceKey(mapId)!).position);
  const gallery = catcher.bornPosData.pos;
  const way = gallery.clone().sub(hall).setY(0).setLength(FORWARD_DISTANCE);
  return [hall.add(way), gallery.clone().sub(way)];
}

/** Starts of veins in all rooms, with a distance between them. */
function everywhere(match: Match): readonly Vector3[] {
  const tables = ConfigMgr.instance;
  const patrols = tables
    .getScenePatrolPointBossKey(match.mapId)!
    .flatMap((key) => tables.getSceneInfoCfgByKey(key).PathPoint);
  const marked = [...match.machines, ...match.hidePoints].map(({ checkPos }): Vector3 => checkPos);
  const kept: Vector3[] = [];
  for (const place of [...beginnings(match), ...marked, ...patrols.map(({ position }) => new Vector3(...position))]) {
    if (kept.every((other) => other.distanceTo(place) >= START_DISTANCE)) kept.push(place);
  }
  return kept;
}

/** Veins in the castle's floor. They lead from all rooms to the nearest of some places. */
export class CastleVeins {
  private readonly veins = new Veins3D("veins", VEIN_COLOUR);
  private goals: readonly Vector3[] = [];

  constructor(private readonly match: Match) {
    match.mapMgr.scene3d.addChild(this.veins);
  }

  /** Changes the places. The floor is dark until all new paths have been found. */
  leadTo(goals: readonly Vector3[]): void {
    if (goals.length === this.goals.length && goals.every((goal) => this.goals.includes(goal))) return;
    this.goals = goals;
    matchTimer.clearAll(this);
    this.fade(0);
    if (!goals.length) return;
    const from = everywhere(this.match);
    const ways: Vector3[][] = [];
    // One path a tick, since a search is slow.
    matchTimer.frameLoop(1, this, () => {
      if (ways.length < from.length) return void ways.push(this.wayFrom(from[ways.length]));
      if (this.veins.strength > 0) return;
      matchTimer.clearAll(this);
      this.veins.show(growVeins(ways));
      this.fade(1);
    });
  }

  /** The path to the nearest place. */
  private wayFrom(place: Vector3): Vector3[] {
    const paths = this.goals.map((goal) => NavMgr.instance.findPath(place, goal));
    const [nearest] = paths.filter(({ success }) => success).sort((a, b) => a.distance - b.distance);
    const way = nearest ? wayOnFloor(nearest.pathPoints) : [];
    for (const path of paths) path.recover();
    return way;
  }

  private fade(strength: number): void {
    matchTweens.stopAll(this.veins);
    matchTweens.to(this.veins, { strength }, FADE_TIME);
  }
}
