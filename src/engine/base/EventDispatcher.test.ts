import { expect, test, vi } from "vitest";
import { errorListeners } from "./errorListeners.ts";
import { EventDispatcher } from "./EventDispatcher.ts";

test("a failing listener, synchronous or not, is reported and doesn't stop the others", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const heard: unknown[] = [];
  const note = (error: unknown) => heard.push((error as Error).message);
  errorListeners.add(note);
  const bell = new EventDispatcher();
  bell.on("ring", "first", () => {
    throw new Error("at once");
  });
  bell.on("ring", "second", async () => {
    await Promise.resolve();
    throw new Error("later");
  });
  bell.on("ring", "third", () => heard.push("third"));
  bell.event("ring");
  await vi.waitFor(() => expect(heard).toEqual(["at once", "third", "later"]));
  errorListeners.delete(note);
  log.mockRestore();
});

test("a listener added or removed during an event isn't called for it; one that is added again is", () => {
  const bell = new EventDispatcher();
  const heard: string[] = [];
  const late = () => heard.push("late");
  const gone = () => heard.push("gone");
  bell.on("ring", bell, () => {
    heard.push("first");
    bell.off("ring", bell, gone).on("ring", bell, late);
  });
  bell.on("ring", bell, gone);
  bell.event("ring");
  expect(heard).toEqual(["first"]);
  bell.event("ring", ["several", "arguments"]);
  expect(heard).toEqual(["first", "first", "late"]);
});
