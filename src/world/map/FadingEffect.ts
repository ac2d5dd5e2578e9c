import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { ParticleEmitter3D } from "../../engine/space/ParticleEmitter3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** ms in which its shapes and lights shrink away */
const SHRINKING = 250;

/** An effect that dies away: it throws nothing more, what it has thrown lives on, and all else shrinks. */
export class FadingEffect {
  /** ms until nothing of it is left */
  readonly duration: number;
  private readonly animator: Animator3D | undefined;
  private readonly shapes: readonly { node: Node3D; size: Vector3 }[];
  /** Of the shapes' size: 1 is whole. */
  share = 1;

  constructor(effect: Node3D) {
    const emitters = effect.children.flatMap((node) => node.getComponent(ParticleEmitter3D) ?? []);
    for (const emitter of emitters) emitter.stop();
    this.duration = Math.max(SHRINKING, ...emitters.map(({ settings }) => (settings?.life[1] ?? 0) * 1000));
    const shapes = effect.children.filter((node) => !node.getComponent(ParticleEmitter3D));
    this.shapes = shapes.map((node) => ({ node, size: new Vector3().copy(node.transform.localScale) }));
    this.animator = effect.getComponent(Animator3D);
    // Its clip would set the sizes anew.
    if (this.animator) this.animator.speed = 0;
    matchTweens.to<FadingEffect>(this, { share: 0 }, SHRINKING, { onStep: () => this.resize() });
  }

  /** Makes it whole for its next use. */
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
