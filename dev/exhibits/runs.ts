/*
 * Lists the cast exhibit and one with a crowd of 30 walkers, seen through a flying camera. The
 * crowd's scene comes from `startWalkers`, whose `stop` function becomes the exhibit's cleanup.
 */
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { cast } from "./cast.ts";
import type { Exhibit } from "./Exhibit.ts";
import { FlyingCamera } from "./FlyingCamera.ts";
import { startWalkers } from "./walkers.ts";

/** Scenes that run without a player. */
export const runs: Exhibit[] = [
  cast,
  {
    name: "run/walkers",
    async show(controls) {
      const { scene, wanderers, stop } = await startWalkers(30);
      const camera = scene.addChild(new FlyingCamera());
      camera.lookFrom(new Vector3(0, 16, 14), new Vector3(0, 0, 28));
      Object.assign(stage.addChild(new SceneNode()), { scene, camera });
      let next = 0;
      controls.button("next walker", () => {
        // The remainder starts over after the last walker: with 30 of them, the 31st click shows
        // the first again.
        const { position, forward } = wanderers[next++ % wanderers.length].entity.transform;
        const head = position.setY(position.y + 1.5);
        // Puts the camera 2.5 m in front of the head and 0.7 m above it, looking back at the face.
        // The place is worked out once per click, so the camera doesn't follow the walker.
        camera.lookFrom(
          head
            .clone()
            .addScaledVector(forward, 2.5)
            .setY(head.y + 0.7),
          head,
        );
      });
      return stop;
    },
  },
];
