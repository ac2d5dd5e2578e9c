import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { HidingOrder } from "./HidingOrder.ts";

test("a hunter whose prey has hidden looks for it, until he has other prey before his eyes", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, end } = started;
  await beginAlone(started);
  await ticks.stepMs(1000);
  match.stopUpdates();
  const { roleEntity: { transform }, hiderEntities: [lost, other], mapMgr: { cameraScript } } = match;
  const order = new HidingOrder(match);
  const look = () => {
    order.look();
    return order.order;
  };
  lost.transform.position = transform.position.addScaledVector(cameraScript.viewWay, -9);
  look();
  lost.stateSystem.isHide = lost.willEscape = true;
  expect(look()).toContain("躲起来了");
  const place = other.transform.position;
  other.transform.position = transform.position.addScaledVector(cameraScript.viewWay, 4);
  expect(look()).toBeUndefined();
  other.transform.position = place;
  expect(look(), "it isn't remembered after that").toBeUndefined();
  end();
});
