import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import type { PlayerIconInfo } from "./PlayerIconInfo.ts";

/** Statistics of a character in one match. */
export class RoundStats {
  declare roleData: PlayerIconInfo;

  Strike = 0;
  cureNum = 0;
  /** Times that it was knocked down. */
  collapseNum = 0;
  /** Time for which it kept the catcher busy, in ms. */
  pinMonsterTime = 0;
  /** Fallen hiders that it rescued. */
  rescueNum = 0;
  tranferNum = 0;
  /** Hits that it landed. */
  hitCount = 0;
  /** Health that it took with them. */
  damageNum = 0;
  /** Characters that it knocked down. */
  hitDownNum = 0;
  /** Health that it lost. */
  damageTaken = 0;
  /** Charges of a catcher. @agreed */
  chargeNum = 0;
  /** Quarters of machines that it filled. */
  crystalNum = 0;
  /** Hits on hiders that worked at a machine. */
  breakNum = 0;
  mainRoleHideNum = 0;
  /** @agreed */
  puppetNum = 0;
  /** Hits that it landed with props. */
  contain = 0;
  /** Attacks, with misses. */
  attkNum = 0;
  beAbsorbNum = 0;

  flag_tryHiding = false;
  /** It was hit after it had tried to hide. */
  flag_hitWithHiding = false;
  /** It fell and wasn't rescued. */
  flag_failNoTreat = false;

  static create(): RoundStats {
    const stats = pool.take("RoundStats", () => new RoundStats());
    stats.reset();
    return stats;
  }

  recover(): void {
    pool.give("RoundStats", this);
  }

  /** Resets all but `roleData`. */
  reset(): void {
    assign<RoundStats>(this, new RoundStats());
  }
}
