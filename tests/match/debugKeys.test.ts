import { afterEach, beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { AppConfig } from "../../src/core/AppConfig.ts";
import { keyboard } from "../../src/engine/device/keyboard.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import type { LineSprite3D } from "../../src/engine/space/LineSprite3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";

beforeAll(readFilesFromDisk);
afterEach(() => {
  AppConfig.Debug = AppConfig.showAction = AppConfig.showCrtystalAction = AppConfig.debug_showViewinfo = false;
  GameMgr.instance.leaveMatch();
});

const CONTROL_KEY = 17;

async function hold(key: string | number, ms: number): Promise<void> {
  const code = typeof key === "string" ? key.charCodeAt(0) : key;
  keyboard.press(code);
  await ticks.stepMs(ms);
  keyboard.release(code);
}

test.each([PatternType.Normal, PatternType.CatcherIII])(
  "developers' keys work only in debug mode: match %i",
  async (pattern) => {
    const speed = () => GameMgr.instance.roleEntity!.attrSystem.speedPer;
    await startMatch({ pattern });
    await hold("B", 100);
    expect(speed()).toBe(1);
    GameMgr.instance.leaveMatch();

    AppConfig.Debug = true;
    const { hud, screens, match } = await startMatch({ pattern });
    await hold("B", 400);
    expect(speed(), "held keys repeat").toBe(3);
    await hold("M", 100);
    expect(hud.told.get("showCurAction")?.[0]).toContain(match.hiderEntities[1].roleData.cfg.name);
    AppConfig.showCrtystalAction = true;
    hud.press("setCheckPlayerClick");
    await ticks.stepMs(20);
    expect(hud.told.get("showCheckPlayer")?.[0]).toContain(match.allEntities[2].roleData.cfg.name);
    await hold("M", 600);
    expect(hud.told.get("showCurAction")).toEqual([""]);
    await hold(CONTROL_KEY, 100);
    expect(hud.told.has(pattern === PatternType.Normal ? "showLine3" : "showLine2")).toBe(true);
    await hold("J", 100);
    expect(screens.opened[0].data).toMatchObject({ win: pattern === PatternType.Normal });
  },
);

test("a setting draws the catcher's sight and hearing on the floor", async () => {
  AppConfig.debug_showViewinfo = true;
  const { match } = await startMatch({ pattern: PatternType.Normal });
  const { sp } = match.bossMonsterEntities[0];
  const lines = ["sight", "hearing"].map((name) => sp!.findByName(name) as LineSprite3D);
  expect(lines.map(({ lineCount }) => lineCount > 0)).toEqual([true, true]);
});
