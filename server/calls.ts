import { readFile } from "node:fs/promises";
import * as v from "valibot";
import type { CallContext } from "./CallContext.ts";
import { Refusal, ResultCode } from "./Refusal.ts";
import { check } from "./check.ts";

/** Removes differences of width and case, spaces and punctuation. */
const normalize = (text: string) =>
  text
    .normalize("NFKC")
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, "");

/** Words of the file that occur in the text. */
async function findBadWords(text: string, file: string): Promise<string[]> {
  const words = JSON.parse(await readFile(file, "utf8")) as string[];
  const searched = normalize(text);
  return words.filter((word) => searched.includes(normalize(word)));
}

type Call = (input: unknown, context: CallContext & { account: number }) => unknown;

/** Day number. Days begin at midnight in UTC+8, as in the game. */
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
/** Maximum length of a module's JSON; about ten times what a player with everything needs. */
const MAX_MODULE_LENGTH = 16 * 1024;
// A lone surrogate would crash the embedded database.
const ModuleData = v.pipe(
  v.string(),
  v.check((text) => !/\p{Surrogate}/u.test(text) && isRecord(text), "not a record"),
);
/** Longer than the game allows. */
const Name = v.pipe(v.string(), v.maxLength(100));
const ModulesAsked = v.object({ modules: v.pipe(v.array(ModuleName), v.maxLength(7)) });
const ModulesSent = v.object({
  modules: v.pipe(v.array(v.object({ module: ModuleName, data: ModuleData })), v.maxLength(7)),
});

/** Calls of logged-in players, by path. */
export const calls = new Map(
  Object.entries<Call>({
    "storage/get": async (input, { store, account }) => {
      const { modules } = check(ModulesAsked, input, ResultCode.badRoleData);
      const stored = new Map((await store.modules(account)).map((record) => [record.module, record]));
      // Version 0 makes the game upload a missing module.
      return modules.map((module) => stored.get(module) ?? { module, updatetime: 0, data: "" });
    },

    "storage/set": async (input, { store, account, sent, now }) => {
      const { modules } = check(ModulesSent, input, ResultCode.badRoleData);
      if (modules.some(({ data }) => data.length > MAX_MODULE_LENGTH))
        throw new Refusal(ResultCode.tooMuchRoleData, "a module is too large");
      const versions = await store.saveModules(account, modules, sent, now);
      if (!versions) throw new Refusal(ResultCode.badRoleData, "there is a later save");
      return versions;
    },

    "badwords/filtration": async (input, { settings }) => ({
      words: await findBadWords(check(Name, input, ResultCode.badPackage), settings.badWordsFile),
    }),

    /** VIP periods aren't sold yet. */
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
