import type { Allowance } from "./Allowance.ts";
import type { PlayerStore } from "./PlayerStore.ts";
import type { Limits, ServerSettings } from "./ServerSettings.ts";

export type Allowances = Record<keyof Limits, Allowance>;

/** What every call is answered with. */
export interface CallContext {
  store: PlayerStore;
  settings: ServerSettings;
  allowances: Allowances;
  /** From where the call came. */
  caller: string;
  /** When it was sent, by the caller's idea of the server's time. */
  sent: number;
  now: number;
  /** The account that the caller's browser remembers. */
  remembered: string | undefined;
  /** Has the caller's browser remember an account. */
  remember: (account: string) => void;
}
