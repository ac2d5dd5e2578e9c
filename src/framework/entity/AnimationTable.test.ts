import { expect, test } from "vitest";
import { loader } from "../../engine/device/loader.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";
import { AnimationTable } from "./AnimationTable.ts";

test.each([
  ["role", "r_1001_1"],
  ["monster", "r_2001_1"],
  ["robot", "r_5001_1"],
] as const)("clips of the table %s are as long in the models", async (kind, model) => {
  readFilesFromDisk();
  const url = `scene/Conventional/${model}.lh`;
  await loader.load([{ url, type: "prefab" }]);
  const animator = GeometryUtils.getComponet(prefabs.instantiate(url)!, Animator3D)!;
  const clips = Object.values(AnimationTable[kind]);
  expect(clips.map(({ name }) => [name, Math.round(animator.length(name))])).toEqual(
    clips.map(({ name, time }) => [name, time]),
  );
});
