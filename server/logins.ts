import * as v from "valibot";
import type { CallContext } from "./CallContext.ts";
import { check } from "./check.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

interface Opened {
  token: string;
  userid: number;
  /** The account's name, when the browser had forgotten it. */
  username?: string;
}

type Login = (input: unknown, context: CallContext) => Promise<Opened>;

const Secret = v.pipe(v.string(), v.minLength(1), v.maxLength(1024));
const DeviceLogin = v.object({ username: Secret, password: v.string() });
/** Account names are secrets that the game makes up: shorter ones could be guessed. */
const AccountLogin = v.object({ username: v.pipe(v.string(), v.regex(/^[0-9A-Za-z]{10,64}$/)) });
const CodeLogin = v.object({ code: Secret });
const TokenLogin = v.object({ token: Secret });

/** Characters of an account name that nobody guesses. Earlier builds made shorter ones. */
const SAFE_LENGTH = 16;

/** Logs in, and makes the account when it is new. `isGuess`: the login could be a guess, and counts also when it's wrong. */
async function openAccount(login: string, { store, settings, allowances, caller, now }: CallContext, isGuess = false) {
  const mayJoin = async () => (await store.size()) < settings.mostStored && allowances.accounts.take(caller);
  const exists = await store.hasAccount(login);
  const hasTurn = !(exists || isGuess) || allowances.logins.take(caller);
  const mayLogIn = hasTurn && (exists || (await mayJoin()));
  // The same words for both: nobody learns here which accounts there are.
  if (!mayLogIn) throw new Refusal(ResultCode.tooManyLogins, "too many logins from this address");
  return store.logIn(login, now);
}

/** An account that the game made up by itself. */
async function openByName(input: unknown, context: CallContext) {
  const { username } = check(AccountLogin, input, ResultCode.badLogin);
  const opened = await openAccount(`account:${username}`, context, username.length < SAFE_LENGTH);
  context.remember(username);
  return opened;
}

/** A login through a channel's own service, which says whose code this is. */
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

/** Calls that open an account, by path. */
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

    /** For a browser that has lost the page's storage, but not the cookie. */
    "login/remembered": async (_input, context) => ({
      ...(await openByName({ username: context.remembered }, context)),
      username: context.remembered,
    }),
  }),
);
