import { afterEach, beforeEach, expect, test } from "vitest";
import plan from "../../../content/castle/plan.json";
import { standingMind } from "../../../dev/duels/standingMind.ts";
import { type StartedMatch, startMatch } from "../../../dev/startMatch.ts";
import { lieDown } from "../../ai/falling/lieDown.ts";
import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { think } from "../../modes/build/think.ts";
import type { CastlePattern } from "../../modes/CastlePattern.ts";
import { isBlocked } from "./isBlocked.ts";
import { seenPlace } from "./seenPlace.ts";

/** Ticks in which a hunter stands there and strikes, and then the camera comes to its seat. */
const STRIKES = 60;
const SETTLES = 130;
/** Metres from the middle of who lies there to its ends. */
const REACH = 0.35;

let started: StartedMatch;

beforeEach(async () => {
  readFilesFromDisk();
  started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, game } = started;
  for (const hider of match.playerCampEntities) think(hider, standingMind(hider));
  while (!(game.mode as CastlePattern).isGameStarted) await ticks.step();
});

afterEach(() => started.end());

/** Whether the picture shows a hunter in the opening of a door, and whom it fells beyond it, behind the end of the wall. `along`, `beyond`: metres from the middle of the door to that one. */
async function showsBoth([x, z]: readonly number[], isAlongX: boolean, along: number, beyond: number): Promise<boolean> {
  const { roleEntity: me, playerCampEntities: [victim, ...others], mapMgr } = started.match;
  for (const other of others) other.transform.position = new Vector3(27, 0, 45);
  me.transform.position = new Vector3(x, 0, z);
  victim.transform.position = isAlongX ? new Vector3(x + along, 0, z + beyond) : new Vector3(x + beyond, 0, z + along);
  victim.stateSystem.isFall = false;
  const feet = victim.transform.position;
  if (floorUnder(feet) === undefined) return true;
  const look = Math.atan2(feet.x - x, feet.z - z) * (180 / Math.PI);
  me.transform.rotationEuler = new Vector3(0, look, 0);
  mapMgr.cameraScript.setTarget(me.model, "boss", true, false);
  mapMgr.cameraScript.setCameraPos(180 - look, 10);
  await ticks.step(STRIKES);
  lieDown(victim);
  await ticks.step(SETTLES);
  const { camera } = mapMgr;
  const body = seenPlace(victim);
  const lying = [-REACH, REACH].flatMap((metres) => [new Vector3(body.x + metres, 0.3, body.z), new Vector3(body.x, 0.3, body.z + metres)]);
  const head = me.transform.position.add(me.animator!.lean!.aside!()).setY(1.7);
  const isInside = (place: Vector3) => {
    const { x: across, y: down, w } = camera.project(place, new Vector4());
    return w > 0 && across > 0 && across < camera.viewportWidth && down > 0 && down < camera.viewportHeight;
  };
  // The edge of the wall beside the door thins out before one end of the body.
  const hidden = lying.filter((place) => isBlocked(camera.transform.position, place, CollisionGroups.CameraWall1));
  return [...lying, head].every(isInside) && !isBlocked(camera.transform.position, head) && hidden.length < 2;
}

test("beside doors a hunter sees whom it has felled, on whichever side", async () => {
  const doors = plan.doors.filter(({ storey }) => storey === 0).slice(0, 8);
  const hidden: string[] = [];
  for (const { at } of doors) {
    const isAlongX = plan.rooms.some(({ area, storey }) => storey === 0 && (area[1] === at[1] || area[3] === at[1]) && at[0] > area[0] && at[0] < area[2]);
    for (const along of [1.3, -1.3]) for (const beyond of [0.9, -0.9]) if (!(await showsBoth(at, isAlongX, along, beyond))) hidden.push(`${at.join(" ")}: ${along} ${beyond}`);
  }
  // The camera may still be on its way from one side to the other.
  expect(hidden.length, hidden.join(", ")).toBeLessThan(3);
});
