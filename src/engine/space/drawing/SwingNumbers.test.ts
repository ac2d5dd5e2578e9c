import { expect, test } from "vitest";
import { ticks } from "../../time/ticks.ts";
import { Node3D } from "../Node3D.ts";
import { Scene3D } from "../Scene3D.ts";
import { Swing3D } from "../Swing3D.ts";
import { SwingNumbers } from "./SwingNumbers.ts";

const settings = {
  delay: 0.5,
  time: 0.1,
  fade: 0.2,
  arc: [-50, 50],
  radius: 2,
  width: 1,
  colours: ["#ff0000", "#00ff00"],
  blades: 2,
} as const;

test("a trail stays where the blow started until it has faded, and restarts with the next blow", async () => {
  const node = new Scene3D().addChild(new Node3D("blow"));
  const swing = node.addComponent(Swing3D);
  swing.settings = settings;
  /** x of the trail in metres; undefined while it is invisible. */
  const positionOfTrail = (): number | undefined => {
    node.object.updateMatrixWorld();
    return SwingNumbers.of(swing)?.blades.at(-1)?.[12];
  };
  const strike = async (from: number): Promise<(number | undefined)[]> => {
    const seen: (number | undefined)[] = [];
    for (const metres of [0, 1, 2, 3]) {
      node.transform.position = { x: from + metres, y: 0, z: 0 };
      seen.push(positionOfTrail());
      await ticks.stepMs(metres ? 150 : 510);
    }
    return seen;
  };
  expect(await strike(0)).toEqual([undefined, 1, 1, undefined]);
  node.active = false;
  node.active = true;
  expect(await strike(5)).toEqual([undefined, 6, 6, undefined]);
});
