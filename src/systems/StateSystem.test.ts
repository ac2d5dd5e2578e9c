import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { InputMoveAction } from "../ai/player/InputMoveAction.ts";
import { InputStanceAction } from "../ai/player/InputStanceAction.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { assign } from "../engine/base/assign.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { Buff } from "../framework/records/Buff.ts";
import type { PlayerBehaviorMsg } from "../framework/records/PlayerBehaviorMsg.ts";

let stage: SkillStage;
let hider: GameEntity;

async function live(entity: GameEntity, seconds: number): Promise<void> {
  for (let i = 0; i < seconds * 60; i++) {
    if (!entity.isPause) entity.stateSystem._update();
    await stage.pass(16);
  }
}

beforeAll(SkillStage.prepare);

beforeEach(() => {
  stage = new SkillStage();
  [hider] = stage.hiders;
});

afterEach(() => GlobalEvents.instance.offAllCaller(stage));

test("a hider in the circle is a puppet after 25 seconds; help stops the drain, and taps slow it down", async () => {
  const lines = new Set<string>();
  const puppets: GameEntity[] = [];
  GlobalEvents.instance.on(EventName.UpdatePlayerBehaviorMsg, stage, ({ desc2 }: PlayerBehaviorMsg) =>
    lines.add(desc2),
  );
  GlobalEvents.instance.on(EventName.RoleBecomePuppet, stage, (entity: GameEntity) => puppets.push(entity));
  const { stateSystem } = hider;
  Object.assign(hider.match.gameMgr, { roleEntity: hider });
  Object.assign(stateSystem, { isFall: true, isAbsorb: true, struggleScale: 0.3, struggleTime: 500 });
  // The energy of a soul may change in the tables.
  Object.assign(stateSystem, { toPuppetEnergy: 125, soulFeederParam_maxEnergy: 125 });
  expect(stateSystem.getPuppetTimeLeft()).toBeCloseTo(25_000, -2);
  await live(hider, 10);
  expect(stateSystem.getPercentAnti()).toBeCloseTo(0.6, 2);
  stateSystem.isBeTreat = true;
  await live(hider, 5);
  stateSystem.isBeTreat = false;
  expect(stateSystem.getPercentAnti()).toBeCloseTo(0.6, 2);
  for (let i = 0; i < 20; i++) {
    stateSystem.onStruggleTap();
    await live(hider, 0.25);
  }
  expect(stateSystem.getPercentAnti()).toBeCloseTo(0.54, 2);
  await live(hider, 13);
  expect(puppets).toEqual([]);
  await live(hider, 1);
  expect([puppets, stateSystem.isDead, hider.isPause, hider.model.active]).toEqual([[hider], true, true, false]);
  expect(lines.size).toBe(101);
});

test("a concealed hider becomes invisible after a second without movement, until it moves or falls", async () => {
  hider.attrSystem.buffs = [{ cfg: { id: 700201001 }, isFinished: false, update() {}, exit() {} } as unknown as Buff];
  hider.isMainRole = true;
  await live(hider, 0.9);
  expect(hider.stateSystem.isTransparent).toBe(false);
  await live(hider, 0.2);
  expect(hider.stateSystem.isTransparent).toBe(true);
  hider.stateSystem.isMove = true;
  await live(hider, 0.05);
  expect(hider.stateSystem.isTransparent).toBe(false);
  assign(hider.stateSystem, { isMove: false, isFall: true });
  await live(hider, 1.1);
  expect(hider.stateSystem.isTransparent).toBe(false);
});

test("a concealed hider stays invisible while it crouches, but not while it walks crouched", async () => {
  hider.attrSystem.buffs = [{ cfg: { id: 700201001 }, isFinished: false, update() {}, exit() {} } as unknown as Buff];
  hider.isMainRole = true;
  const input = { rockerDeg: 0, rockerPer: 1, cameraRtY: 0, click_SneakBtn: true };
  for (const [Act, isUnseen] of [
    [InputStanceAction, true],
    [InputMoveAction, false],
  ] as const) {
    const tree = stage.think(hider, new Act());
    tree.database.setData("KeyBoradInput", input);
    tree.update();
    await live(hider, 1.1);
    expect(hider.stateSystem.isTransparent).toBe(isUnseen);
  }
});

test("a called creature stays for its time, and for the whole time again at its next call", async () => {
  const creature = hider;
  creature.roleData.type = EntityType.Monster;
  for (let call = 0; call < 2; call++) {
    Object.assign(creature, { survivalTime: 2, isPause: false });
    creature.stateSystem.isDead = false;
    await live(creature, 1.9);
    expect(creature.isPause).toBe(false);
    await live(creature, 0.2);
    expect([creature.isPause, creature.stateSystem.isDead, creature.checkOb, creature.model.active]).toEqual([
      true,
      true,
      false,
      false,
    ]);
  }
});

test("characters stand upright again without changing their size or direction", async () => {
  hider.transform.rotationEuler = { x: 30, y: 90, z: 0 };
  await live(hider, 0.02);
  const { x, y, z, w } = hider.transform.rotation;
  expect([x, z, Math.hypot(y, w)]).toEqual([0, 0, expect.closeTo(1, 6)]);
  expect(hider.transform.rotationEuler.y).toBeCloseTo(90, 3);
});
