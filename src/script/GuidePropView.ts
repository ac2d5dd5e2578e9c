import { UserData } from "../account/UserData.ts";
import { EventName } from "../core/EventName.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import { GuidePropViewUI } from "../ui/view/GuidePropViewUI.ts";
import { keepCovering } from "./fitting/keepCovering.ts";

/** Tutorial overlay of the selection screens. It darkens and blocks everything except one area; each `GuideProp` event moves it to the next area. */
export class GuidePropView extends GuidePropViewUI {
  declare dataSource: { isboss: boolean } | undefined;
  private readonly hole = assign(new Node2D(), { renderType: "hole" });
  private step = -1;

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.box_mask]);
    this.box_mask.addChild(this.hole);
    this.regEvent(EventName.GuideProp, this.nextStep);
    stage.on("resize", this, () => timer.callLater(this, this.cutHole));
    timer.callLater(this, this.nextStep);
    this.stepAni.ani1.play(0, true);
  }

  private get places(): Node2D[] {
    return this.dataSource?.isboss ? [this.stepBoxA] : [this.stepBoxA, this.stepBoxB, this.stepBoxC];
  }

  private nextStep(): void {
    const place = this.places[++this.step];
    if (!place) return this.end();
    for (const other of this.places) other.visible = other === place;
    const { x, y } = place.getChildByName("marker")!;
    place.addChild(assign(this.stepAni, { x, y }));
    this.cutHole();
  }

  private end(): void {
    if (this.dataSource?.isboss) UserData.instance.isBossModeFirst = false;
    else UserData.instance.isHideModeFirst = false;
    UIManager.closeUI(ScreenTable.GuidePropView);
  }

  private cutHole(): void {
    const place = this.places[this.step];
    if (!place) return;
    const within = (node: Node2D) => {
      const from = node.stageToLocal(place.localToStage({ x: 0, y: 0 }));
      const to = node.stageToLocal(place.localToStage({ x: place.width, y: place.height }));
      return { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y };
    };
    const { x, y, width, height } = within(this.box_mask);
    this.hole.graphics.clear();
    this.hole.graphics.fillRect(x, y, width, height, "#000000");
    this.hitArea = { x: 0, y: 0, width: stage.width, height: stage.height, holes: [within(this)] };
  }
}
