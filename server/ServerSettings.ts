import type { IncomingMessage } from "node:http";
import { fileURLToPath } from "node:url";
import { addressBehind } from "./addressBehind.ts";
import type { Rate } from "./Allowance.ts";
import type { StorePlace } from "./openStore.ts";

/** What is allowed before the server answers "too often". Many players may share one address. */
export interface Limits {
  /** Requests from one address. */
  requests: Rate;
  /** Logins from one address to accounts that exist, and guesses. */
  logins: Rate;
  /** New accounts from one address. */
  accounts: Rate;
  /** Calls of one account. */
  calls: Rate;
}

/** What a live server sets. The defaults are for local play. */
export interface ServerSettings {
  /** Where accounts and saves are kept. */
  store: StorePlace;
  /** Bytes of the store from which on it makes no new accounts: whoever has none plays on without. */
  mostStored: number;
  /** Enciphers and signs every package: 16, 24 or 32 bytes. The game is built with the same key. */
  secretKey: string;
  /** Sent by every device of the store channel beside its own id. */
  devicePassword: string;
  /** Names that players may not take: a JSON list of words. */
  badWordsFile: string;
  /** Switches of the game's features, and the seconds between two pop-ups. Read anew for each start of the game. */
  switchesFile: string;
  /** The time that players' days are counted by, in milliseconds since 1970. */
  now: () => number;
  /**
   * Says whose login code this is; nothing refuses the login. In local play the code itself is the player's secret.
   * A live server asks the channel, whose codes are new at every login.
   */
  channelUser: (channel: string, loginCode: string) => Promise<string | undefined>;
  limits: Limits;
  /** From where a request comes. Behind a proxy it is the proxy that knows. */
  addressOf: (request: IncomingMessage) => string | undefined;
}

/** Those before this server. */
export const PROXIES = Number(process.env.PROXIES ?? 0);

export const localSettings: ServerSettings = {
  store: process.env.DATABASE_URL
    ? { address: process.env.DATABASE_URL }
    : { file: process.env.DATABASE_FILE ?? "data/players.db" },
  mostStored: Number(process.env.MOST_STORED ?? 10) * 2 ** 30,
  secretKey: process.env.VITE_SECRET_KEY ?? "castle-night-key",
  devicePassword: process.env.VITE_DEVICE_PASSWORD ?? "castle-night-device",
  badWordsFile: fileURLToPath(new URL("badWords.json", import.meta.url)),
  switchesFile: fileURLToPath(new URL("switches.json", import.meta.url)),
  now: Date.now,
  channelUser: async (_channel, loginCode) => loginCode,
  limits: {
    requests: { atOnce: 300, perSecond: 30 },
    logins: { atOnce: 60, perSecond: 0.2 },
    accounts: { atOnce: 20, perSecond: 1 / 300 },
    calls: { atOnce: 60, perSecond: 1 },
  },
  addressOf: addressBehind(PROXIES),
};
