/*
 * Wraps a call's input in an encrypted, signed envelope, posts it over pooled connections and
 * decrypts the result. `call` chains the steps: `pack` builds the text, `post` sends it and
 * gathers the answer, and the outer JSON is parsed before its `data` is decrypted. Callers share
 * one agent, so `close` belongs after the last answer.
 */
import { Agent, request } from "node:http";
import { AesCipher } from "../../src/account/server/AesCipher.ts";
import { ServerConfig } from "../../src/account/server/ServerConfig.ts";

const cipher = AesCipher.instance;

export interface Reply {
  code: number;
  /** The server's time. */
  svrts: number;
  result: unknown;
}

/** Sends requests to game servers for many players. */
export class ServerCaller {
  private readonly agent: Agent;

  /** `timeout`: ms after which a request is given up. */
  constructor(
    players: number,
    private readonly timeout: number,
  ) {
    // One socket per player and server at most; further requests wait in the agent's queue.
    this.agent = new Agent({ keepAlive: true, maxSockets: players });
  }

  pack(path: string, input: unknown, token?: string, sent = Date.now()): string {
    const data = cipher.aes({
      query: JSON.stringify(input),
      path,
      headers: token ? { "vodr-game-user-token": token } : {},
    });
    // `ts` must be the same number that goes into the hash.
    return JSON.stringify({ ts: sent, data, sign: cipher.signHash(data + sent + ServerConfig.secretKey) });
  }

  /** Rejects when the server doesn't answer. */
  post(address: string, content: string): Promise<string> {
    return new Promise((resolve, reject) => {
      const sent = request(
        `${address}/api/bus`,
        { method: "POST", agent: this.agent, timeout: this.timeout },
        (response) => {
          let text = "";
          response.setEncoding("utf8").on("data", (chunk: string) => (text += chunk));
          response.on("end", () => resolve(text)).on("error", reject);
        },
      );
      // The event only reports an idle socket. Destroying the request raises `error`, which
      // rejects the promise.
      sent.on("timeout", () => sent.destroy(new Error("no answer")));
      sent.on("error", reject).end(content);
    });
  }

  async call(address: string, path: string, input: unknown, token?: string, sent?: number): Promise<Reply> {
    const { data, ...reply } = JSON.parse(await this.post(address, this.pack(path, input, token, sent))) as Reply & {
      data?: string;
    };
    // An answer without `data` gives an undefined `result`.
    return { ...reply, result: data && (cipher.aesDecrypt(data) as { data: unknown }).data };
  }

  async logIn(address: string, username: string): Promise<string> {
    return ((await this.call(address, "login/account", { username })).result as { token: string }).token;
  }

  close(): void {
    this.agent.destroy();
  }
}
