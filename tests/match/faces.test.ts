import { beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { scareDistances } from "../../src/ai/catcher/scareDistances.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Animator3D } from "../../src/engine/space/Animator3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { AnimationTable } from "../../src/framework/entity/AnimationTable.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import { faceAlong } from "../../src/framework/geometry/faceAlong.ts";
import { describe } from "../../src/modes/cast/describe.ts";

const { stand, scare } = AnimationTable.monster;
/** Tested clips, with the moment as a share of the clip's length. */
const POSES = [
  [stand, 0.2],
  [stand, 0.7],
  [scare, 0.3],
  [scare, 0.5],
  [scare, 0.7],
  [scare, 0.85],
] as const;
/** Greatest angle between a face and the centre of the picture, in degrees. The picture ends at 25. */
const GREATEST_ANGLE = 22;

beforeAll(readFilesFromDisk);

test("a hider in a hide point sees the face of every catcher that scares it", async () => {
  const { match, end } = await startMatch();
  const tables = ConfigMgr.instance;
  const skins = Object.values(tables.getSkinMonsterCfg());
  await loader.load(skins.map(({ id }) => ({ url: tables.getSkinModelUrl(id), type: "prefab" })));
  const [{ sp, camera }] = match.hidePoints;
  const eye = camera.transform.position;
  const unseen: string[] = [];
  for (const skin of skins) {
    const model = match.mapMgr.createRole(describe.catcher(skin, 0));
    const animator = GeometryUtils.getComponet(model, Animator3D)!;
    const before = scareDistances[skin.monsterID] ?? scareDistances.usual;
    model.transform.position = sp.transform.position.addScaledVector(camera.transform.forward, before);
    faceAlong(model.transform, camera.transform.forward.negate());
    for (const [{ name }, moment] of POSES) {
      animator.play(name, moment);
      await ticks.step();
      animator.pose();
      const way = model.findByName("sp_head")!.transform.position.sub(eye);
      const degrees = (Math.atan2(way.y, Math.hypot(way.x, way.z)) * 180) / Math.PI;
      if (Math.abs(degrees) > GREATEST_ANGLE) unseen.push(`${skin.name} ${degrees.toFixed()}° at ${moment} of ${name}`);
    }
    model.removeSelf();
  }
  expect(unseen).toEqual([]);
  end();
});
