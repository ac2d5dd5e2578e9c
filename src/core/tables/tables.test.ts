import { expect, test } from "vitest";
import { CfgPath } from "../CfgPath.ts";
import { faultsOf, tablesOnDisk } from "./tablesOnDisk.ts";

test.each(Object.keys(CfgPath) as (keyof typeof CfgPath)[])("%s matches its schema", (key) => {
  expect(faultsOf(key)).toEqual([]);
});

test("errors name the row and the field", () => {
  const { 1001: role } = tablesOnDisk.role;
  expect(faultsOf("role", { 1001: { ...role, walkSpeed: "fast" } })).toEqual([
    '1001.walkSpeed: Invalid type: Expected number but received "fast"',
  ]);
  expect(faultsOf("role", { 1002: role })).toEqual(["table: row 1002 says that its id is 1001"]);
});
