import { afterEach, beforeAll, expect, test } from "vitest";
import { standingMind } from "../../dev/duels/standingMind.ts";
import { openHud } from "../../dev/openHud.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { isSeen } from "../../dev/touch/isSeen.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MemoryState } from "../../src/framework/records/TargetSlotState.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { playInNode } from "../playInNode.ts";

let hud: GameViewMgr;
let started: StartedMatch;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(async () => {
  await ticks.step(300);
  started.end();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
});

const STATUS = ["headIconContainer", "bossHeadIcon", "jewelBox", "msgBox", "RoleindicationView", "btnBox"] as const;
const STANDING = ["buffBox", "rocker", "sneak_box", "skill_btn", "selfSkill_btn", "propBox"] as const;

/** What a player can look at, and press. */
const seen = () => [...STATUS, ...STANDING, "exhide_btn" as const].filter((name) => isSeen(hud.view[name]));

async function climbIn(): Promise<void> {
  const { roleEntity, hidePoints } = started.match;
  roleEntity!.transform.position = hidePoints[0].checkPos;
  await ticks.step(30);
  await playInNode.tap(hud.view.hide_btn);
}

test.each([
  ["stands", () => {}, STANDING, STANDING],
  // The gate drives it out.
  ["hides", climbIn, ["buffBox", "exhide_btn"], STANDING],
  ["lies there", () => started.match.roleEntity!.attrSystem.setHp(0), ["rocker"], ["rocker"]],
] as const)("after the films of grail and gate a hider who %s has all that it can use, and nothing else", async (_, enter, atGrail, atGate) => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { match, game } = started;
  const mode = game.mode as CastlePattern;
  for (const entity of [...match.roleAIEntities, ...match.monsterCampEntities]) think(entity, standingMind(entity));
  await playInNode.until(() => mode.isGameStarted);
  await enter();
  await ticks.stepMs(4000);
  expect(seen()).toEqual([...STATUS, ...atGrail]);

  for (const machine of match.machines) machine.state = MemoryState.triggered;
  await playInNode.until(() => mode.grailScene.isRunning);
  expect(seen()).toEqual([]);
  await playInNode.until(() => !mode.grailScene.isRunning);
  await ticks.step();
  expect(seen()).toEqual([...STATUS, ...atGrail]);
  expect(match.mapMgr.cameraScript.isLookAround).toBe(match.roleEntity!.stateSystem.isHide);

  void match.mapMgr.curMap.openDoor();
  await ticks.stepMs(2500);
  expect(seen()).toEqual([...STATUS, ...atGate]);
});
