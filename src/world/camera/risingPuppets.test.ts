import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { createPuppetEntity } from "../../modes/build/createPuppetEntity.ts";
import { risingPuppets } from "./risingPuppets.ts";

test("a hunter's view shows a puppet until it hangs upright, and then turns to other prey", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  match.stopUpdates();
  const [victim] = match.playerCampEntities;
  victim.transform.position = match.roleEntity.transform.position.add({ x: 0, y: 0, z: -1.5 });
  victim.stateSystem.isDead = true;
  void createPuppetEntity(match, victim);
  const showsPuppet = () => risingPuppets(match).length > 0;
  await ticks.stepMs(4000);
  expect(showsPuppet()).toBe(true);
  await ticks.stepMs(2500);
  expect(showsPuppet()).toBe(false);
  end();
});
