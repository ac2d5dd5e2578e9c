import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { countCaught } from "../countCaught.ts";
import { isNearPlayersCatcher } from "../isNearPlayersCatcher.ts";

/** Metres within which the player's catcher is at its heels. */
const AT_HEELS = 28;
/** ms for which it runs as fast as ever, what it loses of its speed in each second after that, and at the most. */
const FRESH = 7000;
const LOSES = 0.02;
const MOST = 0.4;
/** How quickly it gets its breath back: whoever runs after it shall see that it was worth it. */
const RECOVERS = 1;
/** How much sooner for each friend that the player has turned: the last chase isn't the longest. */
const SOONER = 0.35;
/** ms of running that a burst is worth, and after which there is no breath left for one. */
const BURST = 6000;
const SPENT = 8000;

/** Whoever runs from the player's catcher tires little by little, and recovers slowly: a hunt that isn't lost ends with a blow. */
export class Weariness {
  /** ms */
  private hunted = 0;
  private share = 0;

  constructor(private readonly entity: GameEntity) {}

  /** Called in each tick. */
  update(isHunted: boolean): void {
    const { attrSystem, stateSystem } = this.entity;
    const runs = isHunted && stateSystem.isMove && isNearPlayersCatcher(this.entity, AT_HEELS);
    this.hunted = Math.max(0, Math.min(this.hunted + matchTimer.delta * (runs ? 1 + SOONER * countCaught(this.entity) : -RECOVERS), FRESH + (MOST / LOSES) * 1000));
    const share = (Math.max(0, this.hunted - FRESH) / 1000) * LOSES;
    attrSystem.speedPer += this.share - share;
    this.share = share;
  }

  /** Whether it has the breath to run faster for a moment. It takes some: nobody gets away from the player by one burst after another. */
  burst(): boolean {
    if (!isNearPlayersCatcher(this.entity, AT_HEELS)) return true;
    if (this.hunted > SPENT) return false;
    this.hunted += BURST;
    return true;
  }

  /** Fear gives wings to who was struck. */
  forget(): void {
    this.hunted = 0;
  }
}
