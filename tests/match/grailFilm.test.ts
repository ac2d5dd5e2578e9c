import { beforeAll, expect, test } from "vitest";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { beginAlone } from "./beginAlone.ts";

beforeAll(readFilesFromDisk);

test.each([
  ["gets up during the film", 11_500, false],
  ["still rises after it", 5000, true],
])("a puppet that %s goes on as it would without it", async (_, since, isRising) => {
  const started = await startMatch();
  const { match, end } = started;
  const mode = await beginAlone(started);
  GlobalEvents.instance.event(EventName.RoleBecomePuppet, match.hiderEntities[1]);
  const puppet = match.monsterEntities.at(-1)!;
  await ticks.stepMs(since);
  for (const machine of match.machines) machine.state = MachineState.triggered;
  await ticks.stepMs(3500);
  expect([mode.grailScene.lockOfSceneOfDoorEffect, puppet.isPause]).toEqual([false, isRising]);
  await ticks.stepMs(13_000 - since);
  expect(puppet.isPause).toBe(false);
  end();
});

/** The player sees and does what it wants to, in every tick. */
async function playFreely({ match }: StartedMatch, mode: CastlePattern, seconds = 2): Promise<void> {
  const { roleEntity: me, mapMgr: { scene3d, camera, cameraScript } } = match;
  for (let i = 0; i < seconds * 60; i++) {
    await ticks.step();
    expect([scene3d.activeCamera === camera, cameraScript.isControlled, mode.controls.isRockerControl, me.isPause]).toEqual([true, true, true, false]);
  }
}

test("a hunter runs on while the gate opens, though nobody is in sight", async () => {
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const mode = await beginAlone(started);
  const { curMap } = started.match.mapMgr;
  void curMap.openDoor();
  await playFreely(started, mode);
  expect(curMap.doorOpen).toBe(true);
  started.end();
});

test.each([PatternType.Normal, PatternType.CatcherIII])("nothing takes view or stick from who has a foe in sight while grail and gate open: %i", async (pattern) => {
  const started = await startMatch({ pattern });
  const { match, end } = started;
  const mode = await beginAlone(started);
  const { roleEntity: me, hiderEntities, monsterCampEntities, mapMgr } = match;
  const [foe] = pattern === PatternType.Normal ? monsterCampEntities : hiderEntities;
  me.transform.position = new Vector3(0, 0, 5);
  foe.transform.position = new Vector3(0, 0, 10);
  for (const machine of match.machines) machine.state = MachineState.triggered;
  await playFreely(started, mode);
  expect(mode.isEscapeToPortalState).toBe(true);
  if (pattern === PatternType.Normal) {
    // Now it comes from behind a wall.
    foe.transform.position = new Vector3(0, 6, 30);
    foe.hatredSystem.target = me;
    void mapMgr.curMap.openDoor();
  }
  await playFreely(started, mode);
  expect(mapMgr.curMap.doorOpen).toBe(true);
  end();
});
