import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { setHidden } from "../../ai/hiding/setHidden.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";

// In front of the wardrobe, beside it, and far away from it.
const BEFORE = fixedVector(0, 0, -1.6);
const BESIDE = fixedVector(1.6, 0, 0);
const AWAY = fixedVector(36, 0, 4);

test("a hunter that searches a wardrobe sees the hider in it", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, end } = started;
  const {
    roleEntity: player,
    hidePoints: [hidePoint],
    hidePointMStates: [state],
    hiderEntities: [hider],
  } = match;
  await beginAlone(started);
  hider.setPause(true);
  hider.transform.position = hidePoint.checkPos;
  setHidden(hider, true);
  state.addUsedBy(hider._index);
  const isSeenFrom = async (place: Vector3) => {
    player.transform.position = place;
    await ticks.step(2);
    return hider.model.active;
  };
  const [before, beside] = [BEFORE, BESIDE].map((offset) => hidePoint.checkPos.clone().add(offset));
  const seen = [];
  for (const place of [before, beside, before, AWAY]) seen.push(await isSeenFrom(place));
  expect(seen).toEqual([true, false, true, false]);
  end();
});

test("a hunter can also strike a hide point from its sides", async () => {
  readFilesFromDisk();
  const {
    match: {
      roleEntity: player,
      hidePoints: [, , hidePoint],
    },
    end,
  } = await startMatch({ pattern: PatternType.CatcherIII });
  for (const side of [-1, 1]) {
    player.transform.position = hidePoint.checkPos.clone().add(new Vector3(1.6 * side, 0, 0));
    player.transform.rotationEuler = new Vector3(0, -90 * side, 0);
    expect(hidePointAhead(player)).toBe(hidePoint);
  }
  end();
});
