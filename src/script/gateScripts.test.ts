import { expect, test, vi } from "vitest";

vi.mock("three", () => {
  throw new Error("everybody's start would wait for this library");
});

test("the way to the gate needs nothing that draws or plays a match", async () => {
  await expect(import("./gateScripts.ts")).resolves.toBeDefined();
  await expect(import("./wayIn/wayIn.ts")).rejects.toThrow();
});
