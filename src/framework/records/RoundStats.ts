import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import type { PlayerIconInfo } from "./PlayerIconInfo.ts";

/** What one character did and suffered in one match. */
export class RoundStats {
  /** Set by who creates the character. */
  declare roleData: PlayerIconInfo;

  Strike = 0;
  cureNum = 0;
  /** Was knocked down. */
  collapseNum = 0;
  /** ms for which it kept the catcher busy */
  pinMonsterTime = 0;
  /** Brought somebody back on its feet. */
  rescueNum = 0;
  tranferNum = 0;
  /** Hits landed, health taken with them, and characters knocked down. */
  hitCount = 0;
  damageNum = 0;
  hitDownNum = 0;
  /** Health lost. */
  damageTaken = 0;
  /** Charges of the catcher who has one. @agreed */
  chargeNum = 0;
  /** Quarters of machines filled. */
  crystalNum = 0;
  /** Hits on somebody who worked at a machine. */
  breakNum = 0;
  mainRoleHideNum = 0;
  /** @agreed */
  puppetNum = 0;
  /** Hits landed with props. */
  contain = 0;
  /** Attacks, whether they hit or not. */
  attkNum = 0;
  beAbsorbNum = 0;

  flag_tryHiding = false;
  /** Was hit after it had tried to hide. */
  flag_hitWithHiding = false;
  /** Fell, and nobody came. */
  flag_failNoTreat = false;

  static create(): RoundStats {
    const stats = pool.take("RoundStats", () => new RoundStats());
    stats.reset();
    return stats;
  }

  recover(): void {
    pool.give("RoundStats", this);
  }

  /** Everything but whose it is. */
  reset(): void {
    assign<RoundStats>(this, new RoundStats());
  }
}
