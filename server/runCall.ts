import type { CallContext } from "./CallContext.ts";
import { calls } from "./calls.ts";
import { logins } from "./logins.ts";
import type { OpenedPackage } from "./openPackage.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

/** ms between a package's time and the server's. One that was recorded is no use later. */
const MOST_APART = 5 * 60_000;

/** The result of what a package asks for. Whoever may not ask for it is refused. */
export async function runCall({ path, input, token }: OpenedPackage, context: CallContext): Promise<unknown> {
  const { sent, now, store, allowances } = context;
  // The game learns the time from this answer, and logs in again.
  if (Math.abs(sent - now) > MOST_APART) throw new Refusal(ResultCode.unknownToken, "sent at another time");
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
