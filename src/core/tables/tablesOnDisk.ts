import { readFileSync } from "node:fs";
import * as v from "valibot";
import { CfgPath } from "../CfgPath.ts";
import { type Tables, tableSchemas } from "./tableSchemas.ts";

type Key = keyof Tables;

const read = (key: Key): unknown => JSON.parse(readFileSync(CfgPath[key], "utf8"));

/** The data tables, for tools and tests. */
export const tablesOnDisk = Object.fromEntries(Object.keys(CfgPath).map((key) => [key, read(key as Key)])) as Tables;

/** Errors in a table, one line for each field. */
export function faultsOf(key: Key, table: unknown = tablesOnDisk[key]): string[] {
  const { issues } = v.safeParse(tableSchemas[key], table);
  return (issues ?? []).map((issue) => `${v.getDotPath(issue) ?? "table"}: ${issue.message}`);
}
