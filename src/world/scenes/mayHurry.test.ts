import { expect, test, vi } from "vitest";
import { silentHud } from "../../../dev/silentHud.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../Match.ts";
import { mayHurry } from "./mayHurry.ts";

test.each([
  ["a newcomer sees the film as it is", 2, [0, 0]],
  ["who knows it lets it run fast with a touch, until it ends", 3, [3, 0]],
])("%s", async (_, actGameTimes, asked) => {
  const hurry = vi.spyOn(ticks, "hurry").mockReturnValue();
  const hud = silentHud();
  const film = mayHurry({ player: { actGameTimes }, gameViewMgr: hud } as unknown as Match, matchTimer.wait(1000, hud));
  const counts: number[] = [];
  for (const ms of [500, 1000]) {
    await ticks.stepMs(ms);
    hurry.mockClear();
    hud.press("onceCameraAreaDown", 2);
    await ticks.step(3);
    counts.push(hurry.mock.calls.length);
  }
  await film;
  expect(counts).toEqual(asked);
});
