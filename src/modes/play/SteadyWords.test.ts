import { afterEach, expect, test } from "vitest";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { SteadyWords } from "./SteadyWords.ts";

afterEach(() => matchTimer.clearEverything());

test("words that flicker stay, their numbers don't, and what was true long ago isn't read again", async () => {
  const words = new SteadyWords();
  const read = async (text: string) => {
    await ticks.stepMs(200);
    return words.read(text);
  };
  expect(await read("9 steps")).toBe("9 steps");
  expect(await read("8 steps")).toBe("8 steps");
  expect(await read("wait")).toBe("8 steps");
  expect(await read("7 steps")).toBe("7 steps");
  await ticks.stepMs(20_000);
  expect(await read("wait")).toBe("wait");
});
