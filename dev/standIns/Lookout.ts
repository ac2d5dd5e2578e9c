import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";

/** Metres from which catchers are seen, and from which their steps tell where they are; height of a storey. */
const SIGHT = 22;
const EARSHOT = 9;
const STOREY = 3;
/** Metres from a character's feet up to its eyes. */
const EYES = 1.5;

export interface Threat {
  catcher: GameEntity;
  distance: number;
  isSeen: boolean;
}

/** What a player notices of the catchers: on the screen, and by their steps. */
export class Lookout {
  constructor(private readonly match: Match) {}

  /** The nearest first. */
  findThreats(): Threat[] {
    const place = this.match.roleEntity.transform.position;
    const threats: Threat[] = [];
    for (const catcher of this.match.monsterCampEntities) {
      if (catcher.isPause || !catcher.inScene || catcher.stateSystem.isDead) continue;
      const foe = catcher.transform.position;
      const distance = foe.distanceTo(place);
      if (distance > SIGHT) continue;
      const isHeard = distance < EARSHOT && Math.abs(foe.y - place.y) < STOREY;
      const isSeen = hasFreeView(place.clone().setY(place.y + EYES), catcher);
      if (isHeard || isSeen) threats.push({ catcher, distance, isSeen });
    }
    return threats.toSorted((a, b) => a.distance - b.distance);
  }
}
