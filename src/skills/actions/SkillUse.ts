import type { SkillRow } from "../../core/tables/skill.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";

/** One use of a skill, with a clock of its own. */
export class SkillUse {
  readonly row: SkillRow;
  private readonly start = matchTimer.now;

  constructor(readonly record: BuffRecord) {
    this.row = record.skillCfg!;
  }

  /** ms since the start */
  get age(): number {
    return matchTimer.now - this.start;
  }

  /** Waits until that many ms have passed since the start. Never answers after `stop`, nor after the match. */
  at(ms: number): Promise<void> {
    return matchTimer.wait(Math.max(0, ms - this.age), this);
  }

  /** Nothing more comes of it. */
  stop(): void {
    matchTimer.clearAll(this);
  }
}
