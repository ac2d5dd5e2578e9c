import { expect, test, vi } from "vitest";

vi.mock("three", () => {
  throw new Error("everybody's start would wait for this library");
});

test("the first screens import no 3D and no match code", async () => {
  await expect(import("./gateScripts.ts")).resolves.toBeDefined();
  await expect(import("./wayIn/wayIn.ts")).rejects.toThrow();
});
