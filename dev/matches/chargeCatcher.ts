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

/** Where duels are fought: in the open, beside furniture, in small rooms, upstairs. */
const PLACES = [[0, 0, 5], [4.7, 0, 23.9], [-19, 0, 7], [-14, 0, 23], [-32, 0, 39], [19, 0, 7], [-19, 6.33, 7]] as const;
/** Metres from which the player begins to run at the catcher, and ticks by which it sees late where that is. */
const APART = 4;
const LATE = 15;
/** Seconds after which a duel is over. */
const LONGEST = 120;

export interface Charge {
  seed: number;
  /** Skin of the catcher. */
  catcher: number;
  place: readonly [number, number, number];
}

/** Every catcher at every place, in turn. */
export function orderCharges(count: number): Charge[] {
  const { skinBossID } = ConfigMgr.instance.getSkinPools();
  return Array.from({ length: count }, (_, i) => ({
    seed: i + 1,
    catcher: skinBossID[i % skinBossID.length],
    place: PLACES[Math.floor(i / skinBossID.length) % PLACES.length],
  }));
}

/** Sets the two face to face, where there is floor and a free view. */
function setUp(player: GameEntity, catcher: GameEntity, place: Vector3): void {
  catcher.transform.position = place;
  for (let turn = 0; turn < 2 * Math.PI; turn += Math.PI / 8) {
    const way = new Vector3(Math.sin(turn), 0, Math.cos(turn));
    const other = place.clone().addScaledVector(way, APART);
    if (floorUnder(other) === undefined) continue;
    player.transform.position = other;
    faceAlong(catcher.transform, way);
    if (hasFreeView(eyesOf(catcher), player)) return;
  }
}

async function begin({ seed, catcher }: Charge): Promise<StartedMatch> {
  await openTables();
  // Nobody helps the catcher.
  Object.assign(AppConfig, { SelectBoss: true, SelectBossId: catcher, debug_StopCallEntity: true });
  const started = await startMatch({ seed });
  Object.assign(AppConfig, { SelectBoss: false, SelectBossId: -1 });
  const { match, game } = started;
  for (const hider of match.roleAIEntities) think(hider, standingMind(hider));
  while (!(game.mode as CastlePattern).isGameStarted || match.bossMonsterEntities[0].isPause) await ticks.step();
  return started;
}

/** A player runs at a catcher that sees it, wherever that goes. Seconds until the player lies on the floor. */
export async function chargeCatcher(charge: Charge): Promise<number> {
  const { match, hud, end } = await begin(charge);
  const { roleEntity: player, bossMonsterEntities: [catcher], roleAIEntities } = match;
  for (const hider of roleAIEntities) hider.model.active = hider.checkOb = !(hider.stateSystem.isHide = true);
  setUp(player, catcher, new Vector3(...charge.place));
  const seen: Vector3[] = [];
  let tick = 0;
  for (; tick < LONGEST * 60 && player.attrSystem.healthPoint > 0; tick++) {
    seen.push(catcher.transform.position);
    const way = seen[Math.max(0, tick - LATE)].clone().sub(player.transform.position);
    hud.press("addRockerControl", (Math.atan2(way.x, way.z) * 180) / Math.PI - match.keyBoardInput.cameraRtY, 1);
    await ticks.step();
  }
  end();
  AppConfig.debug_StopCallEntity = false;
  return tick / 60;
}
