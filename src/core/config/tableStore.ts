import { loader } from "../../engine/device/loader.ts";
import { CfgPath } from "../CfgPath.ts";
import type { Tables } from "../tables/tableSchemas.ts";

export type TableKey = keyof Tables;
export type TablePath = (typeof CfgPath)[TableKey];
type KeyOf<Path extends TablePath> = { [Key in TableKey]: (typeof CfgPath)[Key] extends Path ? Key : never }[TableKey];
type TableAt<Path extends TablePath> = Tables[KeyOf<Path>];

/** A list with one id serves as that id. */
export type Id = number | string | readonly number[];
export type Row<Table> = Table[keyof Table];

const dict = new Map<string, unknown>();

/** All data tables by their address. Rows are handed out as they are stored: nobody changes them. */
export const tableStore = {
  /** Called once, when the tables have been loaded; before that every answer is "absent". */
  init(): void {
    for (const path of Object.values(CfgPath)) dict.set(path, loader.get(path));
  },

  getMap<Path extends TablePath>(path: Path): TableAt<Path> | undefined {
    return dict.get(path) as TableAt<Path> | undefined;
  },

  getCfgByKey<Path extends TablePath>(path: Path, id: Id): Row<TableAt<Path>> | undefined {
    return tableStore.getMap(path)?.[String(id) as keyof TableAt<Path>];
  },

  /** For tables of settings, whose rows are { key, value }. */
  getCfgValueByKey<Path extends TablePath, Key extends keyof TableAt<Path>>(
    path: Path,
    key: Key,
  ): (TableAt<Path>[Key] extends { value: infer Value } ? Value : never) | undefined {
    const row = tableStore.getMap(path)?.[key] as { value: never } | undefined;
    return row?.value;
  },
};
