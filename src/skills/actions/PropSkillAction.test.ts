import { beforeAll, expect, test, vi } from "vitest";
import { SkillStage } from "../../../tests/skills/SkillStage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";

beforeAll(SkillStage.prepare);

/** Lets the player use a prop to the end. Returns the time when it was used up, in ms; undefined if it wasn't. */
async function use(stage: SkillStage, skillId: number): Promise<number | undefined> {
  const [user] = stage.hiders;
  const start = matchTimer.now;
  let usedUp: number | undefined;
  vi.spyOn(user.propSystem, "removePropEntityBySkillData").mockImplementation(() => {
    usedUp = matchTimer.now - start;
    return null;
  });
  expect(await stage.use(skillId, user, 4200)).toBeUndefined();
  return usedUp;
}

test.each([
  ["works when it is drunk", 30101, 0, 2800],
  ["works although its user pushes the stick", 30101, 1, 2800],
])("a potion %s", async (_, skillId, stick, at) => {
  const stage = new SkillStage();
  stage.input.rockerPer = stick;
  const hit = vi.spyOn(stage.hiders[0].skillSystem, "beAttack");
  const usedUp = await use(stage, skillId);
  expect(usedUp && Math.round(usedUp / 50) * 50).toBe(at);
  expect(hit).toHaveBeenCalledTimes(at ? 1 : 0);
});

test.each([30102, 30105, 30206, 30207, 30301, 30302, 30303, 30304])(
  "prop %i, used while running, is kept, and the player gets a tip",
  async (skillId) => {
    const stage = new SkillStage();
    const [user] = stage.hiders;
    stage.input.rockerPer = 1;
    const showTips = vi.fn();
    Object.assign(user.match, { screens: { showTips } });
    const hits = [user, stage.catcher].map(({ skillSystem }) => vi.spyOn(skillSystem, "beAttack"));
    expect(await use(stage, skillId)).toBeUndefined();
    expect([...hits, showTips].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 1]);
  },
);

test("the dagger flings its user to where the player looks", async () => {
  const stage = new SkillStage();
  const { sp, stateSystem } = stage.hiders[0];
  await stage.use(30204, stage.hiders[0], 400);
  expect(sp!.transform.position.z).toBeCloseTo(-15);
  expect([stateSystem.beAttackMove, stage.effects.size]).toEqual([false, 0]);
});

test("the dagger's flash stays where its user stood", async () => {
  const stage = new SkillStage();
  const [user] = stage.hiders;
  const { position, rotation } = user.transform;
  const flash = vi.fn();
  Object.assign(user.match.mapMgr, { showEffectForTimeByName: flash });
  await stage.use(30204, user, 400);
  expect(flash.mock.calls).toEqual([["ef_inv2005", expect.any(String), position, 2000, rotation]]);
});

test.each([
  [30301, 16, 0, 1],
  [30301, 16.1, 0, 0],
  [30302, 3, 1.4, 0],
])("weapon %i against a catcher %f metres away and %f higher: %i hit", async (skillId, x, y, hits) => {
  const stage = new SkillStage();
  const { catcher } = stage;
  catcher.transform.position = { x, y, z: 0 };
  const hit = vi.spyOn(catcher.skillSystem, "beAttack");
  await use(stage, skillId);
  expect([hit.mock.calls.length, stage.hiders[0].gameInfo.contain]).toEqual([hits, hits]);
});
