import { expect, it, vi } from "vitest";
import { AppConfig } from "../../core/AppConfig.ts";
import { http } from "../../engine/device/http.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { SwitchLoader } from "./SwitchLoader.ts";

it("retries until the service answers, and turns unknown switches off", async () => {
  let online = false;
  const answers: Record<string, unknown> = {
    "/api/switches?appid=100101": {
      success: true,
      biz: [
        { switchName: "banner", switchStatus: 0 },
        { switchName: "banner", switchStatus: 1 },
      ],
    },
    "/api/notices": { seconds: "30" },
  };
  vi.spyOn(http, "request").mockImplementation(async ({ url }) =>
    online
      ? { ok: true, status: 200, data: JSON.stringify(answers[url]) }
      : { ok: false, status: 0, data: "", error: "timeout" },
  );
  SwitchLoader.init();
  await ticks.step();
  expect(AppConfig.getSwitch("banner")).toBe(false);
  online = true;
  runningTimer.advance(10_000);
  await ticks.step();
  expect([AppConfig.getSwitch("banner"), AppConfig.getSwitch("other"), AppConfig.insterAdTime]).toEqual([1, false, 30]);
  SwitchLoader.onSwitches({ biz: [{ switchName: "other", switchStatus: true }] });
  expect(AppConfig.getSwitch("other")).toBe(false);
});
