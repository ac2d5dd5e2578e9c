/*
 * Checks, on two instances of one prefab, that changes to a puppet's look stay off the material it
 * shares with the other body, and that `reset` undoes them.
 */
import { beforeAll, expect, test } from "vitest";
import { loader } from "../../engine/device/loader.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { bodyLooks } from "./bodyLooks.ts";
import { bodyOf } from "./bodyOf.ts";

const MODEL = "scene/Conventional/r_1001_1.lh";
const DEAD = "r_1001_zombie.webp";

beforeAll(async () => {
  readFilesFromDisk();
  // `setTexture` looks the texture up without loading it and silently does nothing if it is
  // missing.
  await loader.load([
    { url: MODEL, type: "prefab" },
    { url: `scene/Conventional/Assets/Resources/textures/characters/${DEAD}`, type: "texture" },
  ]);
});

test("a puppet's texture doesn't change hiders with the same skin, and goes with the reset", () => {
  const [puppet, living] = [prefabs.instantiate(MODEL)!, prefabs.instantiate(MODEL)!];
  const lookOf = (model: typeof puppet) => bodyOf(model)!.renderer.sharedMaterial;
  const own = lookOf(puppet);
  const texture = own.albedoTexture;
  bodyLooks.setTexture(puppet, DEAD);
  expect(lookOf(puppet).albedoTexture).toBe(
    loader.get(`scene/Conventional/Assets/Resources/textures/characters/${DEAD}`),
  );
  expect(lookOf(living).albedoTexture).toBe(texture);
  // `gild` overwrites the shared `edgeLight` in place, so without a clone the comparison would be
  // of the vector with itself.
  const edges = own.edgeLight.clone();
  bodyLooks.gild(living);
  expect(own.edgeLight).not.toEqual(edges);
  bodyLooks.reset(living);
  expect(own.edgeLight).toEqual(edges);
  // Stealth puts opacity 0.35 on a copy, so `own` must still have 1 below.
  bodyLooks.wearStealth(puppet, "r_1001_1");
  bodyLooks.show(puppet, false);
  bodyLooks.reset(puppet);
  expect(lookOf(puppet)).toBe(own);
  expect([own.albedoTexture, own.albedoColor.w, bodyOf(puppet)!.active]).toEqual([texture, 1, true]);
});
