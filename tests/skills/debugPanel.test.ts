import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { AppConfig } from "../../src/core/AppConfig.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { skillClasses } from "../../src/framework/records/skillClasses.ts";
import { skillDebugTexts } from "../../src/script/hud/skillDebugTexts.ts";
import type { BuffDataBase } from "../../src/skills/buffs/BuffDataBase.ts";
import { showDebugBufftype } from "../../src/skills/buffs/showDebugBufftype.ts";
import { SkillStage } from "./SkillStage.ts";

beforeAll(SkillStage.prepare);
afterEach(() => void (AppConfig.showbuffDesc = false));

test.each(Object.keys(showDebugBufftype).map(Number))(
  "buff %i gives all values for its line of the debug panel",
  async (id) => {
    AppConfig.showbuffDesc = true;
    const [carrier] = new SkillStage().hiders;
    const tell = vi.fn<(show: boolean, kind: number, ...values: unknown[]) => void>();
    carrier.match.gameViewMgr.showSkillDebug = tell;
    const buff = new (skillClasses.buff(id)!)() as BuffDataBase;
    Object.assign(buff, { cfg: ConfigMgr.instance.getBuffCfgById(id), originEntity: carrier, targetEntity: carrier });
    buff.enter();
    for (let i = 0; i < 70; i++) {
      await ticks.step();
      buff.update();
    }
    buff.exit();
    const told = tell.mock.calls.filter(([show]) => show);
    expect(told.length).toBeGreaterThan(0);
    const texts = told.flatMap(([, kind, ...values]) => Object.values(skillDebugTexts[kind](...values.map(String))));
    expect(texts.join()).not.toMatch(/undefined|NaN/);
    expect(tell).toHaveBeenLastCalledWith(false, showDebugBufftype[id].type);
  },
);
