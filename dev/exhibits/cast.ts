/*
 * Loads the castle and every character prefab, lines the characters up in rows, and offers a
 * button for each animation clip found among them. A flying camera looks at the rows from the
 * front.
 */
import { loader } from "../../src/engine/device/loader.ts";
import { Animator3D } from "../../src/engine/space/Animator3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import type { Exhibit } from "./Exhibit.ts";
import { FlyingCamera } from "./FlyingCamera.ts";

const castle = "scene/Conventional/castle01.ls";
/**
 * Only the keys of the glob are used, so no prefab is imported as a module. Cutting off the public
 * folder turns each path into the URL that the loader takes.
 */
const people = Object.keys(import.meta.glob("../../public/scene/Conventional/r_*_1.lh")).map((path) =>
  path.replace("../../public/", ""),
);
/** Metres between two characters of a row. */
const SPACING = 1.3;
/** Characters in a row. */
const ROW_LENGTH = 7;

/** All characters in the castle's hall, hiders in front. */
export const cast: Exhibit = {
  name: "run/cast",
  async show(controls) {
    await loader.load([{ url: castle, type: "scene" }, ...people.map((url) => ({ url, type: "prefab" as const }))]);
    const scene = prefabs.instantiateScene(castle)!;
    // A prefab that yields no model leaves a gap in its row, since the index counts on. A model
    // without an animator still stands there, but takes no part in the clips.
    const animators = people.flatMap((url, index) => {
      const model = prefabs.instantiate(url);
      if (!model) return [];
      scene.addChild(model);
      // Rows are centred on x = 0 and lie 2 m apart. Index 0 stands at x = (0 - 3) * 1.3 = -3.9, z
      // = 14; index 8 is the second of the next row, at x = -2.6, z = 12.
      model.transform.position = new Vector3(
        ((index % ROW_LENGTH) - (ROW_LENGTH - 1) / 2) * SPACING,
        0,
        14 - Math.floor(index / ROW_LENGTH) * 2,
      );
      // The animator is sought on the parent of the "root" bone first, then on the model's first
      // child.
      const animator =
        model.findByName("root")?.parent?.getComponent(Animator3D) ?? model.getChildAt(0)?.getComponent(Animator3D);
      return animator ? [animator] : [];
    });
    const camera = scene.addChild(new FlyingCamera());
    camera.lookFrom(new Vector3(0, 2.4, 19.5), new Vector3(0, 1, 12));
    Object.assign(stage.addChild(new SceneNode()), { scene, camera });
    // The set gives a clip shared by several characters a single button, which sends it to all
    // animators at once.
    for (const clip of new Set(animators.flatMap((animator) => animator.clipNames))) {
      controls.button(clip, () => animators.forEach((animator) => animator.crossFade(clip)));
    }
    return () => scene.destroy();
  },
};
