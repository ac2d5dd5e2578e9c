/*
 * Fetches an address and hands the parsed answer to a callback. A failed request is repeated every
 * 10 seconds with the same address and without a limit, so the promise stays pending while the
 * service can't be reached. The callback runs at most once.
 */
import { debugLog } from "../../core/debugLog.ts";
import { http } from "../../engine/device/http.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { parseJson } from "../parseJson.ts";
import { netLog } from "./netLog.ts";

const RETRY_DELAY = 10_000; // ms

/** Requests JSON from the switch service, with retries until it answers. */
export const JsonpRequest = {
  async sendUrl(
    url: string,
    params: Record<string, string | number> | undefined,
    callback: (answer: unknown) => void,
  ): Promise<void> {
    const query = Object.entries(params ?? {}).map(([name, value]) => `${name}=${value}`);
    // For example, `{ a: 1, b: 2 }` adds "?a=1&b=2". Without parameters no question mark is added.
    const address = query.length ? `${url}?${query.join("&")}` : url;
    netLog("request", address);
    let { ok, data, error } = await http.request({ url: address });
    while (!ok) {
      debugLog(`error=${error}`);
      await runningTimer.wait(RETRY_DELAY, this);
      ({ ok, data, error } = await http.request({ url: address }));
    }
    const answer = parseJson(data);
    // An unreadable answer isn't requested again: the callback is skipped and the promise still
    // resolves. The same goes for JSON that is falsy, such as null or 0.
    if (answer) callback(answer);
    else debugLog(`json解析失败了 ！ data =${data}`);
  },
};
