import type { SkillRow } from "../../core/tables/skill.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { SkillItem } from "../../framework/match/ItemService.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";

/** One use of a skill, with its own clock. */
export class SkillUse implements SkillItem {
  private isOver = false;
  readonly row: SkillRow;
  private readonly start = matchTimer.now;

  constructor(readonly record: BuffRecord) {
    this.row = record.skillCfg!;
  }

  /** Time since the start, in ms. */
  get age(): number {
    return matchTimer.now - this.start;
  }

  /** Waits until `ms` after the start. Never resolves after `end`, nor after the match. */
  at(ms: number): Promise<void> {
    return matchTimer.wait(Math.max(0, ms - this.age), this);
  }

  update(): boolean {
    return !this.isOver;
  }

  end(): void {
    this.isOver = true;
    matchTimer.clearAll(this);
  }
}
