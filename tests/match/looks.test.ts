import { beforeAll, expect, test } from "vitest";
import { OpeningOnly } from "../../dev/standIns/OpeningOnly.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { bodyOf } from "../../src/framework/entity/bodyOf.ts";
import { modelMaterialSets } from "../../src/framework/entity/modelMaterialSets.ts";

beforeAll(readFilesFromDisk);

test("an afterimage keeps its character's pose, and is reused after it has faded", async () => {
  const { match, end } = await startMatch({ rules: OpeningOnly });
  const { roleData, roleBone } = match.roleEntity;
  await ticks.stepMs(500);
  const ghost = match.mapMgr.createGhostRole(roleData);
  ghost.showGhost(roleBone, 1000);
  const head = () => ghost.roleBone.getBone("sp_head").transform.position;
  expect(head().distanceTo(roleBone.getBone("sp_head").transform.position)).toBeCloseTo(0);
  expect(match.mapMgr.createGhostRole(roleData)).not.toBe(ghost);
  await ticks.stepMs(1100);
  expect(ghost.roleBone.sp.active).toBe(false);
  expect(match.mapMgr.createGhostRole(roleData)).toBe(ghost);
  end();
});

test("an effect fades out, and is complete when it is shown again", async () => {
  const {
    match: { mapMgr },
    end,
  } = await startMatch({ rules: OpeningOnly });
  const show = () => mapMgr.showEffectByKey("ef_boss_tow_02", mapMgr.camera.transform.position);
  const effect = show();
  const sizes = () => effect.children.map(({ transform }) => transform.localScale.x.toFixed(2));
  await ticks.stepMs(200);
  const whole = sizes();
  mapMgr.fadeEffect(effect);
  await ticks.stepMs(400);
  expect([effect.active, sizes()]).toEqual([true, expect.arrayContaining(["0.00"])]);
  await ticks.stepMs(2000);
  expect(effect.active).toBe(false);
  expect(show()).toBe(effect);
  await ticks.stepMs(200);
  expect(sizes()).toEqual(whole);
  end();
});

test("pooled models get the right material for the player and for others in each match", async () => {
  for (const seed of [1, 2, 1]) {
    const { match, end } = await startMatch({ rules: OpeningOnly, seed });
    for (const { sp, isMainRole, roleData } of match.allEntities) {
      const looks = modelMaterialSets.get(roleData.skinCfg.model)!;
      expect(bodyOf(sp)!.renderer.sharedMaterial).toBe(isMainRole ? looks.PerspectiveMat : looks.DefaultMat);
    }
    match.hiderEntities[1].changeMat("PerXrayMat");
    end();
  }
});

test("a character stays visible through walls until the last reason has ended", async () => {
  const { match, end } = await startMatch({ rules: OpeningOnly });
  const [hunter] = match.bossMonsterEntities;
  const { DefaultMat, SeeThroughMat, PerXrayMat } = modelMaterialSets.get(hunter.roleData.skinCfg.model)!;
  const look = () => bodyOf(hunter.sp)!.renderer.sharedMaterial;
  const [trueSight, hiding] = [{}, {}];
  hunter.showThroughWalls(trueSight, true, "SeeThroughMat");
  hunter.showThroughWalls(hiding, true);
  expect(look()).toBe(PerXrayMat);
  hunter.showThroughWalls(hiding, false);
  expect(look()).toBe(SeeThroughMat);
  hunter.showThroughWalls(trueSight, false);
  expect(look()).toBe(DefaultMat);
  end();
});

test("a player stays transparent until mask and stealth have both ended", async () => {
  const {
    match: { roleEntity: player },
    end,
  } = await startMatch({ rules: OpeningOnly });
  const look = () => bodyOf(player.sp)!.renderer.sharedMaterial;
  const usual = look();
  player.setFade(true);
  player.setStealthLook(true);
  await ticks.stepMs(600);
  player.setStealthLook(false);
  expect([look(), look().albedoColor.w]).toEqual([usual, 0.3]);
  player.setStealthLook(true);
  // A third reason begins and ends meanwhile.
  const mist = {};
  player.setFade(true, mist);
  player.setFade(false);
  player.setStealthLook(false);
  await ticks.stepMs(600);
  expect([look(), look().albedoColor.w]).toEqual([usual, 0.3]);
  player.setFade(false, mist);
  await ticks.stepMs(600);
  expect([look(), look().albedoColor.w]).toEqual([usual, 1]);
  end();
});

test("only the player's own body keeps its edge light under a mask", async () => {
  const { match, end } = await startMatch({ rules: OpeningOnly });
  for (const character of [match.roleEntity, match.hiderEntities[1]]) {
    const edges = () => bodyOf(character.sp)!.renderer.sharedMaterial.edgeLight.length();
    const usual = edges();
    character.setFade(true);
    await ticks.stepMs(600);
    expect(edges() > usual).toBe(character.isMainRole);
    character.setFade(false);
    await ticks.stepMs(600);
    expect(edges()).toBe(usual);
  }
  end();
});

test("the perception effect lasts until the last perceived hider has disappeared", async () => {
  const {
    match: { mapMgr },
    end,
  } = await startMatch({ rules: OpeningOnly });
  const view = mapMgr.camera.findByName("perceive")!;
  const seen = [true, true, false, false].map((on) => {
    mapMgr.setPerceiveMask(on);
    return view.active;
  });
  expect(seen).toEqual([true, true, true, false]);
  end();
});
