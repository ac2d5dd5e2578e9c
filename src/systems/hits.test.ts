import { beforeAll, expect, test, vi } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { random } from "../engine/time/random.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { giveBuffs } from "../framework/records/giveBuffs.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";

beforeAll(SkillStage.prepare);

/** Skills that give these buffs. */
const GIVERS = { amulet: 30203, shield: 700301, tough: 701001, wounded: 201, doomed: 208, lucky: 701101 };

function carry(hider: GameEntity, name: keyof typeof GIVERS | undefined): void {
  const record = name && skillRecords.ofSkill(GIVERS[name], hider)!;
  if (record) giveBuffs([...record.buffs, ...record.selfBuffCfgs], hider);
}

/** A catcher with 100 attack points, and a hider with 10 defence points. */
async function strike(stage: SkillStage, times = 1): Promise<{ lost: number; reels: boolean }> {
  const {
    catcher,
    hiders: [hider],
  } = stage;
  catcher.attrSystem.attackPoint = 100;
  hider.attrSystem.defensePoint = 10;
  const before = hider.attrSystem.healthPoint;
  for (let i = 0; i < times; i++) hider.skillSystem.beAttack(skillRecords.ofSkill(200101, catcher)!);
  await stage.pass(50);
  return { lost: before - hider.attrSystem.healthPoint, reels: hider.skillSystem.lastBeAttkSkill !== undefined };
}

test.each([
  [undefined, 90, true],
  ["amulet", 0, false],
  ["tough", 90, false],
  ["wounded", 100, true],
  ["shield", 0, true],
] as const)(
  "a blow against a hider with %s takes %i points, which makes it cry; does the victim reel? %s",
  async (buff, lost, reels) => {
    const stage = new SkillStage();
    const play = vi.spyOn(SoundMgr.instance, "playSoundByName");
    carry(stage.hiders[0], buff);
    expect(await strike(stage)).toEqual({ lost, reels });
    await stage.pass(1500);
    expect(play.mock.calls.filter(([sound]) => sound === stage.hiders[0].roleData.skinCfg.hitSound)).toHaveLength(
      lost ? 1 : 0,
    );
    play.mockRestore();
    expect(stage.hiders[0].skillSystem).toMatchObject({ beAttkSkills: [], lastBeAttkSkill: undefined });
  },
);

test.each([
  ["a blow", {}, 1],
  ["a blow, unless it looks out of a hide point", { isHide: true }, 0],
  ["a blow at a crystal", { isControlMachine: true }, 1],
  ["a spell", { spell: true }, 1],
  ["a spell, unless it works on at a crystal", { spell: true, isControlMachine: true }, 0],
] as [string, { spell?: boolean; isHide?: boolean; isControlMachine?: boolean }, number][])(
  "the player's view comes back to it after %s",
  (_, { spell = false, ...state }, times) => {
    const stage = new SkillStage();
    const {
      hiders: [hider],
      catcher,
    } = stage;
    const clearFixedAni = vi.fn();
    Object.assign(hider.match.mapMgr.cameraScript, { clearFixedAni });
    hider.isMainRole = true;
    Object.assign(hider.stateSystem, state);
    hider.skillSystem.beAttack(
      Object.assign(skillRecords.ofSkill(200101, catcher)!.clone(), spell && { harmDefenseIntervention: 0 }),
    );
    expect(clearFixedAni).toHaveBeenCalledTimes(times);
  },
);

test("a hider that is struck while its skill hides it stops waiting", async () => {
  const stage = new SkillStage();
  const { skillSystem } = stage.hiders[0];
  const isCalm = () => skillSystem.isuseSkillCangni || skillSystem.isSelfScape;
  await stage.use(700201, stage.hiders[0], 2000, "roleSelfSkill");
  expect(isCalm()).toBe(true);
  await strike(stage);
  expect(isCalm()).toBe(false);
});

test("an amulet breaks at the first blow, a shield when it is used up", async () => {
  const stage = new SkillStage();
  const { attrSystem } = stage.hiders[0];
  carry(stage.hiders[0], "amulet");
  carry(stage.hiders[0], "shield");
  expect((await strike(stage, 4)).lost).toBe(0);
  expect(attrSystem.buffs.map(({ cfg }) => cfg.id)).toEqual([700301002]);
  expect((await strike(stage)).lost).toBe(90);
});

test("a creature forgets hits from its last second before its next call", async () => {
  const {
    catcher,
    hiders: [hider],
  } = new SkillStage();
  catcher.skillSystem.beAttack(skillRecords.ofSkill(30301, hider)!);
  await ticks.stepMs(1000);
  catcher.stateSystem.toStandby();
  await ticks.stepMs(1000);
  expect(catcher.attrSystem.buffs).toEqual([]);
});

test("the chance to dodge grows with each blow that hits", async () => {
  const stage = new SkillStage();
  carry(stage.hiders[0], "lucky");
  const draw = vi.spyOn(random, "next").mockReturnValue(0.6);
  const lost: number[] = [];
  for (let i = 0; i < 4; i++) lost.push((await strike(stage)).lost);
  draw.mockRestore();
  expect(lost).toEqual([90, 0, 90, 0]);
});

test("luck may dodge the character's own potion", async () => {
  const stage = new SkillStage();
  const [hider] = stage.hiders;
  carry(hider, "lucky");
  const draw = vi.spyOn(random, "next").mockReturnValue(0);
  await stage.use(30101, hider, 4200);
  draw.mockRestore();
  expect(hider.attrSystem.hasBuff(30101)).toBe(false);
});

test("a fall is counted once", async () => {
  const stage = new SkillStage();
  const {
    catcher,
    hiders: [hider],
  } = stage;
  hider.attrSystem.setHp(100);
  await strike(stage, 3);
  expect(hider.attrSystem.healthPoint).toBe(0);
  expect([hider.gameInfo.collapseNum, catcher.gameInfo.hitDownNum, catcher.gameInfo.hitCount]).toEqual([1, 1, 3]);
});

test("a potion drunk at 600 of 1120 points heals up to 935, and its bottle is visible for five seconds", async () => {
  const stage = new SkillStage();
  const [hider] = stage.hiders;
  hider.attrSystem.setHp(600);
  await stage.use(30101, hider, 4200);
  expect([hider.attrSystem.hasBuff(30101), stage.effects.size]).toEqual([true, 1]);
  for (let i = 0; i < 240; i++) {
    hider.sysMgr.update();
    await stage.pass(16);
  }
  expect(hider.attrSystem.healthPoint).toBeGreaterThan(600);
  for (let i = 0; i < 120; i++) {
    hider.sysMgr.update();
    await stage.pass(16);
  }
  expect([hider.attrSystem.healthPoint, hider.attrSystem.buffs, stage.effects.size]).toEqual([935, [], 0]);
});
