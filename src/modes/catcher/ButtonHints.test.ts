import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";

/** Ticks in which one is read. */
const LESSON = 330;

test("a beginner learns of each button once, and of what is urgent first", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch({ pattern: PatternType.CatcherIII });
  match.stopUpdates();
  const [prey, ...others] = match.playerCampEntities;
  const here = match.roleEntity.transform.position;
  for (const { transform } of others) transform.position = here.clone().setX(here.x + 50);
  prey.transform.position = here;
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  // It has turned to its prey; now towards the gate.
  await ticks.step(0);
  match.mapMgr.cameraScript.setCameraPos(0, 10);
  /** A wall stands 5 m behind the catcher. */
  const told = async (right: number, behind = 0): Promise<unknown> => {
    prey.transform.position = here.clone().add(new Vector3(right, 0, behind));
    const before = hud.told.get("setTipsLimitTime");
    let lesson: unknown;
    for (let i = 0; i < LESSON; i++) {
      await ticks.step();
      const last = hud.told.get("setTipsLimitTime");
      // How far it is to the prey is no lesson.
      if (last !== before && !/\d步/.test(String(last?.[1]))) lesson = last?.[1];
    }
    return lesson;
  };
  expect([await told(0, 4), await told(0, -2), await told(10), await told(40), await told(40), await told(0, -2)]).toEqual([
    "圆圈标出了猎物！往那边追",
    "追上猎物，攻击键变大就按！",
    expect.stringContaining("："),
    "地上的紫光流向猎物，跟着它走",
    "摇响铃铛，召来帮手替你搜查古堡",
    undefined,
  ]);
  end();
});
