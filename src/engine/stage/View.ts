import { Node2D } from "./Node2D.ts";

/** Base of layouts. Made with `createView`, never with `new` alone. */
export class View extends Node2D {
  /** What the opener handed over. */
  // Each screen knows its own.
  // oxlint-disable-next-line no-explicit-any
  dataSource: any;
  #created = false;
  #awake = false;

  get viewCreated(): boolean {
    return this.#created;
  }

  /** Builds the tree, once. */
  create(): void {
    if (this.#created) return;
    this.#created = true;
    this.createChildren();
    this.event("onViewCreated");
  }

  protected createChildren(): void {}
  /** The first time on the stage. */
  protected onAwake(): void {}
  /** Each time it comes onto the stage. */
  protected onEnable(): void {}
  protected onDisable(): void {}
  protected onDestroy(): void {}

  protected override enterStage(): void {
    super.enterStage();
    if (!this.#awake) {
      this.#awake = true;
      this.onAwake();
    }
    this.onEnable();
  }

  protected override leaveStage(): void {
    super.leaveStage();
    this.onDisable();
  }

  protected override onDestroyed(): void {
    this.onDestroy();
  }
}
