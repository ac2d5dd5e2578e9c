import { expect, test, vi } from "vitest";
import { storage } from "./storage.ts";

test("what a full device doesn't take still replaces what it holds, as long as the page lives", () => {
  const setItem = () => {
    throw new Error("the device is full");
  };
  vi.stubGlobal("localStorage", { getItem: () => "old", setItem });
  storage.set("gold", "new");
  expect(storage.get("gold")).toBe("new");
});
