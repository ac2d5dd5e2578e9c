import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { skillClasses } from "../framework/records/skillClasses.ts";

type Holder = Readonly<Record<string, unknown>>;

/** Tables whose rows name skills to use, or buffs to give. A call for help (`summonSkill`) is no use of a skill. */
const holders = {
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

/** The healing aura reads this row itself and gives it to nobody. */
const READ_ONLY = 700801001;

type Columns = (typeof holders)[keyof typeof holders][number];

function* idsIn([table, ...fields]: Columns): Generator<[place: string, id: number]> {
  for (const [key, row] of Object.entries<Holder>(ConfigMgr.instance.getMap(CfgPath[table]) ?? {})) {
    const ids = fields.flatMap((field) => (row[field] ?? []) as number | number[]);
    for (const id of ids) yield [`${table} ${key}`, id];
  }
}

/**
 * Names each row that asks for a skill or buff that no class stands for, once the tables are loaded. Such a skill would
 * block all others of its character; such a buff never comes.
 */
export function rowsWithoutClass(): string[] {
  return (["action", "buff"] as const).flatMap((kind) =>
    holders[kind].flatMap((columns) =>
      [...idsIn(columns)]
        .filter(([, id]) => id !== READ_ONLY && !skillClasses[kind](id))
        .map(([place, id]) => `${place}: no class for ${id}`),
    ),
  );
}
