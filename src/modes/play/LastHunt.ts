import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** ms between two looks. */
const LOOK = 100;
/** ms for which the player still runs from a hunter that has lost him, and for which he fears it; metres from which he runs for as long as that. */
const RUNS_ON = 4000;
const FEARS = 15_000;
const HEELS = 12;
/** ms for which it's news that he has got away. */
const NEWS = 8000;

/** Who is after the player, or was a moment ago: it loses him and finds him again. */
export class LastHunt {
  private last: GameEntity | undefined;
  private at = -Infinity;
  /** When he last ran for his life. */
  private ranAt = -Infinity;

  constructor(private readonly match: Match) {
    matchTimer.loop(LOOK, this, this.look);
  }

  /** Whom he runs from, or wouldn't want to meet again so soon. */
  get hunter(): GameEntity | undefined {
    return this.age < FEARS && this.last?.inScene ? this.last : undefined;
  }

  /** He runs for his life. */
  get isOn(): boolean {
    const { hunter, age } = this;
    return hunter !== undefined && (age < RUNS_ON || roughWay(hunter.transform.position, this.match.roleEntity.transform.position) < HEELS);
  }

  /** Hardly a moment ago he ran for his life, and has got away. */
  get isOver(): boolean {
    return !this.isOn && this.hunter !== undefined && matchTimer.now - this.ranAt < NEWS;
  }

  private get age(): number {
    return matchTimer.now - this.at;
  }

  private look(): void {
    const hunter = hunterOf(this.match.roleEntity);
    if (hunter) [this.last, this.at] = [hunter, matchTimer.now];
    if (this.isOn) this.ranAt = matchTimer.now;
  }
}
