import * as v from "valibot";
import type { CallContext } from "./CallContext.ts";
import { check } from "./check.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

interface Opened {
  token: string;
  userid: number;
  /** Name of the account, for browsers that have lost it. */
  username?: string;
}

type Login = (input: unknown, context: CallContext) => Promise<Opened>;

const Secret = v.pipe(v.string(), v.minLength(1), v.maxLength(1024));
const DeviceLogin = v.object({ username: Secret, password: v.string() });
/** Account names are secrets created by the game; shorter ones could be guessed. */
const AccountLogin = v.object({ username: v.pipe(v.string(), v.regex(/^[0-9A-Za-z]{10,64}$/)) });
const CodeLogin = v.object({ code: Secret });
const TokenLogin = v.object({ token: Secret });

/** Length of an account name that can't be guessed. Earlier versions created shorter ones. */
const SAFE_LENGTH = 16;

/** Logs in to an account, which is created if necessary. `isGuess`: counts failed logins, too. */
async function openAccount(login: string, { store, settings, allowances, caller, now }: CallContext, isGuess = false) {
  const mayJoin = async () => (await store.size()) < settings.maxStoreSize && allowances.accounts.take(caller);
  const exists = await store.hasAccount(login);
  const hasTurn = !(exists || isGuess) || allowances.logins.take(caller);
  const mayLogIn = hasTurn && (exists || (await mayJoin()));
  // Equal errors, so that they don't reveal existing accounts.
  if (!mayLogIn) throw new Refusal(ResultCode.tooManyLogins, "too many logins from this address");
  return store.logIn(login, now);
}

/** Logs in by an account name created by the game. */
async function openByName(input: unknown, context: CallContext) {
  const { username } = check(AccountLogin, input, ResultCode.badLogin);
  const opened = await openAccount(`account:${username}`, context, username.length < SAFE_LENGTH);
  context.remember(username);
  return opened;
}

/** Logs in through the service of a channel. */
function channelLogin<Input>(
  channel: string,
  schema: v.GenericSchema<unknown, Input>,
  codeOf: (input: Input) => string,
): Login {
  return async (input, context) => {
    const user = await context.settings.channelUser(channel, codeOf(check(schema, input, ResultCode.badLoginType)));
    if (!user) throw new Refusal(ResultCode.badLogin, "the channel doesn't know this login");
    return openAccount(`${channel}:${user}`, context);
  };
}

/** Calls that log in, by path. */
export const logins = new Map(
  Object.entries<Login>({
    "login/quellin": channelLogin("quellin", CodeLogin, ({ code }) => code),
    "login/taldra": channelLogin("taldra", TokenLogin, ({ token }) => token),
    "login/oskel": channelLogin("oskel", TokenLogin, ({ token }) => token),
    "login/brastow": channelLogin("brastow", TokenLogin, ({ token }) => token),

    "login/ferrun": async (input, context) => {
      const { username, password } = check(DeviceLogin, input, ResultCode.badLoginType);
      if (password !== context.settings.devicePassword) throw new Refusal(ResultCode.badLogin, "wrong password");
      return openAccount(`ferrun:${username}`, context);
    },

    "login/account": async (input, context) => openByName(input, context),

    /** For browsers that have lost the page's storage, but have the cookie. */
    "login/remembered": async (_input, context) => ({
      ...(await openByName({ username: context.remembered }, context)),
      username: context.remembered,
    }),
  }),
);
