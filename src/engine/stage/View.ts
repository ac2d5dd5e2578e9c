import { Node2D } from "./Node2D.ts";
import type { Timeline } from "./Timeline.ts";

/** Base class of layouts. Create them with `createView`. */
export class View extends Node2D {
  /** Data from the opener. */
  // Its type depends on the screen.
  // oxlint-disable-next-line no-explicit-any
  dataSource: any;
  /** Animations of the layout. */
  readonly timelines: Timeline[] = [];
  private created = false;
  private awake = false;
  private enabled = false;

  get viewCreated(): boolean {
    return this.created;
  }

  /** Builds the nodes, once. */
  create(): void {
    if (this.created) return;
    this.created = true;
    this.createChildren();
    this.event("onViewCreated");
  }

  protected createChildren(): void {}
  /** Called when it is first added to the stage, after the views inside it. */
  protected onAwake(): void {}
  /** Called each time it is added to the stage. */
  protected onEnable(): void {}
  protected onDisable(): void {}
  /** Only called for views that have been on the stage. */
  protected onDestroy(): void {}

  protected override enterStage(): void {
    super.enterStage();
    if (!this.awake) {
      this.awake = true;
      this.onAwake();
    }
    // `onAwake` may have changed the stage.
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
