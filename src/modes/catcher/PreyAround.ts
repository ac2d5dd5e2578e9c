import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";

/** Metres within which prey can be chased, and a skill is worth it. */
const CHASE = 12;

/** Who has just got the last blow still stands for a moment. */
function isPrey({ stateSystem: { isUp, isHide, isComingOut, isTransparent }, attrSystem }: GameEntity): boolean {
  return isUp && attrSystem.healthPoint > 0 && (!isHide || isComingOut) && !isTransparent;
}

/** What the player's catcher can know of the prey around it. */
export class PreyAround {
  constructor(private readonly match: Match) {}

  /** On the same floor. */
  near(metres: number): GameEntity[] {
    return this.match.playerCampEntities.filter((hider) => isPrey(hider) && this.isWithin(metres, hider));
  }

  sees(metres = CHASE, isMeant: (hider: GameEntity) => boolean = () => true): boolean {
    const eyes = eyesOf(this.match.roleEntity);
    return this.near(metres).some((hider) => hider.model.active && isMeant(hider) && hasFreeView(eyes, hider));
  }

  /** `FallenPrey` tells what to do with it. */
  get isDownNear(): boolean {
    return nearestFallen(this.match.roleEntity, CHASE) !== undefined;
  }

  get isDownElsewhere(): boolean {
    return !this.isDownNear && this.match.playerCampEntities.some(({ stateSystem: { isDown, isAbsorb, isBeTreat } }) => isDown && !isAbsorb && !isBeTreat);
  }

  get isChased(): boolean {
    return this.sees() && !this.isDownNear;
  }

  /** Nobody stands or lies near. */
  get isGone(): boolean {
    return !this.match.playerCampEntities.some((hider) => !hider.stateSystem.isHide && !hider.stateSystem.isOut && this.isWithin(CHASE, hider));
  }

  private isWithin(metres: number, { transform }: GameEntity): boolean {
    return isInReach(transform.position, this.match.roleEntity.transform.position, metres);
  }
}
