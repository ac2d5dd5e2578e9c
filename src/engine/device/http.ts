export interface HttpRequest {
  url: string;
  method?: "GET" | "POST";
  body?: string;
  headers?: Record<string, string>;
  /** ms */
  timeout?: number;
}

export interface HttpAnswer {
  /** Whether there was an answer, of any status. */
  ok: boolean;
  /** 0 without an answer */
  status: number;
  data: string;
  error?: "network" | "timeout";
}

/** Longest body that browsers still send after the page was closed, in bytes. */
const MAX_KEEPALIVE_LENGTH = 60_000;

export const http = {
  /** Never throws: failures are reported in the answer. */
  async request({ url, method = "GET", body, headers, timeout = 5000 }: HttpRequest): Promise<HttpAnswer> {
    const abort = new AbortController();
    const watch = setTimeout(() => abort.abort(), timeout);
    const keepalive = !body || body.length < MAX_KEEPALIVE_LENGTH;
    try {
      const response = await fetch(url, {
        method,
        signal: abort.signal,
        keepalive,
        ...(body && { body }),
        ...(headers && { headers }),
      });
      return { ok: true, status: response.status, data: await response.text() };
    } catch {
      return { ok: false, status: 0, data: "", error: abort.signal.aborted ? "timeout" : "network" };
    } finally {
      clearTimeout(watch);
    }
  },
};
