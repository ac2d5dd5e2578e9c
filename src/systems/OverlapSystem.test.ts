import { beforeAll, expect, test } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { OverlapSystem } from "./OverlapSystem.ts";

beforeAll(openRoom);

test.each([
  ["who stands there", {}, [1]],
  ["who hides", { checkOb: false }, []],
  ["who has died there", { inScene: false }, []],
])("of two in one place, %s is in the other's way or isn't", (_, state, inTheWay) => {
  const pair = addHiders(2);
  const system = new OverlapSystem();
  system.setEntities(pair);
  system.update();
  Object.assign(pair[1], state);
  system.update();
  expect(pair[0].overlapGroup).toEqual(inTheWay);
});

test("a computer character that stands inside another one steps aside, and the player doesn't", () => {
  const [player, other] = addHiders(2);
  const system = new OverlapSystem();
  system.setEntities([player, other]);
  player.isMainRole = true;
  for (const { curAniName, farthest } of [
    { curAniName: "operate", farthest: 0 },
    { curAniName: "stand", farthest: 0.6 },
  ]) {
    player.curAniName = other.curAniName = curAniName;
    for (let tick = 0; tick < 100; tick++) system.update();
    expect(player.transform.position.length()).toBe(0);
    expect(Math.abs(other.transform.position.length() - farthest)).toBeLessThan(0.06);
  }
});
