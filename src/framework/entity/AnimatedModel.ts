import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";
import { TransformSnapshot } from "../records/TransformSnapshot.ts";

/** Share of the new clip during which the old pose fades out. */
const FADE = 0.1;

/** The model of a character, and the clips that it plays. */
export class AnimatedModel {
  sp: Node3D | undefined;
  animator: Animator3D | undefined;
  /** Where its eyes are. */
  headNode: Node3D | undefined;
  handPoint: Node3D | undefined;
  /** What others have to see of it. */
  chestPoint: Node3D | undefined;
  /** Where its skills set out. */
  releaseNode: Node3D | undefined;
  readonly roleBone = new TransformSnapshot();
  /** The clip asked for last. */
  curAniName: string | undefined;

  /** Where it stands; only for who has a model. */
  get transform(): Transform {
    return this.sp!.transform;
  }

  setSpriteModel(model: Node3D): this {
    this.sp = model;
    this.resetAni();
    this.roleBone.init(model);
    this.animator = GeometryUtils.getComponet(model, Animator3D) ?? undefined;
    this.headNode = model.findByName("sp_head");
    this.handPoint = model.findByName("handPoint");
    this.chestPoint = model.findByName("chestPoint");
    this.releaseNode = model.findByName("releasePoint");
    return this;
  }

  /**
   * A clip that plays already isn't started again, unless by `force`. With `waitEnd` it answers after `time` ms;
   * never, when somebody waits for another clip meanwhile. `start` is a share of the clip.
   */
  playAniByName(name: string, crossFade?: boolean, time?: number, start?: number, waitEnd?: false, force?: boolean, speed?: number): void;
  playAniByName(name: string, crossFade: boolean, time: number, start: number, waitEnd: true, force?: boolean, speed?: number): Promise<void>;
  playAniByName(
    name: string,
    crossFade = true,
    time = 2000,
    start = 0,
    waitEnd = false,
    force = false,
    speed = 1,
  ): Promise<void> | undefined {
    if (this.animator) this.animator.speed = speed;
    if (name !== this.curAniName || force) {
      this.curAniName = name;
      matchTimer.callLater(this, this.startClip, [name, crossFade, start]);
    }
    return waitEnd ? new Promise((resolve) => matchTimer.once(time, this, this.endWait, [resolve])) : undefined;
  }

  /** The next request plays even the clip that runs. */
  resetAni(): void {
    this.curAniName = undefined;
  }

  private startClip(name: string, crossFade: boolean, start: number): void {
    if (crossFade) this.animator?.crossFade(name, FADE, start);
    else this.animator?.play(name, start);
  }

  private endWait(resolve: () => void): void {
    resolve();
  }
}
