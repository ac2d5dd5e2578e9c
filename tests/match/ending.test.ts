import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { openHud } from "../../dev/openHud.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { isSeen } from "../../dev/touch/isSeen.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { SoundMgr } from "../../src/core/SoundMgr.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { sounds } from "../../src/engine/device/sounds.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import type { Match } from "../../src/world/Match.ts";
import { playInNode } from "../playInNode.ts";
import { beginAlone } from "./beginAlone.ts";
import { throwStick } from "./throwStick.ts";

let hud: GameViewMgr;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(() => {
  GameMgr.instance.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
  vi.restoreAllMocks();
});

function lightAll({ machines }: Match): void {
  for (const machine of machines) machine.state = MachineState.triggered;
}

function work({ roleEntity, machines }: Match): void {
  roleEntity.transform.position = machines[0].checkPos;
  new PlayerOrders(roleEntity).give("TargetMahine", machines[0]);
}

test.each([
  ["while the player is stunned", throwStick],
  ["during the grail's scene", lightAll],
  ["while the player works at a machine", work],
])("a match that ends %s leaves no buttons and sounds", async (_, begin) => {
  hud.showView(true);
  const started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  const mode = await beginAlone(started);
  begin(match);
  await ticks.stepMs(3000);
  mode.onGameEnd(false);
  await ticks.step(2);
  const heard = vi.spyOn(SoundMgr.instance, "playSoundByName");
  await ticks.stepMs(6000);
  const { rocker, propBox, btnBox, gamePuzzleView, headIconContainer } = hud.view;
  expect([rocker, propBox, btnBox, gamePuzzleView, headIconContainer].filter(isSeen)).toEqual([]);
  expect([heard.mock.calls, matchTimer.pending]).toEqual([[], 0]);
});

test("a hider that passes the gate during the final fade has escaped", async () => {
  const { match, game } = await startMatch({ hud, screens: UIManager });
  const ended = vi.spyOn(game.mode as CastlePattern, "onGameEnd");
  void (game.mode as CastlePattern).endInTheDark(false, 0);
  match.roleEntity.stateSystem.isClear = true;
  await playInNode.until(() => match.curPhase === MatchPhase.end);
  expect(ended.mock.calls).toEqual([[true]]);
});

test("the open gate makes wind noises until the match ends", async () => {
  const played = vi.spyOn(sounds, "playSound");
  const started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  const mode = await beginAlone(started);
  lightAll(match);
  const wind = () => played.mock.calls.find(([url]) => url.includes("portalKeep"));
  await playInNode.until(wind);
  const [url, manner] = wind()!;
  expect([manner?.place?.position.length(), ...[2, 40].map((metres) => manner?.reach?.(metres))]).toEqual([
    0,
    expect.closeTo(0.9, 1),
    0,
  ]);
  expect(sounds.playing).toContain(url);
  mode.onGameEnd(false);
  await ticks.step(2);
  expect(sounds.playing).not.toContain(url);
});
