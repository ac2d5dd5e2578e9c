import { debugLog } from "../../core/debugLog.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { channelLogins } from "../channels/channelLogins.ts";
import { platform } from "../platform.ts";
import { UserData } from "../UserData.ts";
import { ServerCalls } from "./ServerCalls.ts";
import { ServerSession } from "./ServerSession.ts";

/** ms from a failed login to the next: at first, and at most after further failures. */
const [FIRST_PAUSE, LONGEST_PAUSE] = [10_000, 120_000];

let loginIsDue = false;
let pause = FIRST_PAUSE;

/** The game server's client. It logs in behind the player's back: the game never waits for it. */
export const ServerApi = {
  ...ServerCalls,

  /** Called once, when the first screen wakes. */
  loginExecution(): void {
    UserData.instance.checkToken();
    GlobalEvents.instance.on(ServerSession.LOGIN_FALLBACK, ServerApi, ServerApi.againLoginExecution);
    void ServerApi.loginByChannel();
  },

  /** However many calls ask for it, one login is due. */
  async againLoginExecution(): Promise<void> {
    if (loginIsDue) return;
    loginIsDue = true;
    await runningTimer.wait(pause, ServerApi);
    // By chance: players who were refused together don't come back together.
    pause = Math.min(pause * (1.5 + Math.random()), LONGEST_PAUSE);
    loginIsDue = false;
    await ServerApi.loginByChannel(ServerApi.reloginDone);
  },

  /** The callback runs when the player is in, or plays without an account. */
  async loginByChannel(done?: (complete: true) => void): Promise<void> {
    const login = channelLogins[platform.platType];
    if (!login) return;
    try {
      if (await login()) await ServerApi.getBatchUserData(ServerSession.instance.moduleKeys);
    } catch (failure) {
      debugLog("login failed", failure);
      return ServerSession.instance.loginFailHandler();
    }
    pause = FIRST_PAUSE;
    debugLog("----登录成功----");
    done?.(true);
  },

  reloginDone(): void {
    GlobalEvents.instance.event(ServerSession.RELOGIN_DONE);
  },
};
