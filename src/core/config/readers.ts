import { CfgPath } from "../CfgPath.ts";
import type { Tables } from "../tables/tableSchemas.ts";
import { type Id, type Row, type TableKey, tableStore } from "./tableStore.ts";

type Field<Key extends TableKey> = keyof Row<Tables[Key]>;
/** Reads a row; undefined if the id is missing. */
export type RowReader<Found> = (id: Id) => Found | undefined;

/** Reads a whole table. Tables are loaded before the first screen. */
export function whole<Key extends TableKey>(key: Key): () => Tables[Key] {
  return () => tableStore.getMap(CfgPath[key]) as Tables[Key];
}

/** Reads all rows in the order of their keys. */
export function list<Key extends TableKey>(key: Key): () => Row<Tables[Key]>[] {
  return () => Object.values(tableStore.getMap(CfgPath[key]) ?? {}) as Row<Tables[Key]>[];
}

export function row<Key extends TableKey>(key: Key): RowReader<Row<Tables[Key]>> {
  return (id) => tableStore.getCfgByKey(CfgPath[key], id) as Row<Tables[Key]> | undefined;
}

export function field<Key extends TableKey, Name extends Field<Key>>(
  key: Key,
  name: Name,
): RowReader<Row<Tables[Key]>[Name]> {
  const read = row(key);
  return (id) => read(id)?.[name];
}

/** Reads a text of a row; empty if the row is missing. */
export function text<Key extends TableKey>(key: Key, name: Field<Key>): (id: Id) => string {
  const read = field(key, name);
  return (id) => (read(id) as string | undefined) ?? "";
}

/** Address of a file that a row names; empty if there is none. */
export function address<Key extends TableKey>(
  key: Key,
  folder: string,
  name: Field<Key>,
  ending = "",
): (id: Id) => string {
  const read = text(key, name);
  return (id) => {
    const file = read(id);
    return file && folder + file + ending;
  };
}
