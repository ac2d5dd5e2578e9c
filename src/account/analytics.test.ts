/*
 * Checks how `UmengPlatform` passes events on to the channel, and which fields `StageReport` puts
 * into the data of an event. The first test loads the module anew for each simulated start while
 * the device keeps its storage, so what the second start knows of the first comes from there. The
 * second test works on the static fields of `StageReport`, which keep their values from one
 * expectation to the next, so the order of its lines matters.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { device } from "../../tests/account/openGame.ts";
import { ReportedAction } from "../core/ReportedAction.ts";
import { StageReport, stageWords } from "./StageReport.ts";

beforeEach(() => {
  device.clear();
  vi.resetModules();
});

it("reports a once-only event once per installation, with the version", async () => {
  vi.stubGlobal("ql", {});
  const umenTrackEvent = vi.fn();
  vi.stubGlobal("platform", { umenTrackEvent });
  const open = async () => {
    vi.resetModules();
    const { UmengPlatform } = await import("./UmengPlatform.ts");
    return UmengPlatform;
  };
  const first = await open();
  // An event before `init` isn't sent, yet it uses up its only chance: the repetition after `init`
  // is missing from the expected calls too.
  first.onceTrackEvent("early");
  first.init();
  first.onceTrackEvent("early");
  first.onceTrackEvent("first_win", { map: "105" });
  const second = await open();
  second.init();
  second.onceTrackEvent("first_win");
  second.trackEvent("start");
  expect(umenTrackEvent.mock.calls).toEqual([
    ["first_win", { map: "105", version: "1.2.1" }],
    ["start", undefined],
  ]);
});

it("includes only the data for each kind of event", () => {
  StageReport.stage_s_mode = stageWords.catcherMode;
  // Must come before the item is set below, since the field appears only once it has a value.
  expect(StageReport.getStageStartData()).not.toHaveProperty("stage_s_item");
  StageReport.stage_s_item = "3,5,";
  expect(StageReport.getStageStartData()).toMatchObject({ stage_s_item: "3,5," });
  StageReport.stage_e_water_progress = "0.25";
  expect(StageReport.getStageEndData(2)).toMatchObject({ stage_e_water_progress: "0.25" });
  expect(StageReport.getStageEndData(3)).toHaveProperty("stage_e_survivor", -1);
  expect(StageReport.getActionData(ReportedAction.rescue, true, 100102)).toMatchObject({ action: "rescue" });
  expect(StageReport.getActionData(4, true, 100102)).toEqual({ action: "pull", mode: "catcher", character: "100102" });
  // The fourth argument is the result; 0 has to be reported as a failure and not be taken for a
  // missing value.
  expect(StageReport.getActionData(2, true, 1, 0)).toMatchObject({ action: "converted", result: stageWords.qteFailed });
});
