import { debugLog } from "../../core/debugLog.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { http } from "../../engine/device/http.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { parseJson } from "../parseJson.ts";
import { AesCipher } from "./AesCipher.ts";
import { netLog } from "./netLog.ts";
import { serverCode } from "./serverCode.ts";
import { ServerSession } from "./ServerSession.ts";

const TIMEOUT = 5000; // ms
const NO_ANSWER_TIP = "服务器开小差了，进度先保存在本机";

/** Whether the tip was shown since the last valid answer. */
let wasTipShown = false;

export interface ServerAnswer {
  /** 0: success. Missing if the server wasn't reached. */
  code?: number | string;
  data?: unknown;
  /** Server time in ms. */
  svrts?: number | string;
}

export type AnswerHandler = (answer: ServerAnswer) => void;

/** `raw` accepts any answer; `byCode` requires the code 0 and decrypts the data. */
export const AnswerMode = { raw: 1, byCode: 2 } as const;

/** A failed call, with the server's answer if there is one. */
class FailedCall extends Error {
  constructor(
    reason: string,
    readonly answer: ServerAnswer = {},
  ) {
    super(reason);
  }
}

async function send(url: string, body: object | undefined, post: boolean): Promise<ServerAnswer> {
  netLog("request", url.split("?")[0]);
  const content = post && { body: JSON.stringify(body ?? {}), headers: { "content-type": "application/json" } };
  const { ok, data, error } = await http.request({ url, method: post ? "POST" : "GET", timeout: TIMEOUT, ...content });
  if (!ok) throw new FailedCall(error ?? "network");
  const answer = parseJson(data);
  if (typeof answer === "object" && answer !== null) {
    wasTipShown = false;
    return answer;
  }
  // Such as an error page
  if (!wasTipShown) GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, NO_ANSWER_TIP);
  wasTipShown = true;
  throw new FailedCall(`unreadable answer: ${data.slice(0, 200)}`);
}

/** Checks and decrypts an answer. Throws after a failure. */
function accept(answer: ServerAnswer, mode: number): ServerAnswer {
  if (Number(answer.svrts)) ServerRequest.setServerTime(Number(answer.svrts));
  if (mode === AnswerMode.raw) return answer;
  const code = String(answer.code);
  if (code === "100") GlobalEvents.instance.event(ServerSession.LOGIN_FALLBACK);
  if (code !== "0") throw new FailedCall(`${code} ${serverCode[code] ?? "(unknown code)"}`, answer);
  try {
    return ServerRequest.decryptAnswerData(answer);
  } catch {
    throw new FailedCall("the answer can't be decrypted", answer);
  }
}

/** Requests to the game server. */
export const ServerRequest = {
  /** Sends a request and calls one of the handlers. No retries. */
  async requestServe(
    url: string,
    body: object | undefined,
    ok?: AnswerHandler,
    fail?: AnswerHandler,
    mode: number = AnswerMode.byCode,
    post = true,
  ): Promise<void> {
    let answer: ServerAnswer;
    try {
      answer = accept(await send(url, body, post), mode);
    } catch (error) {
      if (!(error instanceof FailedCall)) throw error;
      debugLog("request failed", error.message);
      return fail?.(error.answer);
    }
    ok?.(answer);
  },

  decryptAnswerData(answer: ServerAnswer): ServerAnswer {
    if (answer.data && typeof answer.data === "string") answer.data = AesCipher.instance.aesDecrypt(answer.data);
    return answer;
  },

  setServerTime(time: number): void {
    const session = ServerSession.instance;
    session.serverTimeOffset = time - runningClock.now();
    session.serveTimestamp = time;
  },
};
