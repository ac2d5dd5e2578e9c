import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ViewTurn } from "./ViewTurn.ts";

test.each([["goes on after prey to which a finger has turned it", true], ["stays where a finger has turned it, if that isn't prey", false]])("a hunter's view %s", async (_, looksAtPrey) => {
  const view = new ViewTurn();
  const feet = new Vector3();
  const prey = new Vector3(0, 0, 7);
  const clock = {};
  // The match's clock runs only while somebody waits for it.
  matchTimer.frameLoop(1, clock, () => {});
  view.drag(5);
  for (let i = 0; i < 80; i++) {
    await ticks.step();
    prey.x += 0.09;
    view.steer(180, 0);
    view.step({ feet, speed: new Vector3(0.02, 0, 0.06), strides: true, prey, slips: false, looksAtPrey, fights: true, lies: false, wayOut: undefined });
  }
  matchTimer.clearAll(clock);
  const turned = Math.abs(view.aim - 185);
  expect(turned > 20).toBe(looksAtPrey);
});
