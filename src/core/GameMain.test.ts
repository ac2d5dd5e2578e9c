import { beforeAll, expect, test, vi } from "vitest";
import { classRegistry } from "../engine/base/classRegistry.ts";
import { loader } from "../engine/device/loader.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { EventName } from "./EventName.ts";
import { GameMain } from "./GameMain.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { ScreenTable } from "./ScreenTable.ts";
import { services } from "./services.ts";
import { UIBaseView } from "./UIBaseView.ts";
import { UIManager } from "./UIManager.ts";

let show = () => {};
let hide = () => {};
const log: string[] = [];

beforeAll(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  classRegistry.register(ScreenTable.LogoView.class, class extends UIBaseView {});
  services.platform.onShow = (callback) => (show = callback);
  services.platform.onHide = (callback) => (hide = callback);
  services.platform.isQuellin = true;
  vi.spyOn(loader, "load").mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const fail = () => {
    log.push("broken");
    throw new Error("no service");
  };
  const game = new GameMain([() => log.push("first"), fail, () => log.push("last")], () => log.push("trouble"));
  await ticks.step(3);
  expect(game).toBeDefined();
  expect(log).toEqual(["trouble"]);
  await ticks.stepMs(2000);
});

test("retries the first file, starts all services in order, then opens the first screen", () => {
  expect(log).toEqual(["trouble", "first", "broken", "last"]);
  expect(UIManager.topUI()?.$uiConfig).toBe(ScreenTable.LogoView);
});

test("pauses in the background, and returning doesn't end other pauses", () => {
  const back = vi.fn();
  GlobalEvents.instance.on(EventName.BACK_TO_FRONT, back, back);
  timer.pause();
  hide();
  hide();
  show();
  show();
  expect(timer.paused).toBe(true);
  timer.resume();
  expect(timer.paused).toBe(false);
  hide();
  expect(timer.paused).toBe(true);
  show();
  expect(back).toHaveBeenCalledTimes(3);
});
