import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { GlobalSystem } from "./GlobalSystem.ts";

/** Squared metres below which two characters stand in each other. */
const TOUCHING = 0.5;

/** Who hides, waits for its turn or has died stands in nobody's way. */
const hasBody = ({ inScene, checkOb }: GameEntity): boolean => inScene && checkOb;

/** Measures every pair of characters once a tick. */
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
    } else {
      a.removeOverLap(b._globalIndex);
      b.removeOverLap(a._globalIndex);
    }
  }
}
