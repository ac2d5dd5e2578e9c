import type { SkillRow } from "../../core/tables/skill.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { SkillItem } from "../../framework/match/ItemService.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";

/** One use of a skill, with a clock of its own. One that nothing interrupts is kept among the match's items, and ends with them. */
export class SkillUse implements SkillItem {
  private isOver = false;
  readonly row: SkillRow;
  private readonly start = matchTimer.now;

  constructor(readonly record: BuffRecord) {
    this.row = record.skillCfg!;
  }

  /** ms since the start */
  get age(): number {
    return matchTimer.now - this.start;
  }

  /** Waits until that many ms have passed since the start. Never answers after `end`, nor after the match. */
  at(ms: number): Promise<void> {
    return matchTimer.wait(Math.max(0, ms - this.age), this);
  }

  update(): boolean {
    return !this.isOver;
  }

  /** Nothing more comes of it. */
  end(): void {
    this.isOver = true;
    matchTimer.clearAll(this);
  }
}
