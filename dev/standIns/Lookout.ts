import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";

const SIGHT_DISTANCE = 22; // metres
const HEARING_DISTANCE = 9; // metres
/** Difference in height from which a catcher is on another storey, in metres. */
const STOREY_HEIGHT = 3;
/** Metres from a character's feet to its eyes. */
const EYE_HEIGHT = 1.5;

export interface Threat {
  catcher: GameEntity;
  distance: number;
  isSeen: boolean;
}

/** Finds the catchers that a player would see or hear. */
export class Lookout {
  constructor(private readonly match: Match) {}

  /** Noticed catchers, the nearest first. */
  findThreats(): Threat[] {
    const place = this.match.roleEntity.transform.position;
    const threats: Threat[] = [];
    for (const catcher of this.match.monsterCampEntities) {
      if (catcher.isPause || !catcher.inScene || catcher.stateSystem.isDead) continue;
      const foe = catcher.transform.position;
      const distance = foe.distanceTo(place);
      if (distance > SIGHT_DISTANCE) continue;
      const isHeard = distance < HEARING_DISTANCE && Math.abs(foe.y - place.y) < STOREY_HEIGHT;
      const isSeen = hasFreeView(place.clone().setY(place.y + EYE_HEIGHT), catcher);
      if (isHeard || isSeen) threats.push({ catcher, distance, isSeen });
    }
    return threats.toSorted((a, b) => a.distance - b.distance);
  }
}
