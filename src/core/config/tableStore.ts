import { loader } from "../../engine/device/loader.ts";
import { CfgPath } from "../CfgPath.ts";
import type { Tables } from "../tables/tableSchemas.ts";

export type TableKey = keyof Tables;
export type TablePath = (typeof CfgPath)[TableKey];
type KeyOf<Path extends TablePath> = { [Key in TableKey]: (typeof CfgPath)[Key] extends Path ? Key : never }[TableKey];
type TableAt<Path extends TablePath> = Tables[KeyOf<Path>];

/** Id of a row. A list with one id counts as that id. */
export type Id = number | string | readonly number[];
export type Row<Table> = Table[keyof Table];

const tables = new Map<string, unknown>();

/** The data tables by address. Rows aren't copied: don't change them. */
export const tableStore = {
  /** Called once after the tables were loaded. */
  init(): void {
    for (const path of Object.values(CfgPath)) tables.set(path, loader.get(path));
  },

  getMap<Path extends TablePath>(path: Path): TableAt<Path> | undefined {
    return tables.get(path) as TableAt<Path> | undefined;
  },

  getCfgByKey<Path extends TablePath>(path: Path, id: Id): Row<TableAt<Path>> | undefined {
    return tableStore.getMap(path)?.[String(id) as keyof TableAt<Path>];
  },

  /** For tables of settings with rows of { key, value }. */
  getCfgValueByKey<Path extends TablePath, Key extends keyof TableAt<Path>>(
    path: Path,
    key: Key,
  ): (TableAt<Path>[Key] extends { value: infer Value } ? Value : never) | undefined {
    const row = tableStore.getMap(path)?.[key] as { value: never } | undefined;
    return row?.value;
  },
};
