import { Node2D } from "./Node2D.ts";
import type { Timeline } from "./Timeline.ts";

/** Base of layouts. Made with `createView`, never with `new` alone. */
export class View extends Node2D {
  /** What the opener handed over. */
  // Each screen knows its own.
  // oxlint-disable-next-line no-explicit-any
  dataSource: any;
  /** All animations of the layout. They end with the view. */
  readonly timelines: Timeline[] = [];
  private created = false;
  private awake = false;
  private enabled = false;

  get viewCreated(): boolean {
    return this.created;
  }

  /** Builds the tree, once. */
  create(): void {
    if (this.created) return;
    this.created = true;
    this.createChildren();
    this.event("onViewCreated");
  }

  protected createChildren(): void {}
  /** The first time on the stage. The views inside are awake by then. */
  protected onAwake(): void {}
  /** Each time it comes onto the stage. */
  protected onEnable(): void {}
  protected onDisable(): void {}
  /** Not for a view that never was on the stage. */
  protected onDestroy(): void {}

  protected override enterStage(): void {
    super.enterStage();
    if (!this.awake) {
      this.awake = true;
      this.onAwake();
    }
    // The first hook may have taken it off the stage again, or off and on.
    if (!this.displayedInStage || this.enabled) return;
    this.enabled = true;
    this.onEnable();
  }

  protected override leaveStage(): void {
    super.leaveStage();
    if (!this.enabled) return;
    this.enabled = false;
    this.onDisable();
  }

  protected override onDestroyed(): void {
    for (const timeline of this.timelines) {
      timeline.stop();
      timeline.offAll();
    }
    if (this.awake) this.onDestroy();
  }
}
