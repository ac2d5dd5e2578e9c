import { beforeAll, expect, test, vi } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { ECHO, playFrom } from "./playFrom.ts";

beforeAll(openRoom);

test.each([
  ["the player himself, wherever the camera is", true, 90, 0, 1],
  ["somebody beside the camera", false, 0, 0, 1],
  ["somebody in the next room", false, 15, 0, 0.5],
  ["somebody at the castle's other end", false, 50, 0, 0],
  ["a scream from there", false, 50, ECHO, ECHO],
])("is heard: %s", (_, isMainRole, metres, faintest, volume) => {
  const played = vi.spyOn(SoundMgr.instance, "playSoundByName").mockReturnValue(undefined);
  const [walker] = addHiders(1);
  Object.assign(walker, { isMainRole });
  walker.transform.position = { x: metres, y: 0, z: 0 };
  playFrom(walker, "steps", { delay: 40, faintest });
  expect(played.mock.lastCall).toEqual(["steps", 40, 1, volume]);
  played.mockRestore();
});
