import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { StageConfig } from "../../core/StageConfig.ts";
import { createRoleBySkinId } from "../models/createRoleBySkinId.ts";
import { ModelStage, type StageLight } from "../models/ModelStage.ts";

/** Degrees and metres from which they are seen: so far off that all are of one size. */
const LENS = 26;
const FAR = 12;
const METRES_A_PIXEL = (2 * FAR * Math.tan(CommonUtils.degToRad(LENS / 2))) / StageConfig.height;
/** Dark before the sun, which catches on their edges. */
const DUSK: StageLight = { night: [0.14, 0.07, 0.08], lamp: [0, 0, 0], moon: [0.7, 0.34, 0.16] };
/** The ridge from the gate to the sun: pixels from the picture's middle. */
const RIDGE = [[340, 42], [165, 45], [52, 57], [-47, 77], [-185, 117], [-335, 158], [-460, 178], [-585, 189]] as const;
/** Shares of that way at which the first one stops, and by which the next ones stay behind. */
const REACHED = 0.9;
const BEHIND = 0.085;
/** ms in which they run there, and after which the next one sets out. Their legs go as fast as their feet get on. */
const RUN = 3900;
const APART = 260;
const PACE = 0.62;
/** Degrees: along the ridge, and half towards who looks on. */
const AHEAD = -78;
const ASIDE = -38;

/** Where the ridge is after this share of its way, in pixels from the picture's middle. */
function ridgeAt(share: number): [x: number, y: number] {
  const [[from], [to]] = [RIDGE[0], RIDGE[RIDGE.length - 1]];
  const x = from + (to - from) * share;
  const i = Math.max(1, RIDGE.findIndex(([end]) => end <= x));
  const [[x0, y0], [x1, y1]] = [RIDGE[i - 1], RIDGE[i]];
  return [x, y0 + ((y1 - y0) * (x - x0)) / (x1 - x0)];
}

interface Runaway {
  stage: ModelStage;
  /** Share of the ridge behind it. */
  way: number;
}

/** Those who got away run along the ridge of the picture, the player ahead, and cheer before the sun. */
export class Runaways {
  private readonly all: readonly Runaway[];

  /** `frame` holds the picture, and may be larger than the layout. `skins`: the player's first. */
  constructor(
    private readonly frame: Node2D,
    private readonly picture: Picture,
    skins: readonly number[],
  ) {
    this.all = skins.flatMap((skin, i) => this.send(skin, i) ?? []);
    this.follow();
    timer.frameLoop(1, this, this.follow);
  }

  destroy(): void {
    timer.clearAll(this);
    for (const one of this.all) {
      tweens.stopAll(one);
      one.stage.destroy();
    }
  }

  private send(skin: number, place: number): Runaway | undefined {
    const model = createRoleBySkinId(skin);
    if (!model) return undefined;
    const stage = new ModelStage(new Vector3(0, 0, FAR), { fieldOfView: LENS, light: DUSK });
    stage.camera.transform.localRotationEuler = new Vector3();
    stage.show(model);
    stage.spRoot.transform.localRotationEuler = new Vector3(0, AHEAD, 0);
    this.picture.parent!.addChildAt(stage.node, 1);
    const { animator } = stage;
    animator?.play(AnimationTable.role.run.name);
    if (animator) animator.speed = PACE;
    const one = { stage, way: 0 };
    const cheer = () => {
      if (animator) animator.speed = 1;
      animator?.crossFade(AnimationTable.role.cheer.name);
      stage.spRoot.transform.localRotationEuler = new Vector3(0, ASIDE, 0);
    };
    tweens.to(one, { way: REACHED - BEHIND * place }, RUN, { delay: APART * place, onDone: cheer });
    return one;
  }

  /** The picture grows. */
  private follow(): void {
    const scale = this.picture.scaleX * this.frame.scaleX * METRES_A_PIXEL;
    for (const { stage, way } of this.all) {
      const [x, y] = ridgeAt(way);
      stage.spRoot.transform.localPosition = new Vector3(x * scale, -y * scale, 0);
    }
  }
}
