import { debugLog } from "../core/debugLog.ts";
import { ReportedAction } from "../core/ReportedAction.ts";

type Report = Record<string, string | number>;

/** Values defined by the analytics service. */
export const stageWords = {
  catcherMode: "catcher",
  hiderMode: "hider",
  won: "win",
  lost: "caught",
  qteDone: "success",
  qteFailed: "fail",
};

const actions: Readonly<Record<ReportedAction, string>> = {
  [ReportedAction.fall]: stageWords.lost,
  [ReportedAction.convert]: "converted",
  [ReportedAction.rescue]: "rescue",
  [ReportedAction.pull]: "pull",
  [ReportedAction.hide]: "hide",
  [ReportedAction.strike]: "attack",
  [ReportedAction.skill]: "skill",
};

/** Analytics data of the current match. Screens set the fields and send the reports. */
export const StageReport = {
  qte_result: "",
  /** In seconds. */
  qte_time: -1,
  qte_character: "",
  /** Number of tries in the current series. */
  qte_round: -1,

  stage_s_map: "",
  stage_s_mode: "",
  stage_s_character: "",
  /** Ids of carried goods, each followed by a comma. */
  stage_s_item: "",

  stage_e_result: "",
  /** In seconds. */
  stage_e_time: -1,
  stage_e_character: "",
  stage_e_mode: "",
  /** Share of repaired machines, as text. */
  stage_e_water_progress: "",
  stage_e_survivor: -1,

  QteDataReset(): void {
    this.qte_result = this.qte_character = "";
    this.qte_time = -1;
  },

  StageStartDataReset(): void {
    this.stage_s_map = this.stage_s_mode = this.stage_s_character = this.stage_s_item = "";
  },

  StageEndDataReset(): void {
    this.stage_e_result = this.stage_e_character = this.stage_e_water_progress = "";
    this.stage_e_time = this.stage_e_survivor = -1;
  },

  /** Kind 2 includes the number of tries. */
  getQteData(kind = 1): Report {
    const { qte_result, qte_time, qte_character, qte_round } = this;
    return logged("QteData", { qte_result, qte_time, qte_character, ...(kind === 2 && { qte_round }) });
  },

  getStageStartData(): Report {
    const { stage_s_map, stage_s_mode, stage_s_character, stage_s_item } = this;
    const item = stage_s_item ? { stage_s_item } : undefined;
    return logged("StageStartData", { stage_s_map, stage_s_mode, stage_s_character, ...item });
  },

  /** Kind 2 (lost as a hider) includes the machines, kind 3 (lost as the catcher) the remaining hiders. */
  getStageEndData(kind = 1): Report {
    const { stage_e_result, stage_e_time, stage_e_character, stage_e_mode } = this;
    return logged("StageEndData", {
      stage_e_result,
      stage_e_time,
      stage_e_character,
      stage_e_mode,
      ...(kind === 2 && { stage_e_water_progress: this.stage_e_water_progress }),
      ...(kind === 3 && { stage_e_survivor: this.stage_e_survivor }),
    });
  },

  /** An action of a character. `value`: id of its skin. `result`: 0 for a failure, -1 for none. */
  getActionData(kind: ReportedAction, _flag: unknown, value: string | number, result = -1): Report {
    const mode = this.stage_s_mode === stageWords.catcherMode ? stageWords.catcherMode : stageWords.hiderMode;
    const outcome = result === 0 ? stageWords.qteFailed : stageWords.qteDone;
    return logged("ActionData", {
      action: actions[kind],
      mode,
      character: String(value),
      ...(result !== -1 && { result: outcome }),
    });
  },
};

function logged(name: string, report: Report): Report {
  debugLog(`友盟：${name}`, report);
  return report;
}
