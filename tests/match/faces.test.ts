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
/** Shares of the clips in which it stares, and frightens. */
const MOMENTS = [
  [stand, 0.2],
  [stand, 0.7],
  [scare, 0.3],
  [scare, 0.5],
  [scare, 0.7],
  [scare, 0.85],
] as const;
/** Degrees above and below the middle of the view; its edges lie at 25. */
const SEEN = 22;

beforeAll(readFilesFromDisk);

test("who sits in a hide point sees the face of everybody who frightens there", async () => {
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
    for (const [{ name }, moment] of MOMENTS) {
      animator.play(name, moment);
      await ticks.step();
      animator.pose();
      const way = model.findByName("sp_head")!.transform.position.sub(eye);
      const degrees = (Math.atan2(way.y, Math.hypot(way.x, way.z)) * 180) / Math.PI;
      if (Math.abs(degrees) > SEEN) unseen.push(`${skin.name} ${degrees.toFixed()}° at ${moment} of ${name}`);
    }
    model.removeSelf();
  }
  expect(unseen).toEqual([]);
  end();
});
