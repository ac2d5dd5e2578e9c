/*
 * Makes an exhibit of each `.lh` and `.ls` file in one scene folder. An `.ls` file is opened as a
 * complete scene, while an `.lh` file is a model that `studio` puts into a small lit scene with a
 * floor grid. Both get a flying camera and a stage node that holds scene and camera, and both are
 * cleaned up by destroying the scene. Models also get buttons to turn them and to play their
 * clips.
 */
import { loader } from "../../src/engine/device/loader.ts";
import { Animator3D } from "../../src/engine/space/Animator3D.ts";
import { DirectionalLight3D } from "../../src/engine/space/DirectionalLight3D.ts";
import { LineSprite3D } from "../../src/engine/space/LineSprite3D.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import { Scene3D } from "../../src/engine/space/Scene3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import type { Controls, Exhibit } from "./Exhibit.ts";
import { FlyingCamera } from "./FlyingCamera.ts";

/**
 * Only the keys are used. The glob isn't eager, so nothing is imported here, and `show` loads a
 * file when its exhibit is opened.
 */
const files = Object.keys(import.meta.glob("../../public/scene/Conventional/*.{lh,ls}"));
const GRID_COLOUR = "#3c3550";

/**
 * Walks the tree depth first, a node's own animator before those of its children, so that
 * animators nested deep in a model get clip buttons, too.
 */
function animators(node: Node3D): Animator3D[] {
  const own = node.getComponent(Animator3D);
  return [...(own ? [own] : []), ...node.children.flatMap(animators)];
}

/** Floor grid, a metre a square. */
function grid(): LineSprite3D {
  const lines = new LineSprite3D("grid");
  // Eleven lines each way, from -5 to 5, enclose ten by ten squares around the origin.
  for (let i = -5; i <= 5; i++) {
    lines.addLine(new Vector3(i, 0, -5), new Vector3(i, 0, 5), GRID_COLOUR);
    lines.addLine(new Vector3(-5, 0, i), new Vector3(5, 0, i), GRID_COLOUR);
  }
  return lines;
}

function studio(model: Node3D): Scene3D {
  const scene = new Scene3D();
  scene.ambientColor.set(0.55, 0.55, 0.6);
  const light = scene.addChild(new DirectionalLight3D("light"));
  light.transform.rotationEuler = new Vector3(-45, 30, 0);
  scene.addChild(grid());
  scene.addChild(model);
  return scene;
}

async function show(address: string, controls: Controls): Promise<() => void> {
  const isScene = address.endsWith(".ls");
  await loader.load([{ url: address, type: isScene ? "scene" : "prefab" }]);
  const model = isScene ? undefined : prefabs.instantiate(address);
  const scene = model ? studio(model) : prefabs.instantiateScene(address);
  // A prefab that yields no model falls through to `instantiateScene`, so this check covers both
  // kinds of file.
  if (!scene) throw new Error(`${address} can't be loaded`);
  const camera = scene.addChild(new FlyingCamera());
  if (isScene) camera.lookFrom(new Vector3(0, 1.7, 12), new Vector3(0, 1.7, 20));
  else camera.lookFrom(new Vector3(0, 1.4, 4), new Vector3(0, 1, 0));
  const picture = stage.addChild(new SceneNode());
  Object.assign(picture, { scene, camera });
  if (model) {
    controls.button("again", () => ((model.active = false), (model.active = true)));
    controls.button("turn", () => model.transform.rotate(new Vector3(0, 45, 0)));
    for (const animator of animators(model)) {
      for (const clip of animator.clipNames) controls.button(clip, () => animator.crossFade(clip));
    }
  }
  return () => scene.destroy();
}

export const models: Exhibit[] = files.map((path) => {
  // `../../public/scene/Conventional/a.lh` gives the address `scene/Conventional/a.lh` and the
  // name `model/a.lh`. The address keeps its ending because `show` tells scenes from models by it.
  const address = path.replace("../../public/", "");
  const name = address.replace("scene/Conventional/", "");
  return { name: `${name.endsWith(".ls") ? "scene" : "model"}/${name}`, show: (controls) => show(address, controls) };
});
