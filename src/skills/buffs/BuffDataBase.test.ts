import { beforeEach, expect, test } from "vitest";
import type { BuffRow } from "../../core/tables/buff.ts";
import { tablesOnDisk } from "../../core/tables/tablesOnDisk.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

class Faster extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.changeSpeed(0.5);
  }
}

class Slower extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.changeSpeed(-0.75);
  }
}

let carrier: GameEntity;

function give(Type: typeof BuffDataBase, buffDuration = 100): BuffDataBase {
  const cfg: BuffRow = { ...tablesOnDisk.buff[90101], buffDuration };
  const template = Object.assign(new Type(), { cfg, originEntity: carrier });
  const buff = template.clone();
  buff.targetEntity = carrier;
  buff.enter();
  expect(template.targetEntity).toBeUndefined();
  return buff;
}

function age(buff: BuffDataBase, ms: number): void {
  matchTimer.advance(ms);
  buff.update();
}

beforeEach(() => {
  carrier = new GameEntity(0);
  Object.assign(carrier, { attrSystem: { speedPer: 1 } });
});

test("a buff's time passes only in its updates", () => {
  const buff = give(BuffDataBase);
  matchTimer.advance(1000);
  expect([buff.isFinished, buff.buffPer]).toEqual([false, 0]);
  age(buff, 100);
  expect([buff.isFinished, buff.buffPer]).toEqual([false, 1]);
  age(buff, 1);
  expect([buff.isFinished, buff.buffPer]).toEqual([true, 1]);
  buff.exit();
  buff.enter();
  expect([buff.isFinished, buff.buffPer]).toEqual([false, 0]);
});

test("a buff with duration -1 never ends, one with duration 0 ends in the first tick", () => {
  const [endless, short] = [give(BuffDataBase, -1), give(BuffDataBase, 0)];
  expect([endless.buffPer, short.buffPer, short.isFinished]).toEqual([-1, 1, false]);
  age(endless, 1e6);
  age(short, 1);
  expect([endless.isFinished, short.isFinished]).toEqual([false, true]);
});

test("overlapping buffs undo only their own change of the speed, in any order", () => {
  const [first, second, third] = [give(Faster), give(Slower), give(Faster)];
  expect(carrier.attrSystem.speedPer).toBe(1.25);
  first.exit();
  second.exit();
  second.enter();
  expect(carrier.attrSystem.speedPer).toBe(0.75);
  second.exit();
  second.exit();
  third.exit();
  expect(carrier.attrSystem.speedPer).toBe(1);
});
