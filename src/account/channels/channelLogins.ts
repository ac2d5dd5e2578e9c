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
  /** Of the account that the server has found by itself. */
  username?: string;
}

/** Ends with a token in the session. False: the game goes on without the server. Rejects when a step is refused. */
type ChannelLogin = () => Promise<boolean>;

const session = ServerSession.instance;
const user = UserData.instance;

const ID_LENGTH = 20;
/** As the server takes them. Another one, such as "undefined", is damaged. */
const SOUND_ID = /^[0-9A-Za-z]{10,64}$/;

/** Codes of a server that can't answer now: wrong time, too many requests, a fault, too many logins. */
const passingFailures = new Set([100, 1003, 1004, 2005]);

const storedToken = () => storage.get(user.storageKey("_loginToken"));

/** How each channel's players log in. */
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
    if (!(await rememberedLogin()))
      await serverLogin(ApiPath.ACCOUNT_LOGIN, { username: getCacheAccountId(), password: "" });
    if (!storedToken()) {
      user.LoginToken = ServerConfig.defaultToken;
      user.LastloginTokenDate = runningClock.now();
      user.userId = 555;
    }
    return true;
  },
};

/** The account that this device made up at its first login. */
export function getCacheAccountId(): string {
  const id = soundAccountId() ?? session.makeRandomId("", ID_LENGTH);
  session.serveAccountId = id;
  return id;
}

function soundAccountId(): string | undefined {
  session.readLocalServeAccountId();
  return session.serveAccountId?.match(SOUND_ID)?.[0];
}

/**
 * When the device has lost its id: the game's own server keeps it in a cookie too. False: there is none, or no need of
 * it. Rejects when the server can't tell just now, since a new account would take the old one's place in the cookie.
 */
async function rememberedLogin(): Promise<boolean> {
  const isOwnServer = !ServerConfig.ServerUrl;
  if (!isOwnServer || soundAccountId()) return false;
  try {
    session.serveAccountId = (await serverLogin(ApiPath.REMEMBERED_LOGIN, {})).username;
    return true;
  } catch (answer) {
    const { code } = answer as ServerAnswer;
    if (code === undefined || passingFailures.has(Number(code))) throw answer;
    return false;
  }
}

async function qlCodeLogin(): Promise<unknown> {
  return (await platformLogin()).qlcode;
}

/** The token is kept: it serves for the logins of a week. */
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
