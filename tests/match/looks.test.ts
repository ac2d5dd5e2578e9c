import { beforeAll, expect, test } from "vitest";
import { OpeningOnly } from "../../dev/standIns/OpeningOnly.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { bodyOf } from "../../src/framework/entity/bodyOf.ts";
import { modelMaterialSets } from "../../src/framework/entity/modelMaterialSets.ts";

beforeAll(readFilesFromDisk);

test("an afterimage stays in its character's pose, and is used again when it has faded", async () => {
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

test("an effect dies away before it is taken back, and is whole when it is shown again", async () => {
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

test("in each match the player wears its own look, and the others theirs, whoever they were before", async () => {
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

test("who is seen through walls for two reasons stays seen until both have ended", async () => {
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

test("a masked player stays faint while it conceals itself, and looks as before when both are over", async () => {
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
  // Another reason comes and goes meanwhile.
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

test("only the player's own body still shines at its edges when a mask has made it faint", async () => {
  const { match, end } = await startMatch({ rules: OpeningOnly });
  for (const who of [match.roleEntity, match.hiderEntities[1]]) {
    const edges = () => bodyOf(who.sp)!.renderer.sharedMaterial.edgeLight.length();
    const usual = edges();
    who.setFade(true);
    await ticks.stepMs(600);
    expect(edges() > usual).toBe(who.isMainRole);
    who.setFade(false);
    await ticks.stepMs(600);
    expect(edges()).toBe(usual);
  }
  end();
});

test("the view of who perceives several lasts until the last of them can hide again", async () => {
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
