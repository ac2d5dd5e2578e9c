import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";
import { TransformSnapshot } from "../records/TransformSnapshot.ts";

/** Duration of a crossfade, as a share of the new clip. */
const CROSSFADE = 0.1;
/** Other crossfades, by clip. */
const CROSSFADES: Readonly<Record<string, number>> = { fall: 0.35, hit1: 0.033, hit_down: 0.033 };

/** Names of the model's attachment points. */
const POINTS = ["sp_head", "handPoint", "chestPoint", "releasePoint"] as const;

/** The model of a character, with its clips. */
export class AnimatedModel {
  sp: Node3D | undefined;
  animator: Animator3D | undefined;
  private readonly bones = new TransformSnapshot();
  private readonly points: Partial<Record<(typeof POINTS)[number], Node3D>> = {};
  /** Name of the clip that was requested last. */
  curAniName: string | undefined;

  /** `sp` of a character that has one. */
  get model(): Node3D {
    return this.sp!;
  }

  get transform(): Transform {
    return this.model.transform;
  }

  /** At the eyes. */
  get headNode(): Node3D | undefined {
    return this.posed().sp_head;
  }

  get handPoint(): Node3D | undefined {
    return this.posed().handPoint;
  }

  /** End of a catcher's chain. */
  get chestPoint(): Node3D | undefined {
    return this.posed().chestPoint;
  }

  /** Start of its skills' effects. */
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
   * Plays a clip. `force`: also if it plays already. `start`: from 0 to 1. `waitEnd`: resolves after `time` ms, or never
   * if another wait begins before.
   */
  playAniByName(
    name: string,
    crossFade?: boolean,
    time?: number,
    start?: number,
    waitEnd?: false,
    force?: boolean,
    speed?: number,
  ): void;
  playAniByName(
    name: string,
    crossFade: boolean,
    time: number,
    start: number,
    waitEnd: true,
    force?: boolean,
    speed?: number,
  ): Promise<void>;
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

  /** The next request starts its clip even if that plays already. */
  resetAni(): void {
    this.curAniName = undefined;
  }

  /** The attachment points in the present pose. Empty without a model. */
  private posed(): typeof this.points {
    this.animator?.pose();
    return this.sp ? this.points : {};
  }

  private startClip(name: string, crossFade: boolean, start: number): void {
    if (crossFade) this.animator?.crossFade(name, CROSSFADES[name] ?? CROSSFADE, start);
    else this.animator?.play(name, start);
  }

  private endWait(resolve: () => void): void {
    resolve();
  }
}
