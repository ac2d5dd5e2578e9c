import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import type { Match } from "../../world/Match.ts";

/** ms after its circle in which somebody has only just become a puppet, or is helped up. */
const SURELY = 300;

/** Tells the player's catcher that somebody has outlasted its circle: else a prisoner would be gone without a word. */
export class LostPrisoners {
  /** When each was last seen in the circle. */
  private readonly heldAt = new Map<GameEntity, number>();

  constructor(private readonly match: Match) {}

  /** Called in each tick. Whether somebody has got away at this moment. */
  look(): boolean {
    const { now } = matchTimer;
    const lost = this.match.playerCampEntities.filter((hider) => {
      const { isAbsorb, isDown, isBeTreat } = hider.stateSystem;
      if (isAbsorb) this.heldAt.set(hider, now);
      if (isAbsorb || now - (this.heldAt.get(hider) ?? now) < SURELY) return false;
      return this.heldAt.delete(hider) && isDown && !isBeTreat;
    });
    for (const { roleData } of lost) announce(this.match, { name1: roleData.getName(), desc1: "撑过了法阵，没变成木偶", headType: 1 });
    return lost.length > 0;
  }
}
