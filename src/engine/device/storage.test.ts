import { expect, test, vi } from "vitest";
import { storage } from "./storage.ts";

function refuse(): never {
  throw new Error("not allowed");
}

test.each<[string, Partial<Storage> | undefined]>([
  ["takes nothing new", { getItem: () => "old", setItem: refuse }],
  [
    "throws at every look",
    { getItem: refuse, setItem: refuse, removeItem: refuse, clear: refuse, key: refuse, length: 1 },
  ],
  ["isn't there", undefined],
])("what a device that %s should keep lasts as long as the page lives", (_, device) => {
  vi.stubGlobal("localStorage", device);
  storage.set("gold", "new");
  expect([storage.get("gold"), storage.keys()]).toEqual(["new", ["gold"]]);
  storage.remove("gold");
  expect(storage.get("gold")).not.toBe("new");
});
