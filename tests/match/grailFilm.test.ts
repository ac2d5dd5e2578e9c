import { beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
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
