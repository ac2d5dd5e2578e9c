import { beforeAll, expect, test } from "vitest";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { setHidden } from "../../src/ai/hiding/setHidden.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { beginAlone } from "./beginAlone.ts";

beforeAll(readFilesFromDisk);

const opacityOf = ({ model }: GameEntity) => model.findByName("body")!.getComponent(MeshRenderer)!.opacity;

/** Puts two characters into the hall, looks along it, and waits until nothing fades any more. */
async function place(
  { match }: StartedMatch,
  other: GameEntity,
  ahead: readonly [x: number, z: number],
): Promise<void> {
  const { roleEntity: me, mapMgr } = match;
  me.transform.position = new Vector3(0, 0, 6);
  other.transform.position = new Vector3(ahead[0], 0, 6 + ahead[1]);
  mapMgr.cameraScript.setCameraPos(180, 10);
  await ticks.stepMs(1500);
}

test("a hunter's own back lets one see prey right before it, also in a hide point, but stays whole otherwise", async () => {
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { roleEntity: me, hiderEntities } = started.match;
  const [prey, ...others] = hiderEntities;
  await beginAlone(started);
  for (const hider of others) hider.transform.position = new Vector3(0, 0, -60);
  await place(started, prey, [0, 2]);
  expect(opacityOf(me)).toBe(0.7);
  await place(started, prey, [2, 2]);
  expect(opacityOf(me)).toBe(1);
  setHidden(prey, true);
  await place(started, prey, [0, 2]);
  expect(opacityOf(me)).toBe(0.7);
  await place(started, prey, [0, 20]);
  expect(opacityOf(me)).toBe(1);
  started.end();
});

test("a hunter between the camera and a hider becomes transparent, not one beside it", async () => {
  const started = await startMatch();
  const {
    roleEntity: me,
    bossMonsterEntities: [hunter],
  } = started.match;
  await beginAlone(started);
  await place(started, hunter, [0, -1.5]);
  expect([opacityOf(hunter), opacityOf(me)]).toEqual([0.7, 1]);
  await place(started, hunter, [2.5, 0]);
  expect(opacityOf(hunter)).toBe(1);
  started.end();
});
