import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ButtonHints } from "./ButtonHints.ts";

test("a beginner learns of each button once, and of what is urgent first", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch({ pattern: PatternType.CatcherIII });
  match.stopUpdates();
  const hints = new ButtonHints(match);
  const [prey, ...others] = match.playerCampEntities;
  const here = match.roleEntity.transform.position;
  for (const { transform } of others) transform.position = here.clone().setX(here.x + 50);
  const told = async (metres: number): Promise<unknown> => {
    prey.transform.position = here.clone().setX(here.x + metres);
    const before = hud.told.get("setTipsLimitTime");
    for (let i = 0; i < 300; i++) {
      hints.look();
      await ticks.step();
    }
    const last = hud.told.get("setTipsLimitTime");
    return last === before ? undefined : last?.[1];
  };
  expect([await told(2), await told(10), await told(40), await told(2)]).toEqual([
    "他就在眼前，按攻击键！",
    expect.stringContaining("："),
    "召唤一个帮手，让它替你搜查古堡",
    undefined,
  ]);
  end();
});
