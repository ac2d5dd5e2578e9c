import type { IncomingMessage } from "node:http";
import { fileURLToPath } from "node:url";
import type { Rate } from "./Allowance.ts";
import type { StorePlace } from "./openStore.ts";

/** Finds the address of a client behind a number of proxies, each of which appends the address of its client. */
export const addressBehind =
  (proxies: number) =>
  ({ headers, socket }: IncomingMessage): string | undefined =>
    proxies
      ? String(headers["x-forwarded-for"] ?? "")
          .split(",")
          .at(-proxies)
          ?.trim()
      : socket.remoteAddress;

/** Rate limits. Many players may share an address. */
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

/** Settings of the server. The defaults are for local use. */
export interface ServerSettings {
  /** Database for accounts and saves. */
  store: StorePlace;
  /** Size of the database in bytes from which no new accounts are created. */
  maxStoreSize: number;
  /** Key for encryption and signatures: 16, 24 or 32 bytes. The game is built with it, too. */
  secretKey: string;
  /** Password of devices on the store channel. */
  devicePassword: string;
  /** JSON list of words that names may not contain. */
  badWordsFile: string;
  /** Switches of the game's features, and the time between notices in seconds. Read for each start of the game. */
  switchesFile: string;
  /** Clock for the players' days, in ms since 1970. */
  now: () => number;
  /**
   * Returns the user of a channel's login code, or undefined to refuse it. In local use the code itself is the secret.
   * Live servers ask the channel, whose codes change with each login.
   */
  channelUser: (channel: string, loginCode: string) => Promise<string | undefined>;
  limits: Limits;
  /** Address of the client, also behind proxies. */
  addressOf: (request: IncomingMessage) => string | undefined;
}

/** Number of proxies in front of the server. */
export const PROXIES = Number(process.env.PROXIES ?? 0);

export const localSettings: ServerSettings = {
  store: process.env.DATABASE_URL
    ? { address: process.env.DATABASE_URL }
    : { file: process.env.DATABASE_FILE ?? "data/players.db" },
  maxStoreSize: Number(process.env.MOST_STORED ?? 10) * 2 ** 30,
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
