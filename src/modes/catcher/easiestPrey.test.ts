import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { easiestPrey } from "./easiestPrey.ts";

test("a hunter is led to who works rather than round the castle after who runs, first to who lies there or frees somebody, and not to and fro", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  match.stopUpdates();
  const [runner, worker, fallen] = match.hiderEntities;
  const { machines, roleEntity: hunter } = match;
  for (const { transform } of [runner, worker, fallen]) transform.position = machines[0].checkPos;
  worker.stateSystem.isControlMachine = true;
  expect(easiestPrey(hunter, [runner, worker], false)).toBe(worker);
  worker.stateSystem.isControlMachine = false;
  for (const prey of [runner, worker]) {
    match.prey = prey;
    expect(easiestPrey(hunter, [runner, worker], false)).toBe(prey);
  }
  match.prey = undefined;
  fallen.stateSystem.isAbsorb = true;
  worker.mind.database.setData("TreatTarget", fallen);
  expect(easiestPrey(hunter, [runner, worker], false)).toBe(worker);
  fallen.stateSystem.isAbsorb = false;
  fallen.stateSystem.isFall = true;
  expect(easiestPrey(hunter, [runner, fallen], false)).toBe(fallen);
  end();
});
