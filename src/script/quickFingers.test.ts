/*
 * Taps random buttons at random moments, to show that no order of touches leaves the game stuck,
 * dark or without input. `tapUntil` repeats `tapSomething` until a condition holds, and the tests
 * chain such goals: from the lobby into a match and back, or from the first choice of a character
 * into a match. Each test seeds `random` before the first tap.
 */
import { afterEach, expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { chance } from "../core/common/chance.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { Layer } from "../core/screens/Layer.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import { random } from "../engine/time/random.ts";
import { ticks } from "../engine/time/ticks.ts";
import { MatchPhase } from "../framework/match/MatchPhase.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { openLobby } from "./wayIn/openLobby.ts";

/** Width in pixels above which a node only blocks touches. */
const WIDEST_BUTTON = 700;
/** Presses after which the player counts as stuck. Random taps need up to a thousand. */
const MOST_PRESSES = 6000;
/** ms of the longest transition between two screens. */
const TRANSITION_TIME = 6000;

const game = GameMgr.instance;
const top = () => UIManager.topUI()?.$uiConfig;
/**
 * Any visible child of the stage on the curtain's layer counts as dark.
 */
const isDark = () => stage.children.some(({ visible, zOrder }) => visible && zOrder === Layer.curtain);
const player = playInNode.withNewPlayer(TRANSITION_TIME);
// `game` is shared by all tests, so a match left running would carry over into the next one.
afterEach(() => game.leaveMatch());

function buttonsOf(node: Node2D): Node2D[] {
  // A node that takes no touches rules out its whole subtree. One that is too wide is only left
  // out itself: a backdrop 1200 wide with a button 200 wide inside yields just the button.
  if (!node.takesTouches) return [];
  const isButton = node.width < WIDEST_BUTTON && (node.hasListener("click") || node.hasListener("mousedown"));
  return [...(isButton ? [node] : []), ...node.children.flatMap(buttonsOf)];
}

/** Taps a random button up to three times, also during fades and loading. */
async function tapSomething(): Promise<void> {
  const offered = buttonsOf(UIManager.topUI()!);
  // When the top screen offers nothing, the whole stage is searched. If that is empty too, no tap
  // follows and only time passes, which lets a fade or a load go on.
  const button = chance.randomInArray(offered.length ? offered : buttonsOf(stage));
  for (let taps = button ? chance.IntRange(1, 3) : 0; taps > 0; taps--) {
    // The same node is tapped again without a new search, so later taps may come after the first
    // one has already changed the screen.
    await playInNode.tap(button!);
    await ticks.step(chance.IntRange(1, 12));
  }
  await ticks.stepMs(chance.randomRange(0, 1000));
}

async function tapUntil(condition: () => unknown): Promise<void> {
  for (let i = 0; i < MOST_PRESSES; i++) {
    if (condition()) return;
    await tapSomething();
  }
  throw new Error(`stuck in ${top()?.class}; dark: ${isDark()}, takes touches: ${stage.inputEnabled}`);
}

test.each([1, 2, 3, 4, 5, 6])("random quick taps lead into matches and back (%i)", async (seed) => {
  random.seed(seed);
  Object.assign(player, {
    isnoviciate: false,
    roleSkins: [100102, 100202],
    monsterSkins: [200102],
    allProps: { 50: 9, 10010201: 3 },
  });
  openLobby();
  for (let matches = 1; matches <= 2; matches++) {
    // The view can be on top before the match has begun or while the curtain still covers it, so
    // all three must hold.
    await tapUntil(() => top() === ScreenTable.GameView && game.curPhase === MatchPhase.game && !isDark());
    // Ends the match at once. Odd seeds send true for the first match and false for the second;
    // even seeds send false for both.
    GlobalEvents.instance.event(EventName.GAME_END, matches === seed % 2);
    await tapUntil(() => top() === ScreenTable.IndexView);
    // The count must match exactly: hasty taps may neither lose a finished match nor count it
    // twice.
    expect(player.dailyFinishTimes).toBe(matches);
  }
  // Transitions get time to end, so a curtain or an input block that remains now was left behind.
  await ticks.stepMs(TRANSITION_TIME);
  expect([stage.inputEnabled, isDark()]).toEqual([true, false]);
});

test.each([1, 2, 3])("random quick taps lead new players into their first match (%i)", async (seed) => {
  random.seed(seed);
  UIManager.openUI(ScreenTable.GuideSelectRoleView);
  await tapUntil(() => top() === ScreenTable.GameView && game.match);
  await ticks.stepMs(TRANSITION_TIME);
  expect([stage.inputEnabled, isDark()]).toEqual([true, false]);
});
