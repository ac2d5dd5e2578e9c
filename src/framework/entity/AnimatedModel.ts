import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";
import { TransformSnapshot } from "../records/TransformSnapshot.ts";

/** Share of the new clip during which the old pose fades out. Who falls needs longer; a blow throws somebody within 50 ms. */
const FADE = 0.1;
const FADES: Readonly<Record<string, number>> = { fall: 0.35, hit1: 0.033, hit_down: 0.033 };

/** Nodes of a model that others look for. */
const POINTS = ["sp_head", "handPoint", "chestPoint", "releasePoint"] as const;

/** The model of a character, and the clips that it plays. */
export class AnimatedModel {
  sp: Node3D | undefined;
  animator: Animator3D | undefined;
  private readonly bones = new TransformSnapshot();
  private readonly points: Partial<Record<(typeof POINTS)[number], Node3D>> = {};
  /** The clip asked for last. */
  curAniName: string | undefined;

  /** `sp`, for who has one: everybody who stands in a match. */
  get model(): Node3D {
    return this.sp!;
  }

  /** Where its model stands. */
  get transform(): Transform {
    return this.model.transform;
  }

  /** Where its eyes are. */
  get headNode(): Node3D | undefined {
    return this.posed().sp_head;
  }

  get handPoint(): Node3D | undefined {
    return this.posed().handPoint;
  }

  /** Where a chain hooks it. */
  get chestPoint(): Node3D | undefined {
    return this.posed().chestPoint;
  }

  /** Where its skills set out. */
  get releaseNode(): Node3D | undefined {
    return this.posed().releasePoint;
  }

  get roleBone(): TransformSnapshot {
    this.animator?.pose();
    return this.bones;
  }

  setSpriteModel(model: Node3D): this {
    this.sp = model;
    this.resetAni();
    this.bones.init(model);
    this.animator = GeometryUtils.getComponet(model, Animator3D) ?? undefined;
    for (const name of POINTS) this.points[name] = model.findByName(name);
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

  /** Points of its body, where they are at this moment; none without a model. */
  private posed(): typeof this.points {
    this.animator?.pose();
    return this.sp ? this.points : {};
  }

  private startClip(name: string, crossFade: boolean, start: number): void {
    if (crossFade) this.animator?.crossFade(name, FADES[name] ?? FADE, start);
    else this.animator?.play(name, start);
  }

  private endWait(resolve: () => void): void {
    resolve();
  }
}
