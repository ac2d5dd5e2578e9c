import { AppConfig } from "../../src/core/AppConfig.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { faceAlong } from "../../src/framework/geometry/faceAlong.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { floorUnder } from "../../src/ai/walking/floorUnder.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import { standingMind } from "../duels/standingMind.ts";
import { openTables } from "../openTables.ts";
import { type StartedMatch, startMatch } from "../startMatch.ts";

/** Positions of the catcher: in the open, beside furniture, in small rooms, and upstairs. */
const CATCHER_POSITIONS = [
  [0, 0, 5],
  [4.7, 0, 23.9],
  [-19, 0, 7],
  [-14, 0, 23],
  [-32, 0, 39],
  [19, 0, 7],
  [-19, 6.33, 7],
] as const;
/** Metres between the player and the catcher at the start. */
const START_DISTANCE = 4;
/** Reaction time of the player in ticks. */
const REACTION_TIME = 15;
/** Longest duel in seconds. */
const TIME_LIMIT = 120;

export interface Charge {
  seed: number;
  /** Id of the catcher's skin. */
  catcher: number;
  place: readonly [number, number, number];
}

/** Pairs each catcher with each position in turn. */
export function orderCharges(count: number): Charge[] {
  const { skinBossID } = ConfigMgr.instance.getSkinPools();
  return Array.from({ length: count }, (_, i) => ({
    seed: i + 1,
    catcher: skinBossID[i % skinBossID.length],
    place: CATCHER_POSITIONS[Math.floor(i / skinBossID.length) % CATCHER_POSITIONS.length],
  }));
}

/** Puts both characters face to face, on the floor and without obstacles between them. */
function setUp(player: GameEntity, catcher: GameEntity, place: Vector3): void {
  catcher.transform.position = place;
  for (let turn = 0; turn < 2 * Math.PI; turn += Math.PI / 8) {
    const way = new Vector3(Math.sin(turn), 0, Math.cos(turn));
    const other = place.clone().addScaledVector(way, START_DISTANCE);
    if (floorUnder(other) === undefined) continue;
    player.transform.position = other;
    faceAlong(catcher.transform, way);
    if (hasFreeView(eyesOf(catcher), player)) return;
  }
}

async function begin({ seed, catcher }: Charge): Promise<StartedMatch> {
  await openTables();
  // The catcher can't call its creatures.
  Object.assign(AppConfig, { SelectBoss: true, SelectBossId: catcher, debug_StopCallEntity: true });
  const started = await startMatch({ seed });
  Object.assign(AppConfig, { SelectBoss: false, SelectBossId: -1 });
  const { match, game } = started;
  for (const hider of match.roleAIEntities) think(hider, standingMind(hider));
  while (!(game.mode as CastlePattern).isGameStarted || match.bossMonsterEntities[0].isPause) await ticks.step();
  return started;
}

/** Lets the player run at a catcher and follow it. Returns the seconds until the player falls. */
export async function chargeCatcher(charge: Charge): Promise<number> {
  const { match, hud, end } = await begin(charge);
  const {
    roleEntity: player,
    bossMonsterEntities: [catcher],
    roleAIEntities,
  } = match;
  for (const hider of roleAIEntities) hider.model.active = hider.checkOb = !(hider.stateSystem.isHide = true);
  setUp(player, catcher, new Vector3(...charge.place));
  const seen: Vector3[] = [];
  let tick = 0;
  for (; tick < TIME_LIMIT * 60 && player.attrSystem.healthPoint > 0; tick++) {
    seen.push(catcher.transform.position);
    const way = seen[Math.max(0, tick - REACTION_TIME)].clone().sub(player.transform.position);
    hud.press("addRockerControl", (Math.atan2(way.x, way.z) * 180) / Math.PI - match.keyBoardInput.cameraRtY, 1);
    await ticks.step();
  }
  end();
  AppConfig.debug_StopCallEntity = false;
  return tick / 60;
}
