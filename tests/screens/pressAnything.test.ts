import { test } from "vitest";
import { placeToTouch } from "../../dev/touch/placeToTouch.ts";
import { chance } from "../../src/core/common/chance.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import type { Point } from "../../src/engine/stage/Point.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { random } from "../../src/engine/time/random.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import { wayIn } from "../../src/script/wayIn/wayIn.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";

const PRESS_COUNT = 400;
/** Longest time between two presses, in ticks. */
const LONGEST_PAUSE = 120;
/** Ticks after which a match is ended. */
const MATCH_LENGTH = 900;

const player = playInNode.withNewPlayer();

function buttonsBelow(node: Node2D): Node2D[] {
  if (!node.visible || !node.alpha) return [];
  const below = node.children.flatMap(buttonsBelow);
  return node.hasListener("click") || node.hasListener("mousedown") ? [node, ...below] : below;
}

/** Where to touch a button; undefined if it is covered or outside of the stage. */
function placeOf(button: Node2D): Point | undefined {
  try {
    const place = placeToTouch(button, "");
    return place && place.x >= 0 && place.x < stage.width ? place : undefined;
  } catch {
    return undefined;
  }
}

async function pressOne(): Promise<void> {
  const places = stage.children.flatMap(buttonsBelow).flatMap((button) => placeOf(button) ?? []);
  const place = chance.randomInArray(places);
  if (!place) return;
  stage.pointer("down", 0, place.x, place.y);
  await ticks.step(2);
  stage.pointer("up", 0, place.x, place.y);
}

/** Lets files load, which takes real time. */
const waitForFiles = () => new Promise((resolve) => setTimeout(resolve, 1));

const rich = {
  isnoviciate: false,
  gold: 50_000,
  diamond: 50_000,
  playerLevel: 8,
  allProps: { 50: 9, 30101: 5, 10010201: 90 },
};

test.each([
  ["A newcomer", { isnoviciate: true }, () => wayIn.chooseRole()],
  ["A returning player", rich, () => wayIn.enterLobby()],
])(
  "%s presses random buttons without errors",
  async (_, save, enter) => {
    random.seed(4);
    Object.assign(player, save);
    enter();
    let played = 0;
    for (let i = 0; i < PRESS_COUNT; i++) {
      await pressOne();
      const pause = Math.floor(random.next() ** 3 * LONGEST_PAUSE);
      await ticks.step(pause);
      await waitForFiles();
      played = GameMgr.instance.curPhase === MatchPhase.game ? played + pause : 0;
      if (played > MATCH_LENGTH) GlobalEvents.instance.event(EventName.GAME_END, random.next() < 0.5);
    }
    await playInNode.until(() => stage.children.flatMap(buttonsBelow).some(placeOf));
  },
  120_000,
);
