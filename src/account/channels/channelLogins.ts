import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";
import { storage } from "../../engine/device/storage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { NativeAdBridge, type DeviceLogin } from "../NativeAdBridge.ts";
import { platform } from "../platform.ts";
import { ApiPath } from "../server/ApiPath.ts";
import { ServerCalls } from "../server/ServerCalls.ts";
import { ServerConfig } from "../server/ServerConfig.ts";
import type { ServerAnswer } from "../server/ServerRequest.ts";
import { ServerSession } from "../server/ServerSession.ts";
import { UserData } from "../UserData.ts";
import { ChannelType } from "./ChannelType.ts";
import type { PlatformLogin } from "./DefaultPlatform.ts";

interface ServerLogin {
  token: string;
  userid: number;
  /** Name of an account that the server found by a cookie. */
  username?: string;
}

/** Resolves with true if the session has a token, with false to play without the server. Rejects after a refusal. */
type ChannelLogin = () => Promise<boolean>;

const session = ServerSession.instance;
const user = UserData.instance;

const ID_LENGTH = 20;
/** Ids that the server accepts. Others, such as "undefined", are damaged. */
const VALID_ID = /^[0-9A-Za-z]{10,64}$/;

/** Server codes for temporary errors: login expired, too many requests, internal error, too many logins. */
const temporaryErrors = new Set([100, 1003, 1004, 2005]);

const storedToken = () => storage.get(user.storageKey("_loginToken"));

/** Login of each channel. */
export const channelLogins: Record<number, ChannelLogin | undefined> = {
  [ChannelType.Quellin]: async () => {
    const code = await qlCodeLogin();
    const stored = storedToken();
    if (stored) session.token = stored;
    else await qlCodeToIds(code);
    return true;
  },

  [ChannelType.Taldra]: async () => {
    const { taldraToken } = await platformLogin();
    await serverLogin(ApiPath.TALDRA_LOGIN, { token: taldraToken });
    return true;
  },

  [ChannelType.Oskel]: async () => {
    const { oskelToken } = await platformLogin();
    const { userid } = await serverLogin(ApiPath.OSKEL_LOGIN, { token: oskelToken });
    debugLog("user", userid);
    return true;
  },

  [ChannelType.Brastow]: async () => {
    const { qlcode } = await platformLogin();
    await serverLogin(ApiPath.BRASTOW_LOGIN, qlcode);
    return true;
  },

  [ChannelType.Ferrun]: async () => {
    const { username, password } = await ferrunDeviceLogin();
    if (username === "no") {
      user.userId = null;
      return false;
    }
    user.userId = (await serverLogin(ApiPath.FERRUN_LOGIN, { username, password })).userid;
    return true;
  },

  [ChannelType.None]: async () => {
    if (AppConfig.debug_offline) return false;
    if (!(await cookieLogin()))
      await serverLogin(ApiPath.ACCOUNT_LOGIN, { username: getCacheAccountId(), password: "" });
    if (!storedToken()) {
      user.LoginToken = ServerConfig.defaultToken;
      user.LastloginTokenDate = runningClock.now();
      user.userId = 555;
    }
    return true;
  },
};

/** Id of the account that this device created at its first login. @agreed */
export function getCacheAccountId(): string {
  const id = validAccountId() ?? session.makeRandomId("", ID_LENGTH);
  session.serveAccountId = id;
  return id;
}

function validAccountId(): string | undefined {
  session.readLocalServeAccountId();
  return session.serveAccountId?.match(VALID_ID)?.[0];
}

/**
 * Logs in by the cookie of the game's own server, in case the device has lost its id. Resolves with false if there is
 * no cookie, or no need for it. Rejects after temporary errors, since a new account would replace the old one in the
 * cookie.
 */
async function cookieLogin(): Promise<boolean> {
  const isOwnServer = !ServerConfig.ServerUrl;
  if (!isOwnServer || validAccountId()) return false;
  try {
    session.serveAccountId = (await serverLogin(ApiPath.REMEMBERED_LOGIN, {})).username;
    return true;
  } catch (answer) {
    const { code } = answer as ServerAnswer;
    if (code === undefined || temporaryErrors.has(Number(code))) throw answer;
    return false;
  }
}

async function qlCodeLogin(): Promise<unknown> {
  return (await platformLogin()).qlcode;
}

/** Stores the token, which is valid for a week. */
async function qlCodeToIds(code: unknown): Promise<void> {
  const { token, userid } = await serverLogin(ApiPath.QUELLIN_LOGIN, { code });
  user.LoginToken = token;
  user.LastloginTokenDate = runningClock.now();
  user.userId = userid;
}

async function serverLogin(path: string, credentials: unknown): Promise<ServerLogin> {
  const login = await ServerCalls.call<ServerLogin>(path, credentials);
  session.token = login.token;
  return login;
}

function platformLogin(): Promise<PlatformLogin> {
  return new Promise((resolve, reject) => {
    platform.login((result) => {
      if (result.code === 0) resolve(result);
      else reject(new Error(`the channel refused the login with code ${result.code}`));
    });
  });
}

const ferrunDeviceLogin = () => new Promise<DeviceLogin>((resolve) => NativeAdBridge.instance.getDeviceLogin(resolve));
