import { expect, test, vi } from "vitest";
import { storage } from "./storage.ts";

function refuse(): never {
  throw new Error("not allowed");
}

test.each<[string, Partial<Storage> | undefined]>([
  ["refuses new entries", { getItem: () => "old", setItem: refuse }],
  [
    "throws on every access",
    { getItem: refuse, setItem: refuse, removeItem: refuse, clear: refuse, key: refuse, length: 1 },
  ],
  ["has no storage", undefined],
])("on a device that %s, entries last until the page closes", (_, device) => {
  vi.stubGlobal("localStorage", device);
  storage.set("gold", "new");
  expect([storage.get("gold"), storage.keys()]).toEqual(["new", ["gold"]]);
  storage.remove("gold");
  expect(storage.get("gold")).not.toBe("new");
});
