import { beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { beginAlone } from "./beginAlone.ts";

beforeAll(readFilesFromDisk);

test.each([
  ["gets up during the scene", 11_500, false],
  ["still rises after it", 5000, true],
])("the grail's scene doesn't delay a puppet that %s", async (_, since, isRising) => {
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

test("in a hunt the gate opens after the grail's scene, and the hunter can move again", async () => {
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, end } = started;
  const mode = await beginAlone(started);
  const {
    roleEntity: me,
    hiderEntities: [prey],
    mapMgr: { curMap, cameraScript },
  } = match;
  me.transform.position = new Vector3(0, 0, 5);
  prey.transform.position = new Vector3(0, 0, 10);
  for (const machine of match.machines) machine.state = MachineState.triggered;
  await ticks.stepMs(1000);
  expect([me.isPause, prey.isPause, curMap.doorOpen]).toEqual([true, true, false]);
  while (!curMap.doorOpen) await ticks.step();
  await ticks.step(2);
  expect([
    me.isPause,
    prey.isPause,
    mode.controls.isRockerControl,
    cameraScript.isControlled,
    curMap.scene3d.activeCamera === match.mapMgr.camera,
  ]).toEqual([false, false, true, true, true]);
  end();
});
