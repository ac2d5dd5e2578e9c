import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Camera3D } from "../../src/engine/space/Camera3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Point } from "../../src/engine/stage/Point.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";

const CASTLE = "scene/Conventional/castle01.ls";
/** Over everything else. */
const TOP = 1e6;
/** Of the squares that are looked at, in heights of the picture. */
const SIDE = 0.05;

/** Metres and degrees. In sight are the grail, a lamp on the wall, and the dark floor. */
const eye = { position: new Vector3(3, 1.7, 8), target: new Vector3(-4, 1, 14), fieldOfView: 60 };
/** The character that every newcomer has. */
const figure = { skin: 100102, position: new Vector3(0.6, 0, 10.6), yaw: 220 };

let shown: SceneNode | undefined;

/** A view into the castle's hall where nobody moves and no time passes: it always looks the same. */
export const fixedView = {
  /** Castle and figure must be loaded. */
  show(): void {
    const scene = prefabs.instantiateScene(CASTLE)!;
    const model = scene.addChild(prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(figure.skin))!);
    model.transform.position = figure.position;
    model.transform.rotationEuler = new Vector3(0, figure.yaw, 0);
    const camera = scene.addChild(new Camera3D());
    camera.fieldOfView = eye.fieldOfView;
    camera.transform.position = eye.position;
    camera.transform.lookAt(eye.target);
    shown = stage.addChild(Object.assign(new SceneNode(), { scene, camera, zOrder: TOP }));
  },

  /** How bright squares of the view are, from 0 to 255. Their middles are given from the view's middle, in heights of it. */
  measure(places: readonly Point[]): number[] {
    // What is drawn can be read only until the page goes on.
    ticks.draw();
    const canvas = document.querySelector("canvas")!;
    const { width, height } = canvas;
    const copy = Object.assign(document.createElement("canvas"), { width, height }).getContext("2d")!;
    copy.drawImage(canvas, 0, 0);
    const side = Math.round(SIDE * height);
    return places.map(({ x, y }) => {
      const { data } = copy.getImageData(width / 2 + x * height - side / 2, height / 2 + y * height - side / 2, side, side);
      return data.reduce((sum, value, i) => (i % 4 === 3 ? sum : sum + value), 0) / (3 * side * side);
    });
  },

  hide(): void {
    shown?.scene?.destroy();
    shown?.destroy();
  },
};
