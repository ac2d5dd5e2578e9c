import { vi } from "vitest";

export interface Call {
  path: string;
  input: unknown;
  token: string | undefined;
  /** "GET" when the package came in the address. */
  method: string;
  /** `runningTimer.now` */
  at: number;
}

/** Answer to a call: a result, a result code, or a page from some other server; undefined for a timeout. */
type Answer = { result: unknown } | { code: number } | { page: string } | undefined;

/** Replaces the server of the game that `openGame` opened last, and returns the growing list of its calls. */
export async function answerCalls(answer: (call: Call) => Answer): Promise<Call[]> {
  const { http } = await import("../../src/engine/device/http.ts");
  const { AesCipher } = await import("../../src/account/server/AesCipher.ts");
  const { runningTimer } = await import("../../src/engine/time/runningTimer.ts");
  const cipher = AesCipher.instance;
  const calls: Call[] = [];
  vi.spyOn(http, "request").mockImplementation(async ({ url, method = "GET", body }) => {
    const data = body
      ? (JSON.parse(body) as { data: string }).data
      : new URL(url, "http://site").searchParams.get("data")!;
    const { query, path, headers } = cipher.aesDecrypt(data) as {
      query: string;
      path: string;
      headers: Record<string, string>;
    };
    const call = {
      path,
      input: JSON.parse(query) as unknown,
      token: headers["vodr-game-user-token"],
      method,
      at: runningTimer.now,
    };
    calls.push(call);
    const given = answer(call);
    if (!given) return { ok: false, status: 0, data: "", error: "timeout" };
    if ("page" in given) return { ok: true, status: 502, data: given.page };
    const content = "code" in given ? given : { code: 0, data: cipher.aes({ data: given.result }) };
    return { ok: true, status: 200, data: JSON.stringify(content) };
  });
  return calls;
}
