import { beforeEach, expect, test } from "vitest";
import { silentHud } from "../../../dev/silentHud.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { DreadSystem } from "./DreadSystem.ts";

const hud = silentHud();
let player: GameEntity;
let catcher: GameEntity;
let curMap: { bossIsShow: boolean; doorOpen: boolean };
let system: DreadSystem;

/** Values of the heartbeat, of its racing and of the music, in hundredths. */
function hear(): number[] {
  system.update();
  return hud.told.get("hearDread")!.map((volume) => Math.round(100 * Number(volume)));
}

beforeEach(() => {
  const stateSystem = { isUp: true, isHide: false, isOut: false };
  player = { transform: { position: new Vector3() }, stateSystem } as GameEntity;
  const body = {
    inScene: true,
    isPause: false,
    model: { active: true },
    transform: { position: new Vector3() },
    hatredSystem: {},
  };
  catcher = body as unknown as GameEntity;
  curMap = { bossIsShow: true, doorOpen: false };
  const match = {
    roleEntity: player,
    monsterCampEntities: [catcher],
    mapMgr: { curMap },
    gameViewMgr: hud,
  } as unknown as Match;
  Object.assign(player, { match: { gameMgr: match } });
  system = new DreadSystem(match);
});

test.each([
  ["far away", [0, 0, 21], 0],
  ["just near enough", [0, 0, 19.9], 25],
  ["in the next room", [0, 0, 10], 56],
  ["at the door", [0, 0, 2.4], 100],
  ["right overhead, a storey higher", [0, 4.5, 0], 61],
])("the heart tells of a hunter who is %s", (_, [x, y, z], heart) => {
  catcher.transform.position = new Vector3(x, y, z);
  expect(hear()).toEqual([heart, 0, 0]);
});

test("the heart beats near a hunter that stands still, and is silent outside the match", () => {
  catcher.isPause = true;
  expect(hear()).toEqual([100, 0, 0]);
  catcher.inScene = false;
  expect(hear()).toEqual([0, 0, 0]);
  catcher.inScene = true;
  curMap.bossIsShow = false;
  expect(hear()).toEqual([0, 0, 0]);
});

test("the heart races at the start of a hunt; the music follows, and stops in a hide point", async () => {
  catcher.transform.position = new Vector3(0, 0, 30);
  catcher.hatredSystem.target = player;
  expect(hear()).toEqual([55, 100, 0]);
  await ticks.stepMs(2000);
  expect(hear()).toEqual([55, 100, 0]);
  await ticks.stepMs(300);
  expect(hear()).toEqual([55, 100, 100]);
  player.stateSystem.isHide = true;
  expect(hear()).toEqual([55, 100, 0]);
  player.stateSystem.isHide = false;
  expect(hear()).toEqual([55, 100, 100]);
  catcher.hatredSystem.target = undefined;
  expect(hear()).toEqual([0, 100, 100]);
  await ticks.stepMs(1100);
  expect(hear()).toEqual([0, 0, 0]);
});

test("the music starts at once if the hunter is near, or comes back soon", async () => {
  catcher.transform.position = new Vector3(0, 0, 1.4);
  for (const [ms, metres, music] of [
    [0, 1.4, 100],
    [5000, 15, 100],
    [9000, 15, 0],
  ]) {
    catcher.hatredSystem.target = undefined;
    hear();
    await ticks.stepMs(ms);
    catcher.transform.position = new Vector3(0, 0, metres);
    catcher.hatredSystem.target = player;
    expect(hear()[2]).toBe(music);
  }
});

test("there is music from the gate's opening until the player is out", () => {
  catcher.inScene = false;
  curMap.doorOpen = true;
  expect(hear()).toEqual([0, 0, 60]);
  Object.assign(player.stateSystem, { isOut: true, isUp: false });
  expect(hear()).toEqual([0, 0, 0]);
});
