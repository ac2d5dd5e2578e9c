import * as v from "valibot";
import type { Allowance } from "./Allowance.ts";
import { findBadWords } from "./findBadWords.ts";
import type { PlayerStore } from "./PlayerStore.ts";
import { Refusal, ResultCode } from "./Refusal.ts";
import type { Limits, ServerSettings } from "./ServerSettings.ts";

export type Allowances = Record<keyof Limits, Allowance>;

interface CallContext {
  store: PlayerStore;
  settings: ServerSettings;
  allowances: Allowances;
  /** From where the call came. */
  caller: string;
  /** When it was sent, by the caller's idea of the server's time. */
  sent: number;
  now: number;
}

type Login = (input: unknown, context: CallContext) => Promise<{ token: string; userid: number }>;
type Call = (input: unknown, context: CallContext & { account: number }) => unknown;

/** Days begin at midnight UTC+8, as in the game. */
const dayOf = (time: number) => Math.floor((time + 8 * 3600_000) / (24 * 3600_000));

const Secret = v.pipe(v.string(), v.minLength(1), v.maxLength(1024));
const DeviceLogin = v.object({ username: Secret, password: v.string() });
/** Account names are secrets that the game makes up: shorter ones could be guessed. */
const AccountLogin = v.object({ username: v.pipe(v.string(), v.regex(/^[0-9A-Za-z]{10,64}$/)) });
const CodeLogin = v.object({ code: Secret });
const TokenLogin = v.object({ token: Secret });

const ModuleName = v.picklist([
  "currencyInfo",
  "skinInfo",
  "activityInfo",
  "taskInfo",
  "fesActInfo",
  "itemInfo",
  "roleInfo",
]);
/** Characters of one module's JSON text: some ten times what a player needs who has everything. */
const MOST_DATA = 16 * 1024;
// The database ends the whole process over a lone half of a letter.
const ModuleData = v.pipe(v.string(), v.check((text) => !/\p{Surrogate}/u.test(text) && isRecord(text), "not a record"));
/** Far longer than any that the game lets somebody type. */
const Name = v.pipe(v.string(), v.maxLength(100));
const ModulesAsked = v.object({ modules: v.pipe(v.array(ModuleName), v.maxLength(7)) });
const ModulesSent = v.object({
  modules: v.pipe(v.array(v.object({ module: ModuleName, data: ModuleData })), v.maxLength(7)),
});

/** Logs in, and makes the account when it is new. */
function openAccount(login: string, { store, settings, allowances, caller, now }: CallContext) {
  const mayLogIn = allowances.logins.take(caller) && (store.hasAccount(login) || (store.size < settings.mostStored && allowances.accounts.take(caller)));
  if (!mayLogIn) throw new Refusal(ResultCode.tooManyLogins, "too many logins from this address");
  return store.logIn(login, now);
}

/** A login through a channel's own service, which says whose code this is. */
function channelLogin<Input>(channel: string, schema: v.GenericSchema<unknown, Input>, codeOf: (input: Input) => string): Login {
  return async (input, context) => {
    const user = await context.settings.channelUser(channel, codeOf(check(schema, input, ResultCode.badLoginType)));
    if (!user) throw new Refusal(ResultCode.badLogin, "the channel doesn't know this login");
    return openAccount(`${channel}:${user}`, context);
  };
}

/** Calls that open an account, by path. */
export const logins = new Map(Object.entries<Login>({
  "login/quellin": channelLogin("quellin", CodeLogin, ({ code }) => code),
  "login/taldra": channelLogin("taldra", TokenLogin, ({ token }) => token),
  "login/oskel": channelLogin("oskel", TokenLogin, ({ token }) => token),
  "login/brastow": channelLogin("brastow", TokenLogin, ({ token }) => token),

  "login/ferrun": async (input, context) => {
    const { username, password } = check(DeviceLogin, input, ResultCode.badLoginType);
    if (password !== context.settings.devicePassword) throw new Refusal(ResultCode.badLogin, "wrong password");
    return openAccount(`ferrun:${username}`, context);
  },

  "login/account": async (input, context) => {
    const { username } = check(AccountLogin, input, ResultCode.badLogin);
    return openAccount(`account:${username}`, context);
  },
}));

/** Calls of a player who is logged in, by path. Each sees its own account only. */
export const calls = new Map(Object.entries<Call>({
  "storage/get": (input, { store, account }) => {
    const { modules } = check(ModulesAsked, input, ResultCode.badRoleData);
    const stored = new Map(store.modules(account).map((record) => [record.module, record]));
    // A module that was never stored is older than any: the game sends its own.
    return modules.map((module) => stored.get(module) ?? { module, updatetime: 0, data: "" });
  },

  "storage/set": (input, { store, account, sent, now }) => {
    const { modules } = check(ModulesSent, input, ResultCode.badRoleData);
    if (modules.some(({ data }) => data.length > MOST_DATA)) throw new Refusal(ResultCode.tooMuchRoleData, "a module is too large");
    const versions = store.saveModules(account, modules, sent, now);
    if (!versions) throw new Refusal(ResultCode.badRoleData, "a later save is there already");
    return versions;
  },

  "badwords/filtration": async (input, { settings }) => ({
    words: await findBadWords(check(Name, input, ResultCode.badPackage), settings.badWordsFile),
  }),

  /** Nothing sells a VIP period yet, so it is always over. */
  "vip/state": (_input, { store, account, now }) => ({
    current_watch_count: store.watchedAdverts(account, dayOf(now)),
    vip_value: 0,
    vip_end_time: 0,
  }),

  "adverts/watched": (_input, { store, account, now }) => ({
    current_watch_count: store.watchAdvert(account, dayOf(now)),
  }),
}));

function check<Output>(schema: v.GenericSchema<unknown, Output>, input: unknown, code: number): Output {
  const result = v.safeParse(schema, input);
  if (!result.success) throw new Refusal(code, v.flatten(result.issues).root?.[0] ?? "a member is missing or wrong");
  return result.output;
}

function isRecord(json: string): boolean {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === "object" && value !== null && !Array.isArray(value);
  } catch {
    return false;
  }
}
