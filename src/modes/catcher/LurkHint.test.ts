import { expect, test, vi } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Match } from "../../world/Match.ts";
import { Advice } from "./Advice.ts";
import { LurkHint } from "./LurkHint.ts";

const at = (x: number) => ({ position: new Vector3(x, 0, 0) });

test.each([
  ["before its eyes", 5, true, 0, 2],
  ["unseen", 5, false, 0, 0],
  ["far away", 50, true, 0, 0],
  ["before an old hand", 5, true, 1000, 0],
])("a catcher whose prey hides %s again and again", (_, metres, willEscape, skill, told) => {
  const hider = { stateSystem: { isHide: false }, willEscape, transform: at(metres) };
  const setTipsLimitTime = vi.fn();
  const roleEntity = { transform: at(0), roleData: { cfg: { id: 2001 } } };
  const match = { playerCampEntities: [hider], roleEntity, player: { getRoleProficiency: () => skill }, gameViewMgr: { setTipsLimitTime } };
  const hint = new LurkHint(match as unknown as Match, new Advice(match as unknown as Match));
  for (const isHide of [false, true, true, false, true, false, true]) {
    hider.stateSystem.isHide = isHide;
    hint.look();
  }
  expect(setTipsLimitTime).toHaveBeenCalledTimes(told);
});
