import { expect, test, vi } from "vitest";
import { silentHud } from "../../../dev/silentHud.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../Match.ts";
import { mayHurry } from "./mayHurry.ts";

test.each([
  ["a newcomer sees the film as it is", 2, false, [0, 0]],
  ["who knows it lets it run fast with a touch, until it ends", 3, false, [3, 0]],
  ["a newcomer whom it interrupts does so, too, but not with the thumb that ran", 2, true, [0, 3]],
])("%s", async (_, actGameTimes, interrupts, asked) => {
  const hurry = vi.spyOn(ticks, "hurry").mockReturnValue();
  const hud = silentHud();
  const film = mayHurry({ player: { actGameTimes }, gameViewMgr: hud } as unknown as Match, matchTimer.wait(interrupts ? 2000 : 1000, hud), interrupts);
  const counts: number[] = [];
  for (const ms of [500, 1000]) {
    await ticks.stepMs(ms);
    hurry.mockClear();
    hud.press("onceCameraAreaDown", 2);
    await ticks.step(3);
    counts.push(hurry.mock.calls.length);
  }
  await ticks.stepMs(1000);
  await film;
  expect(counts).toEqual(asked);
});
