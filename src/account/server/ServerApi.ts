import { debugLog } from "../../core/debugLog.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { channelLogins } from "../channels/channelLogins.ts";
import { platform } from "../platform.ts";
import { UserData } from "../UserData.ts";
import { ServerCalls } from "./ServerCalls.ts";
import { ServerSession } from "./ServerSession.ts";

/** Delay after the first and after many failed logins, in ms. */
const [FIRST_RETRY_DELAY, MAX_RETRY_DELAY] = [10_000, 120_000];

let isRetryPending = false;
let retryDelay = FIRST_RETRY_DELAY;

/** Client of the game server. Logs in in the background; the game never waits for it. */
export const ServerApi = {
  ...ServerCalls,

  /** Called once by the first screen. */
  loginExecution(): void {
    UserData.instance.checkToken();
    GlobalEvents.instance.on(ServerSession.LOGIN_FALLBACK, ServerApi, ServerApi.againLoginExecution);
    void ServerApi.loginByChannel();
  },

  /** Schedules a new login, unless one is pending. */
  async againLoginExecution(): Promise<void> {
    if (isRetryPending) return;
    isRetryPending = true;
    await runningTimer.wait(retryDelay, ServerApi);
    // Random, so that many players don't retry at once.
    retryDelay = Math.min(retryDelay * (1.5 + Math.random()), MAX_RETRY_DELAY);
    isRetryPending = false;
    await ServerApi.loginByChannel(ServerApi.reloginDone);
  },

  /** `done` is called after the login, or without an account. */
  async loginByChannel(done?: (complete: true) => void): Promise<void> {
    const login = channelLogins[platform.platType];
    if (!login) return;
    try {
      if (await login()) await ServerApi.getBatchUserData(ServerSession.instance.moduleKeys);
    } catch (failure) {
      debugLog("login failed", failure);
      return ServerSession.instance.loginFailHandler();
    }
    retryDelay = FIRST_RETRY_DELAY;
    debugLog("----登录成功----");
    done?.(true);
  },

  reloginDone(): void {
    GlobalEvents.instance.event(ServerSession.RELOGIN_DONE);
  },
};
