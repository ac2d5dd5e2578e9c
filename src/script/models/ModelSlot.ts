import { pool } from "../../engine/base/pool.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { ModelOpacity } from "./ModelOpacity.ts";

/** ms */
const FADE_OUT = 200;

const putBack = (model: Node3D | undefined) => {
  model?.removeSelf();
  if (model) pool.give(model.name, model);
};

/** Node that holds one model at a time. Models are returned to the pool. */
export class ModelSlot {
  model: Node3D | undefined;
  private next: { model: Node3D; onStand?: () => void } | undefined;
  private look: ModelOpacity | undefined;
  private readonly shown = { opacity: 1 };

  /** `fadeIn`: ms in which a model appears that replaces another one. */
  constructor(
    readonly root: Node3D,
    private readonly fadeIn: number,
  ) {}

  /** Shows a model at once. */
  put(model: Node3D): void {
    this.clear();
    this.model = this.root.addChild(model);
  }

  /** Fades to another model. When several follow quickly, only the last one appears. */
  change(model: Node3D, onStand?: () => void): void {
    putBack(this.next?.model);
    this.next = { model, onStand };
    if (this.model) this.fade(0, FADE_OUT, () => this.swap());
    else this.swap(false);
  }

  clear(): void {
    tweens.stopAll(this.shown);
    this.look?.set(1);
    this.look = undefined;
    this.shown.opacity = 1;
    putBack(this.model);
    this.model = undefined;
  }

  destroy(): void {
    this.clear();
    putBack(this.next?.model);
    this.next = undefined;
  }

  private swap(appears = true): void {
    const { model, onStand } = this.next!;
    this.next = undefined;
    this.put(model);
    this.root.transform.localRotationEuler = new Vector3();
    if (appears) {
      this.shown.opacity = 0;
      this.fade(1, this.fadeIn);
    }
    onStand?.();
  }

  private fade(opacity: number, ms: number, onDone?: () => void): void {
    const look = (this.look ??= new ModelOpacity(this.model!));
    look.set(this.shown.opacity);
    tweens.stopAll(this.shown);
    tweens.to(this.shown, { opacity }, ms, { onStep: () => look.set(this.shown.opacity), onDone });
  }
}
