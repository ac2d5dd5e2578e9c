export interface HttpRequest {
  url: string;
  method?: "GET" | "POST";
  body?: string;
  headers?: Record<string, string>;
  /** ms */
  timeout?: number;
}

export interface HttpAnswer {
  /** An answer came, whatever its status. */
  ok: boolean;
  /** 0 when none came */
  status: number;
  data: string;
  error?: "network" | "timeout";
}

/** Bytes that browsers go on sending after the page was closed. */
const MOST_KEPT = 60_000;

export const http = {
  /** Never throws: a failure is an answer too. */
  async request({ url, method = "GET", body, headers, timeout = 5000 }: HttpRequest): Promise<HttpAnswer> {
    const abort = new AbortController();
    const watch = setTimeout(() => abort.abort(), timeout);
    const keepalive = !body || body.length < MOST_KEPT;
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
