import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { skillClasses } from "../framework/records/skillClasses.ts";

type Holder = Readonly<Record<string, unknown>>;

/** Table columns that name skills to use, and buffs to give. */
const columns = {
  action: [
    ["skinRole", "SpecialSkill", "skillID"],
    ["skinMonster", "normalAttack", "transversionSkill", "tractionSkill", "skillID"],
    ["prop", "skillID"],
  ],
  buff: [
    ["skill", "buffID", "selfBuffID"],
    ["bullet", "createBuffID"],
  ],
} as const;

/** Buff row with the values of the healing aura. It is never given. */
const AURA_VALUES = 700801001;

type Columns = (typeof columns)[keyof typeof columns][number];

function* idsIn([table, ...fields]: Columns): Generator<[place: string, id: number]> {
  for (const [key, row] of Object.entries<Holder>(ConfigMgr.instance.getMap(CfgPath[table]) ?? {})) {
    const ids = fields.flatMap((field) => (row[field] ?? []) as number | number[]);
    for (const id of ids) yield [`${table} ${key}`, id];
  }
}

/**
 * Lists the table rows that name a skill or buff without a class. Such a skill would block all others of its character.
 * The tables must be loaded.
 */
export function rowsWithoutClass(): string[] {
  return (["action", "buff"] as const).flatMap((kind) =>
    columns[kind].flatMap((ofTable) =>
      [...idsIn(ofTable)]
        .filter(([, id]) => id !== AURA_VALUES && !skillClasses[kind](id))
        .map(([place, id]) => `${place}: no class for ${id}`),
    ),
  );
}
