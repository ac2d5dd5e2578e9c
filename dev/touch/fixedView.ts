import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Camera3D } from "../../src/engine/space/Camera3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Point } from "../../src/engine/stage/Point.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";

const CASTLE = "scene/Conventional/castle01.ls";
/** Above all screens. */
const Z_ORDER = 1e6;
/** Side of a measured square, as a share of the picture's height. */
const SQUARE_SIZE = 0.05;

/** Camera with the grail, a wall lamp and the dark floor in view. Metres and degrees. */
const cameraView = { position: new Vector3(3, 1.7, 8), target: new Vector3(-4, 1, 14), fieldOfView: 60 };
/** The character of every new player. */
const figure = { skin: 100102, position: new Vector3(0.6, 0, 10.6), yaw: 220 };

let shown: SceneNode | undefined;

/** A still view of the castle's hall that always looks the same. */
export const fixedView = {
  /** The castle and the character's model must be loaded. */
  show(): void {
    const scene = prefabs.instantiateScene(CASTLE)!;
    const model = scene.addChild(prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(figure.skin))!);
    model.transform.position = figure.position;
    model.transform.rotationEuler = new Vector3(0, figure.yaw, 0);
    const camera = scene.addChild(new Camera3D());
    camera.fieldOfView = cameraView.fieldOfView;
    camera.transform.position = cameraView.position;
    camera.transform.lookAt(cameraView.target);
    shown = stage.addChild(Object.assign(new SceneNode(), { scene, camera, zOrder: Z_ORDER }));
  },

  /**
   * Measures the brightness of squares, from 0 to 255.
   * `places` are their centres, relative to the picture's centre and in units of its height.
   */
  measure(places: readonly Point[]): number[] {
    // The canvas can be read only in the task that has drawn it.
    ticks.draw();
    const canvas = document.querySelector("canvas")!;
    const { width, height } = canvas;
    const copy = Object.assign(document.createElement("canvas"), { width, height }).getContext("2d")!;
    copy.drawImage(canvas, 0, 0);
    const side = Math.round(SQUARE_SIZE * height);
    return places.map(({ x, y }) => {
      const { data } = copy.getImageData(
        width / 2 + x * height - side / 2,
        height / 2 + y * height - side / 2,
        side,
        side,
      );
      return data.reduce((sum, value, i) => (i % 4 === 3 ? sum : sum + value), 0) / (3 * side * side);
    });
  },

  hide(): void {
    shown?.scene?.destroy();
    shown?.destroy();
  },
};
