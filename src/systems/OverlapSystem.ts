import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { NavMgr } from "../framework/navigation/NavMgr.ts";
import { GlobalSystem } from "./GlobalSystem.ts";

/** Squared metres below which two characters stand in each other. */
const TOUCHING = 0.5;

/** Metres between two bodies that stand side by side, and metres a tick by which somebody gives way. */
const APART = 0.55;
const STEP = 0.015;

/** Who hides, waits for its turn or has died stands in nobody's way. */
const hasBody = ({ inScene, checkOb }: GameEntity): boolean => inScene && checkOb;

/** A computer character that stands about in another one steps aside, along the floor. */
function giveWay({ isMainRole, curAniName, transform }: GameEntity, other: GameEntity): void {
  if (isMainRole || curAniName !== AnimationTable.role.stand.name) return;
  const place = transform.position;
  const away = place.clone().sub(other.transform.position).setY(0);
  if (away.length() >= APART) return;
  if (!away.length()) away.copy(transform.right);
  const next = NavMgr.instance.step(place, place.clone().add(away.setLength(STEP)));
  if (next) transform.position = next;
}

/** Measures every pair of characters once a tick, and draws those apart who stand in each other. */
export class OverlapSystem extends GlobalSystem {
  private entities: readonly GameEntity[] = [];
  private distances: number[][] = [];

  /** In the order of `_globalIndex`; who joins the list later counts too. */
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

  /** Squared metres; undefined for a pair that was never measured. */
  getPairDisSq(a: GameEntity, b: GameEntity): number | undefined {
    const [high, low] = a._globalIndex > b._globalIndex ? [a, b] : [b, a];
    return this.distances[high._globalIndex]?.[low._globalIndex];
  }

  private noteOverlap(a: GameEntity, b: GameEntity, distance: number): void {
    if (distance < TOUCHING && hasBody(a) && hasBody(b)) {
      a.addOverLap(b._globalIndex);
      b.addOverLap(a._globalIndex);
      giveWay(a, b);
      giveWay(b, a);
    } else {
      a.removeOverLap(b._globalIndex);
      b.removeOverLap(a._globalIndex);
    }
  }
}
