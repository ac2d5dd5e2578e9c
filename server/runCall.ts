import type { CallContext } from "./CallContext.ts";
import { calls } from "./calls.ts";
import { logins } from "./logins.ts";
import type { OpenedPackage } from "./openPackage.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

/** Maximum difference between the time of a package and the server's, in ms. Prevents replays. */
const MAX_AGE = 5 * 60_000;

/** Runs the call of a package and returns its result. Throws a refusal. */
export async function runCall({ path, input, token }: OpenedPackage, context: CallContext): Promise<unknown> {
  const { sent, now, store, allowances } = context;
  // This code makes the game log in again, with the time from the answer.
  if (Math.abs(sent - now) > MAX_AGE) throw new Refusal(ResultCode.unknownToken, "the package is outdated");
  const login = logins.get(path);
  if (login) return login(input, context);
  const call = calls.get(path);
  if (!call) throw new Refusal(ResultCode.unknownCall, "no such call");
  if (!token) throw new Refusal(ResultCode.notLoggedIn, "not logged in");
  const account = await store.accountOf(token, now);
  if (account === undefined) throw new Refusal(ResultCode.unknownToken, "unknown token");
  if (!allowances.calls.take(account)) throw new Refusal(ResultCode.tooManyRequests, "too many calls");
  return call(input, { ...context, account });
}
