import * as v from "valibot";
import type { CallContext } from "./CallContext.ts";
import { check } from "./check.ts";
import { findBadWords } from "./findBadWords.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

type Call = (input: unknown, context: CallContext & { account: number }) => unknown;

/** Days begin at midnight UTC+8, as in the game. */
const dayOf = (time: number) => Math.floor((time + 8 * 3600_000) / (24 * 3600_000));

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
const ModuleData = v.pipe(
  v.string(),
  v.check((text) => !/\p{Surrogate}/u.test(text) && isRecord(text), "not a record"),
);
/** Far longer than any that the game lets somebody type. */
const Name = v.pipe(v.string(), v.maxLength(100));
const ModulesAsked = v.object({ modules: v.pipe(v.array(ModuleName), v.maxLength(7)) });
const ModulesSent = v.object({
  modules: v.pipe(v.array(v.object({ module: ModuleName, data: ModuleData })), v.maxLength(7)),
});

/** Calls of a player who is logged in, by path. Each sees its own account only. */
export const calls = new Map(
  Object.entries<Call>({
    "storage/get": async (input, { store, account }) => {
      const { modules } = check(ModulesAsked, input, ResultCode.badRoleData);
      const stored = new Map((await store.modules(account)).map((record) => [record.module, record]));
      // A module that was never stored is older than any: the game sends its own.
      return modules.map((module) => stored.get(module) ?? { module, updatetime: 0, data: "" });
    },

    "storage/set": async (input, { store, account, sent, now }) => {
      const { modules } = check(ModulesSent, input, ResultCode.badRoleData);
      if (modules.some(({ data }) => data.length > MOST_DATA))
        throw new Refusal(ResultCode.tooMuchRoleData, "a module is too large");
      const versions = await store.saveModules(account, modules, sent, now);
      if (!versions) throw new Refusal(ResultCode.badRoleData, "a later save is there already");
      return versions;
    },

    "badwords/filtration": async (input, { settings }) => ({
      words: await findBadWords(check(Name, input, ResultCode.badPackage), settings.badWordsFile),
    }),

    /** Nothing sells a VIP period yet, so it is always over. */
    "vip/state": async (_input, { store, account, now }) => ({
      current_watch_count: await store.watchedAdverts(account, dayOf(now)),
      vip_value: 0,
      vip_end_time: 0,
    }),

    "adverts/watched": async (_input, { store, account, now }) => ({
      current_watch_count: await store.watchAdvert(account, dayOf(now)),
    }),
  }),
);

function isRecord(json: string): boolean {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === "object" && value !== null && !Array.isArray(value);
  } catch {
    return false;
  }
}
