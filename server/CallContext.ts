import type { Allowance } from "./Allowance.ts";
import type { PlayerStore } from "./PlayerStore.ts";
import type { Limits, ServerSettings } from "./ServerSettings.ts";

export type Allowances = Record<keyof Limits, Allowance>;

/** Context of a call. */
export interface CallContext {
  store: PlayerStore;
  settings: ServerSettings;
  allowances: Allowances;
  /** Network that the call comes from. */
  caller: string;
  /** When it was sent, by the caller's estimate of the server's time. */
  sent: number;
  now: number;
  /** Account from the browser's cookie. */
  remembered: string | undefined;
  /** Stores an account in the browser's cookie. */
  remember: (account: string) => void;
}
