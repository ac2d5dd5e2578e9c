import { StageReport, stageWords } from "../../../account/StageReport.ts";
import { UmengPlatform } from "../../../account/UmengPlatform.ts";
import { UserData } from "../../../account/UserData.ts";
import { timer } from "../../../engine/time/timer.ts";

/** Reports each attempt at a crystal machine to the analytics once. The tutorial isn't reported. */
export class MachineTryReport {
  /** Game time at which the attempt began; undefined after the report. */
  private start: number | undefined;

  begin(skinId: number): void {
    this.start = timer.now;
    StageReport.qte_character = String(skinId);
  }

  /** `complete`: the machine is full, which ends the streak. */
  succeed(complete = false): void {
    this.tell("qte_success", stageWords.qteDone, 1);
    if (complete) StageReport.qte_round = 0;
  }

  fail(): void {
    if (this.tell("qte", stageWords.qteFailed, StageReport.qte_round > 0 ? 2 : 1)) StageReport.qte_round = 0;
  }

  private tell(event: string, result: string, kind: number): boolean {
    if (this.start === undefined || UserData.instance.isnoviciate) return false;
    StageReport.qte_time = (timer.now - this.start) / 1000;
    StageReport.qte_result = result;
    this.start = undefined;
    UmengPlatform.trackEvent(event, StageReport.getQteData(kind));
    StageReport.QteDataReset();
    return true;
  }
}
