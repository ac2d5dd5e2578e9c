import { debugLog } from "../../core/debugLog.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { ChannelType } from "../channels/ChannelType.ts";
import { platform } from "../platform.ts";
import { UserData } from "../UserData.ts";
import { AesCipher } from "./AesCipher.ts";
import { ApiPath } from "./ApiPath.ts";
import { netLog } from "./netLog.ts";
import { ServerConfig } from "./ServerConfig.ts";
import { AnswerMode, ServerRequest, type AnswerHandler, type ServerAnswer } from "./ServerRequest.ts";
import type { SentModule } from "./sentCopies.ts";
import { ServerSession, type ModuleVersion, type StoredModule } from "./ServerSession.ts";

/** An encrypted and signed call. */
export interface RequestPackage {
  ts: number;
  data: string;
  sign: string;
}

interface VipState {
  current_watch_count?: number;
  vip_value?: number;
  /** Server time; -1 or 0 for no end */
  vip_end_time?: number;
}

/** Channels that send packages in the address instead of the body. */
const addressChannels = new Set<number>([ChannelType.Taldra, ChannelType.Oskel]);

const session = ServerSession.instance;

/** Deletes a token that the server has rejected. */
function forgetToken(token: string): void {
  if (session.token !== token) return;
  session.token = "";
  UserData.instance.LoginToken = "";
  UserData.instance.LastloginTokenDate = -1;
}

/** Calls of the game server. */
export const ServerCalls = {
  packagesInAddress: (): boolean => addressChannels.has(platform.platType),

  makeRequestPackage(data: unknown, path: string): RequestPackage {
    const ts = session.predictTimestamp();
    const headers = session.token ? { "vodr-game-user-token": session.token } : {};
    const content = AesCipher.instance.aes({ query: JSON.stringify(data ?? null), path, headers });
    return { ts, data: content, sign: AesCipher.instance.signHash(content + ts + ServerConfig.secretKey) };
  },

  requestServerBus({ ts, data, sign }: RequestPackage, ok?: AnswerHandler, fail?: AnswerHandler): void {
    const address = ServerConfig.ServerUrl + ServerConfig.ServerBus;
    const { token } = session;
    const failed = (answer: ServerAnswer) => {
      if (String(answer.code) === "100") forgetToken(token);
      fail?.(answer);
    };
    if (this.packagesInAddress()) {
      const url = `${address}?ts=${ts}&data=${data}&sign=${sign}`;
      void ServerRequest.requestServe(url, undefined, ok, failed, AnswerMode.byCode, false);
    } else {
      void ServerRequest.requestServe(address, { ts, data, sign }, ok, failed);
    }
  },

  /** Resolves with the result of a call. Rejects with the answer if there is none. */
  call<Result>(path: string, data?: unknown): Promise<Result> {
    return new Promise((resolve, reject) => {
      const done = (answer: ServerAnswer) => {
        const result = (answer.data as { data?: Result } | undefined)?.data;
        if (result === undefined) reject(answer);
        else resolve(result);
      };
      this.requestServerBus(this.makeRequestPackage(data, path), done, reject);
    });
  },

  /** Loads the server's copy of the save. */
  async getBatchUserData(moduleKeys: Record<string, unknown>): Promise<void> {
    session.serverStorgeData = await this.call<StoredModule[]>(ApiPath.GET_MODULES, {
      modules: Object.keys(moduleKeys),
    });
    GlobalEvents.instance.event(ServerSession.MODULES_FETCHED);
  },

  async saveModules(modules: readonly SentModule[]): Promise<void> {
    const names = modules.map(({ module }) => module);
    netLog("save modules", names);
    session.recordUploads(modules);
    try {
      session.confirmVersions(modules, await this.call<ModuleVersion[]>(ApiPath.SET_MODULES, { modules }));
    } catch {
      session.cacheFailHandler(names);
    }
  },

  /** `ok` receives the end of the VIP period; `fail` is called if there is none. */
  async queryVipState(ok?: (end: number) => void, fail?: () => void): Promise<void> {
    const state = await this.call<VipState | undefined>(ApiPath.CAN_GET_VIPS).catch(() => undefined);
    if (!state) return fail?.();
    const user = UserData.instance;
    if (state.current_watch_count) user.adWatchCount = state.current_watch_count;
    if (state.vip_value) {
      user.vipValue = state.vip_value;
      GlobalEvents.instance.event(EventName.UPDATAVIP);
    }
    user.vipAllTime = state.vip_end_time ?? 0;
    debugLog("vip", state);
    if (state.vip_end_time) ok?.(state.vip_end_time);
    else fail?.();
  },

  async reportAdWatched(): Promise<void> {
    const state = await this.call<VipState>(ApiPath.AD_WATCHED).catch(() => undefined);
    debugLog("adverts watched", state?.current_watch_count ?? "unknown");
  },

  /** Requests the server's time. */
  pingServerTime(callback?: AnswerHandler): void {
    const url = `${ServerConfig.ServerPingUrl}/api/time?clock=${runningClock.now()}`;
    void ServerRequest.requestServe(url, {}, callback, undefined, AnswerMode.raw);
  },
};
