import { expect, test } from "vitest";
import { silentHud } from "../../../dev/silentHud.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PropBtnLockSystem } from "./PropBtnLockSystem.ts";

const hider = () =>
  ({
    gameInfo: { pinMonsterTime: 0 },
    attrSystem: { hasBuff: () => false },
    stateSystem: { canBreakSkillBehavior: () => false },
  }) as unknown as GameEntity;

const [player, friend] = [hider(), hider()];
const catcher = (target?: GameEntity, hatredOfPlayer = 0) =>
  ({ hatredSystem: { target, totalHatreds: [hatredOfPlayer] } }) as GameEntity;
const hunter = catcher(player, 5);

test.each([
  ["is hunted", [catcher(), hunter], [true], undefined],
  ["was noticed", [catcher(friend, 2)], undefined, []],
  ["is safe", [catcher(), catcher(friend)], [false], undefined],
])("a player who %s knows it", (_, monsterCampEntities, red, glow) => {
  const gameViewMgr = silentHud();
  const match = { monsterCampEntities, roleEntity: player, gameViewMgr } as unknown as Match;
  Object.assign(player, { match: { gameMgr: match } });
  new PropBtnLockSystem(match).update();
  const told = (["showRedScreenEffect", "showRedScreen"] as const).map((name) => gameViewMgr.told.get(name));
  expect(told).toEqual([red, glow]);
});
