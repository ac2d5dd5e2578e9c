import { expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { showModel } from "../../../tests/ai/showModel.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { leanIntoTurns } from "./leanIntoTurns.ts";

/** Metres, and degrees to the left, in each tick. */
const STEP = 0.065;
const CURVE = 4;

test("a runner leans into the curve, needs a moment to face about, and goes back upright to where models wait", async () => {
  readFilesFromDisk();
  const scene = await openRoom();
  const [hider] = addHiders(1);
  const model = await showModel(hider, scene);
  const animator = hider.animator!;
  leanIntoTurns(hider);
  hider.playAni(AnimationTable.role.run);

  /** Metres by which the head is left of the feet; `right` is that of the node, which looks the other way. */
  const run = async (turn: number): Promise<number> => {
    let aside = 0;
    for (let tick = 0; tick < 96; tick++) {
      const { transform } = hider;
      const { y } = transform.rotationEuler;
      transform.rotationEuler = { x: 0, y: y + turn, z: 0 };
      transform.position = transform.position.addScaledVector(transform.forward, -STEP);
      await ticks.step();
      animator.show();
      const head = model.findByName("Bip001 Head")!.transform.position.sub(transform.position);
      if (tick >= 48) aside += head.dot(transform.right) / 48;
    }
    return aside;
  };
  const straight = await run(0);
  const [left, right] = [await run(CURVE), await run(-CURVE)];
  expect(Math.abs(straight)).toBeLessThan(0.06);
  expect([left > 0.15, right < -0.15]).toEqual([true, true]);

  const root = model.findByName("Bip001")!;
  // Degrees by which the body hasn't turned yet.
  const behind: number[] = [];
  hider.transform.rotationEuler = { x: 0, y: hider.transform.rotationEuler.y + 175, z: 0 };
  for (let tick = 0; tick < 30; tick++) {
    await ticks.step();
    animator.show();
    behind.push((root.transform.forward.setY(0).angleTo(hider.transform.forward) * 180) / Math.PI);
  }
  expect([behind[2] > 90, behind[15] < 45, behind[29] < 5]).toEqual([true, true, true]);
  await run(CURVE);
  expect(root.transform.localRotation.angleTo(root.transform.localRotation.identity())).toBeGreaterThan(0.1);
  hider.destroy();
  expect(root.transform.localRotation.angleTo(root.transform.localRotation.identity())).toBeCloseTo(0);
  expect(animator.lean).toBeUndefined();
});
