/*
 * Tests how a channel's object is completed with defaults, and how videos and banners pass through
 * the native bridge. Modules and stubbed globals are reset before each test, because `platform.ts`
 * and the bridge keep a single instance per loaded module. Tests of the bridge therefore stub
 * `nativeRuntime` first and import the modules afterwards. Time is simulated by stepping ticks or
 * advancing the running timer.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { FerrunPlatform } from "./channels/FerrunPlatform.ts";
import { installPlatform } from "./platform.ts";

beforeEach(() => {
  vi.resetModules();
  vi.unstubAllGlobals();
});

/** Simulates the store's application, with its answer to a video. */
function openApplication(videoAnswer: string) {
  const calls: string[] = [];
  const createClass = (name: string) => ({
    call: (method: string, visible?: boolean) => {
      calls.push(visible === undefined ? method : `${method} ${visible}`);
      return method === "sendIMei" ? "device 1" : undefined;
    },
    // Answers twice, so that the count of calls in the video test also proves that a repeated
    // answer is ignored.
    callWithBack: (done: (json: string) => void) => [videoAnswer, videoAnswer].forEach((answer) => done(answer)),
    name,
  });
  vi.stubGlobal("nativeRuntime", { createClass });
  return calls;
}

it("adds missing members to a channel's object", () => {
  class Channel {
    platType = 4001;
    BackStageID = "5";
    /**
     * Only undefined members are replaced by defaults. A null set by the channel counts as its own
     * value and stays.
     */
    onShow = null;
    getLaunchOptionsSync = () => ({ from: "friend" });
  }
  const platform = installPlatform(new Channel());
  expect(platform).toMatchObject({ BackStageID: "5", onShow: null, isTaldra: true, isNone: false, isFerrun: false });
  expect(platform.getLaunchOptionsSync()).toEqual({ from: "friend" });
  expect(platform.getSystemInfoSync().brand).toBe("PC");
  expect(installPlatform(undefined)).toMatchObject({ isNone: true, isTaldra: false });
  // The type is compared strictly, so the string "4001" doesn't set the flag for the number 4001.
  expect(installPlatform({ platType: "4001" }).isTaldra).toBe(false);
});

it("counts videos as watched on channels without adverts", async () => {
  const { ticks } = await import("../engine/time/ticks.ts");
  const { GlobalEvents } = await import("../core/GlobalEvents.ts");
  const { platform } = await import("./platform.ts");
  const heard: unknown[] = [];
  GlobalEvents.instance.on("TASK_EVENT_VIDEO", heard, () => heard.push("event"));
  platform.createRewardedVideoAd((watched) => heard.push(watched));
  // The event is sent at once, while `done` waits for the timer of 100 ms, because there is no
  // native runtime in this test.
  expect(heard).toEqual(["event"]);
  await ticks.step(7);
  expect(heard).toEqual(["event", true]);
});

// The empty text and the lone brace aren't valid JSON. They must count as not watched instead of
// throwing, or the caller would never get its answer.
it.each([
  ["true", true],
  ["false", false],
  ["", false],
  ["{", false],
])("takes the store's answer '%s' for a video as %s", async (answer, watched) => {
  const calls = openApplication(answer);
  const { NativeAdBridge } = await import("./NativeAdBridge.ts");
  const { stage } = await import("../engine/stage/stage.ts");
  const bridge = NativeAdBridge.instance;
  const done = vi.fn();
  bridge.androidShowRewardVideo(done);
  // Before `init` the bridge can't play anything and reports a failure at once, without asking the
  // application.
  expect(done).toHaveBeenLastCalledWith(false);
  bridge.init();
  bridge.androidShowRewardVideo(done);
  expect(done).toHaveBeenLastCalledWith(watched);
  expect(done).toHaveBeenCalledTimes(2);
  // Input has to be enabled again after the video, whatever the answer was, or the game would no
  // longer react.
  expect(stage.inputEnabled).toBe(true);
  expect(calls).toEqual(["createBannerAd", "setBannerVisible false"]);
});

it("fails a video of the store channel if the bridge is missing", () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  const done = vi.fn();
  new FerrunPlatform().createRewardedVideoAd(done);
  expect(done).toHaveBeenCalledExactlyOnceWith(false);
});

it("shows one banner every 30 seconds, even if started several times", async () => {
  const calls = openApplication("true");
  const { NativeAdBridge } = await import("./NativeAdBridge.ts");
  const { runningTimer } = await import("../engine/time/runningTimer.ts");
  NativeAdBridge.instance.init();
  NativeAdBridge.instance.setbannerVisable(true);
  NativeAdBridge.instance.init();
  // Forgets the calls made during the setup, so that only those of the timer are compared.
  calls.length = 0;
  // 60 steps of 1000 ms cover two periods of 30 seconds, which gives two pairs of calls. If the
  // second `init` had started another timer, there would be four.
  for (let second = 0; second < 60; second++) runningTimer.advance(1000);
  expect(calls).toEqual(["createBannerAd", "setBannerVisible true", "createBannerAd", "setBannerVisible true"]);
  // The name is what the simulated application returns for `sendIMei`.
  NativeAdBridge.instance.getDeviceLogin((login) => expect(login).toMatchObject({ code: 0, username: "device 1" }));
});
