import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { EntitySoundScript } from "./EntitySoundScript.ts";

const scene = new Scene3D();
const heard = vi.spyOn(SoundMgr.instance, "playSoundByName").mockReturnValue(undefined);

/** The castle with a wall at x = 5. */
beforeAll(() => {
  const wall = scene.addChild(new Node3D("wall"));
  wall.transform.position = new Vector3(5, 0, 0);
  Object.assign(wall.addComponent(Collider3D), {
    shape: { kind: "box", size: [0.2, 50, 4] },
    group: CollisionGroups.CameraWall1,
    mask: CollisionGroups.AllWall,
  });
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
});
beforeEach(() => heard.mockClear());
afterAll(() => scene.destroy());

/** `isPlayer`: the character is the listener. */
function walker(type: EntityType, [x, y, z]: readonly number[], isPlayer = false): EntitySoundScript {
  const standing = (place: Vector3) => {
    const sp = scene.addChild(new Node3D());
    sp.transform.position = place;
    return { sp, transform: sp.transform };
  };
  const roleEntity = standing(new Vector3());
  const gameMgr = { roleEntity };
  const match = { gameMgr, listen: () => undefined };
  const entity = {
    ...standing(new Vector3(x, y, z)),
    roleData: { type, cfg: { throat: 1 } },
    match,
  } as unknown as GameEntity;
  if (isPlayer) gameMgr.roleEntity = entity as typeof roleEntity;
  return entity.sp!.attach(new EntitySoundScript(entity));
}

const { Boss, Monster, Player } = EntityType;
test.each([
  ["a catcher in the room", Boss, [0, 0, 10], /^monsterFootstep[1-8]$/],
  ["a catcher behind a wall", Boss, [10, 0, 0], /^monsterFootstep(9|1[0-6])$/],
  ["a catcher far away, on another floor too", Boss, [20, 6, 22], /^monsterFootstep(1[7-9]|2[0-4])$/],
  ["a catcher right above", Boss, [3, 6, 3], undefined],
  ["a catcher at the castle's other end", Boss, [0, 0, 37], undefined],
  ["a creature in the room", Monster, [0, 0, 10], /^monsterFootstep[1-8]$/],
  ["a creature far away", Monster, [0, 0, 30], undefined],
  ["a hider behind a wall", Player, [10, 0, 0], /^hiderFootstep(9|1[0-6])$/],
  ["a hider far away", Player, [0, 0, 30], undefined],
] as const)("steps of %s", (_, type, place, sound) => {
  walker(type, place).onFootstep();
  expect(heard.mock.calls.map(([name]) => name)).toEqual(sound ? [expect.stringMatching(sound)] : []);
});

test("steps get louder with the nearness, and the player's own ones are the quietest", () => {
  const lossOf = (place: readonly number[], isPlayer = false, step: "onFootstep" | "onSneakStep" = "onFootstep") => {
    walker(Boss, place, isPlayer)[step]();
    return -20 * Math.log10(heard.mock.lastCall![4]!.reach!(0));
  };
  const losses = [1, 7, 23.99, 24.01, 35.99].map((metres) => lossOf([0, 0, metres]));
  expect(losses).toEqual([0, 5.5, 11, 5, 11].map((loss) => expect.closeTo(loss, 0)));
  expect(lossOf([0, 0, 0], true)).toBeGreaterThan(9);
  expect(lossOf([0, 0, 0], true, "onSneakStep")).toBeGreaterThan(7);
});

test("steps have a minimum interval", async () => {
  const steps = walker(Boss, [0, 0, 5]);
  for (let i = 0; i < 9; i++) {
    steps.onFootstep();
    await ticks.step();
  }
  expect(heard).toHaveBeenCalledTimes(1);
  await ticks.step();
  steps.onFootstep();
  expect(heard).toHaveBeenCalledTimes(2);
});
