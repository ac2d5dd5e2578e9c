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

export const http = {
  /** Never throws: a failure is an answer too. */
  async request({ url, method = "GET", body, headers, timeout = 5000 }: HttpRequest): Promise<HttpAnswer> {
    const abort = new AbortController();
    const watch = setTimeout(() => abort.abort(), timeout);
    try {
      const response = await fetch(url, { method, signal: abort.signal, ...(body && { body }), ...(headers && { headers }) });
      return { ok: true, status: response.status, data: await response.text() };
    } catch {
      return { ok: false, status: 0, data: "", error: abort.signal.aborted ? "timeout" : "network" };
    } finally {
      clearTimeout(watch);
    }
  },
};
