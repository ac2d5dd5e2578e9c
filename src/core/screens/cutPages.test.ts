import { expect, test } from "vitest";
import { stage } from "../../engine/stage/stage.ts";
import type { View } from "../../engine/stage/View.ts";
import { ticks } from "../../engine/time/ticks.ts";
import "../../ui/ani/CutToA_aniUI.ts";
import "../../ui/ani/CutToB_aniUI.ts";
import { cutPages } from "./cutPages.ts";

test.each([1000, 1334, 1700, 2600])("covers every corner of a stage %i wide", async (width) => {
  stage.resize(width, 750);
  const covered = cutPages.playPageAni(true);
  await ticks.stepMs(600);
  await covered;
  const page = stage.children.find((node) => node.visible) as View;
  const band = page.getChildAt(0)!.getChildAt(0)!;
  for (const [x, y] of [[0, 0], [width, 0], [0, 750], [width, 750]] as const) {
    const { x: along, y: across } = band.stageToLocal({ x, y });
    // The picture is 128 by 128; without its list of sizes it has none.
    expect(along >= 0 && along <= 128 && Math.abs(across) <= 64, `${along}, ${across}`).toBe(true);
  }
});
