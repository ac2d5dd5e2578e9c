import { beforeAll, expect, test } from "vitest";
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { random } from "../../src/engine/time/random.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { PlayerService } from "../../src/framework/match/PlayerService.ts";
import { hiderPlaces } from "../../src/modes/build/hiderPlaces.ts";
import { playersCatcher } from "../../src/modes/cast/playersCatcher.ts";
import { playersSkin } from "../../src/modes/cast/playersSkin.ts";
import { chooseCatcherCast } from "../../src/modes/catcher/chooseCatcherCast.ts";
import { chooseNormalCast } from "../../src/modes/normal/chooseNormalCast.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { EntitySoundScript } from "../../src/world/sounds/EntitySoundScript.ts";

const NONE = -1;
const UNKNOWN = 999999;
/** Least distance between two hiders, in metres. */
const LEAST_DISTANCE = 0.7;

const playerWith = (fields: Partial<PlayerService>): PlayerService =>
  ({
    curTryRoleSkin: NONE,
    curSkin: 100102,
    curMonsterSkin: NONE,
    roleSkins: [],
    getPlayerName: () => "我",
    ...fields,
  }) as PlayerService;

beforeAll(openTablesFromDisk);

test("four different hiders start around the player with room between them", () => {
  for (let seed = 1; seed <= 1000; seed++) {
    random.seed(seed);
    for (const { playerDatas } of [chooseNormalCast(playerWith({}), 1), chooseCatcherCast(playerWith({}), 2)]) {
      expect(new Set(playerDatas.map(({ cfg }) => cfg.id)).size).toBe(4);
    }
    const places = hiderPlaces(GameMgr.matchMap, 4);
    const gaps = places.flatMap((place, i) => places.slice(i + 1).map((other) => other.distanceTo(place)));
    expect(Math.min(...gaps)).toBeGreaterThan(LEAST_DISTANCE);
    expect(places[0]).toMatchObject({ x: 0, y: 0, z: 5 });
  }
});

test.each<[string, Partial<PlayerService>, number, number]>([
  ["the skin on trial", { curTryRoleSkin: 100302 }, 100302, 100102],
  ["its own when the trial's is gone", { curTryRoleSkin: UNKNOWN, curSkin: 100202 }, 100202, 100202],
  ["one that it owns when its own is gone", { curSkin: UNKNOWN, roleSkins: [UNKNOWN, 100402] }, 100402, 100402],
  ["the first of all when it owns none", { curSkin: UNKNOWN }, 100102, 100102],
])("the player hides in %s", (_, fields, worn, kept) => {
  const player = playerWith(fields);
  expect([playersSkin(player).id, player.curSkin]).toEqual([worn, kept]);
});

test.each([
  [NONE, 200102],
  [UNKNOWN, 200102],
  [200302, 200302],
])("a catcher chosen as %i wears %i in the match, and the choice stays", (chosen, worn) => {
  const player = playerWith({ curMonsterSkin: chosen });
  expect([playersCatcher(player).id, player.curMonsterSkin]).toEqual([worn, worn]);
});

const { Player, Monster, Boss } = EntityType;
test.each([
  ["a hider", PatternType.Normal, [Player, Boss, Monster]],
  ["a catcher", PatternType.CatcherIII, [Boss, Player, Player, Player, Player]],
])("%s hears its own steps and those of the other side", async (_, pattern, heard) => {
  const { match, end } = await startMatch({ pattern });
  const steps = match.allEntities.filter(({ model }) => model.children[0].getComponent(EntitySoundScript));
  expect(steps.map(({ roleData }) => roleData.type)).toEqual(heard);
  end();
});
