import { beforeAll, expect, test, vi } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { ticks } from "../engine/time/ticks.ts";
import { cry } from "./cry.ts";
import { CRY_VOLUME, playFrom } from "./playFrom.ts";

beforeAll(openRoom);

test.each([
  ["the player himself, wherever the camera is", true, 0, undefined],
  ["others, the fainter the farther they are", false, 0, [1, 0.5, 0]],
  ["a scream, in the whole castle", false, CRY_VOLUME, [1, 0.5, CRY_VOLUME]],
])("is heard: %s", (_, isMainRole, faintest, expected) => {
  const played = vi.spyOn(SoundMgr.instance, "playSoundByName").mockReturnValue(undefined);
  const [walker] = addHiders(1);
  Object.assign(walker, { isMainRole });
  playFrom(walker, "steps", { delay: 40, faintest });
  const [name, delay, , , way] = played.mock.lastCall!;
  expect([name, delay, way?.place]).toEqual(["steps", 40, expected && walker.transform]);
  expect(way?.reach && [0, 15, 50].map(way.reach)).toEqual(expected);
  played.mockRestore();
});

test("a character cries once in 600 ms, and in its own voice", async () => {
  const played = vi.spyOn(SoundMgr.instance, "playSoundByName").mockReturnValue(undefined);
  const [victim] = addHiders(1);
  for (let blow = 0; blow < 4; blow++) {
    cry(victim);
    await ticks.stepMs(250);
  }
  const own = [victim.roleData.skinCfg.hitSound, victim.roleData.cfg.throat];
  expect(played.mock.calls.map(([name, , , , way]) => [name, way?.speed])).toEqual([own, own]);
  played.mockRestore();
});
