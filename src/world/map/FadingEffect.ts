import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { ParticleEmitter3D } from "../../engine/space/ParticleEmitter3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Time in which shapes and lights shrink, in ms. */
const SHRINKING_TIME = 250;

/** The end of an effect: its emitters stop, their particles live on, and everything else shrinks. */
export class FadingEffect {
  /** Duration in ms. */
  readonly duration: number;
  private readonly animator: Animator3D | undefined;
  private readonly shapes: readonly { node: Node3D; size: Vector3 }[];
  /** Share of the shapes' original size. */
  share = 1;

  constructor(effect: Node3D) {
    const emitters = effect.children.flatMap((node) => node.getComponent(ParticleEmitter3D) ?? []);
    for (const emitter of emitters) emitter.stop();
    this.duration = Math.max(SHRINKING_TIME, ...emitters.map(({ settings }) => (settings?.life[1] ?? 0) * 1000));
    const shapes = effect.children.filter((node) => !node.getComponent(ParticleEmitter3D));
    this.shapes = shapes.map((node) => ({ node, size: new Vector3().copy(node.transform.localScale) }));
    this.animator = effect.getComponent(Animator3D);
    // The clip would change the sizes.
    if (this.animator) this.animator.speed = 0;
    matchTweens.to<FadingEffect>(this, { share: 0 }, SHRINKING_TIME, { onStep: () => this.resize() });
  }

  /** Restores the effect for its next use. */
  end(): void {
    matchTweens.stopAll(this);
    this.share = 1;
    this.resize();
    if (this.animator) this.animator.speed = 1;
  }

  private resize(): void {
    for (const { node, size } of this.shapes) node.transform.localScale = size.clone().multiplyScalar(this.share);
  }
}
