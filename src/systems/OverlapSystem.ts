import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { NavMgr } from "../framework/navigation/NavMgr.ts";
import { GlobalSystem } from "./GlobalSystem.ts";

/** Squared distance at which two characters overlap, in square metres. */
const OVERLAP_DISTANCE_SQUARED = 0.5;

/** Distance at which two bodies stand side by side, in metres. */
const BODY_DISTANCE = 0.55;
/** Speed of stepping aside, in metres a tick. */
const SIDESTEP_SPEED = 0.015;

/** Hidden, waiting and dead characters have no body to collide with. */
const hasBody = ({ inScene, checkOb }: GameEntity): boolean => inScene && checkOb;

/** Moves a standing computer character out of another one, along the floor. */
function stepAside({ isMainRole, curAniName, transform }: GameEntity, other: GameEntity): void {
  if (isMainRole || curAniName !== AnimationTable.role.stand.name) return;
  const place = transform.position;
  const away = place.clone().sub(other.transform.position).setY(0);
  if (away.length() >= BODY_DISTANCE) return;
  if (!away.length()) away.copy(transform.right);
  const next = NavMgr.instance.step(place, place.clone().add(away.setLength(SIDESTEP_SPEED)));
  if (next) transform.position = next;
}

/** Measures the distances between all characters in each tick, and separates those that overlap. */
export class OverlapSystem extends GlobalSystem {
  private entities: readonly GameEntity[] = [];
  private distances: number[][] = [];

  /** In the order of `_globalIndex`. Characters may be added to the list later. */
  setEntities(entities: readonly GameEntity[]): void {
    this.entities = entities;
  }

  override update(): void {
    const { entities } = this;
    const places = entities.map(({ transform }) => transform.position);
    for (let i = 0; i < entities.length; i++) {
      const row = (this.distances[i] ??= []);
      for (let j = 0; j < i; j++) {
        row[j] = places[i].distanceToSquared(places[j]);
        this.noteOverlap(entities[i], entities[j], row[j]);
      }
    }
  }

  /** Squared distance in square metres; undefined before the first measurement. */
  getPairDisSq(a: GameEntity, b: GameEntity): number | undefined {
    const [high, low] = a._globalIndex > b._globalIndex ? [a, b] : [b, a];
    return this.distances[high._globalIndex]?.[low._globalIndex];
  }

  private noteOverlap(a: GameEntity, b: GameEntity, distance: number): void {
    if (distance < OVERLAP_DISTANCE_SQUARED && hasBody(a) && hasBody(b)) {
      a.addOverLap(b._globalIndex);
      b.addOverLap(a._globalIndex);
      stepAside(a, b);
      stepAside(b, a);
    } else {
      a.removeOverLap(b._globalIndex);
      b.removeOverLap(a._globalIndex);
    }
  }
}
