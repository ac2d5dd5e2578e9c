import { afterAll, beforeAll, expect, test } from "vitest";
import type { HudOperation } from "../../dev/standIns/PlayedHud.ts";
import { standIns } from "../../dev/standIns/standIns.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { SlotValues } from "../../src/framework/tree/SlotValues.ts";
import type { Match } from "../../src/world/Match.ts";

const LONGEST = 8 * 60 * 60;
/** Ticks after which the screen has come to rest. */
const REST = 200;

const ORDERS: (keyof SlotValues)[] = [
  "TargetHidePoint", "ExTargetHidePoint", "TreatTarget", "PickProp", "TargetMahine", "SelSkill", "roleSelfSkill", "BeControlByTarget",
];
const hands: HudOperation[] = ["showSkillBtn", "showroleSelfSkillBtn", "showPropBox"];

/** What the player can press in each situation, and what not. */
const SCREENS: Record<string, [shown: HudOperation[], hidden: HudOperation[]]> = {
  free: [["showRocker", "showSneakBtn", ...hands], ["showExHideBtn", "showControlMachineView"]],
  sneaking: [["showRocker", "showSneakBtn"], [...hands, "showExHideBtn", "showControlMachineView"]],
  down: [["showRocker"], [...hands, "showExHideBtn", "showControlMachineView"]],
  hidden: [["showExHideBtn"], ["showRocker", "showControlMachineView", ...hands]],
  working: [["showControlMachineView"], ["showRocker", "showExHideBtn"]],
};

/** Undefined while something happens to it. */
function situationOf(player: GameEntity): string | undefined {
  const { stateSystem, skillSystem, attrSystem, mind, match } = player;
  const { isOut, isBeControl, beAttackMove, isFall, isHide, isControlMachine } = stateSystem;
  if (isOut || isBeControl || beAttackMove || skillSystem.lastBeAttkSkill || attrSystem.buffs.some(({ cfg }) => cfg.continueAction)) return undefined;
  if (isFall) return "down";
  if (isHide) return "hidden";
  if (isControlMachine) return "working";
  if (ORDERS.some((order) => mind.database.getDataByName(order) != null)) return undefined;
  return match.gameMgr.keyBoardInput.click_SneakBtn ? "sneaking" : "free";
}

/** Hide points and machines that belong to somebody who isn't there. */
const lostPlaces = ({ hidePointMStates, machineMStates, playerCampEntities }: Match) => [
  ...hidePointMStates.filter(({ usedByEntities, entity }) =>
    usedByEntities.some((user) => playerCampEntities[user].transform.position.distanceTo(entity.checkPos) > 3),
  ),
  ...machineMStates.filter(({ usedByEntities }) => usedByEntities.some((user) => !playerCampEntities[user].stateSystem.isControlMachine)),
];

/** Situations checked in all matches. */
const situations = new Set<string>();

beforeAll(readFilesFromDisk);
afterAll(() => expect(situations.size).toBeGreaterThan(2));

test.each([1, 3])("whatever a player presses, the screen fits what it can do: match %i", async (seed) => {
  const started = await startMatch({ seed, skin: 100_102 + (seed % 15) * 100, props: [30206, 30204, 30202] });
  const { match, hud } = started;
  const player = standIns.meddler.create(started);
  let [last, since, lostSince]: [string | undefined, number, number] = [undefined, 0, 0];
  for (let tick = 0; tick < LONGEST && match.curPhase !== MatchPhase.end; tick++) {
    player.play();
    await ticks.step();
    const situation = hud.isShown("showHeadContainer") ? situationOf(match.roleEntity) : undefined;
    if (situation !== last) [last, since] = [situation, tick];
    if (!lostPlaces(match).length) lostSince = tick;
    expect(tick - lostSince, "somebody keeps a place that it has left").toBeLessThan(REST);
    if (!situation || tick - since !== REST) continue;
    situations.add(situation);
    const [shown, hidden] = SCREENS[situation];
    const wrong = [...shown.filter((name) => !hud.isShown(name)), ...hidden.filter((name) => hud.isShown(name))];
    expect(wrong, `${situation}, ${tick / 60} s`).toEqual([]);
  }
  started.end();
});
