import { expect, test } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { nextLoadingTip } from "./nextLoadingTip.ts";

playInNode.withNewPlayer();

test.each(["1", "2"] as const)("all tips of list %s appear before one is repeated", (list) => {
  const { length } = ConfigMgr.instance.getLoadingTipsCfg()[list];
  const rounds = [1, 2].map(() => new Set(Array.from({ length }, () => nextLoadingTip(list))).size);
  expect(rounds).toEqual([length, length]);
});
