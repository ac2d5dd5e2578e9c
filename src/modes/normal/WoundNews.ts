import { matchTimer } from "../../engine/time/matchTimer.ts";
import { announce } from "../../framework/match/announce.ts";
import { blowsToFell } from "../../systems/blowsToFell.ts";
import type { Match } from "../../world/Match.ts";

/** ms between two looks */
const LOOK = 200;

/** Tells a player who is struck how many blows more are too many: the ring round its head alone doesn't. */
export class WoundNews {
  private health = Infinity;
  /** The least that was told since the player was last healed: the same number again would only confuse. */
  private told = Infinity;

  constructor(private readonly match: Match) {
    matchTimer.loop(LOOK, this, this.look);
  }

  private look(): void {
    const { roleEntity, bossMonsterEntities: [hunter] } = this.match;
    const { healthPoint } = roleEntity.attrSystem;
    const isStruck = healthPoint < this.health && this.health < Infinity;
    if (healthPoint > this.health) this.told = Infinity;
    this.health = healthPoint;
    if (!isStruck || healthPoint <= 0 || !hunter) return;
    const blows = blowsToFell(roleEntity, hunter);
    if (blows >= this.told) return;
    this.told = blows;
    announce(this.match, { desc: `你被打中了，再挨${blows}下重击就会倒`, isself: true, type: 2 });
  }
}
