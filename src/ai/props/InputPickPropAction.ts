import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { turnTowards } from "../walking/turnTowards.ts";
import { GraspAction } from "./GraspAction.ts";

/** Time until the player can walk on, in ms. */
const PICKUP_TIME = 1500;
/** `type` of props that float above their position. */
const FLOATING_TYPE = 1;

/** Animation for a prop that the button has already put into a slot. */
export class InputPickPropAction extends GraspAction {
  private readonly slotOfProp = this.slot("PickProp");
  private startTime = 0;

  override execute(): BTStatus {
    const { sp, cfg } = this.prop!;
    const model = cfg.type === FLOATING_TYPE ? (sp?.children[0] ?? sp) : sp;
    if (model) turnTowards(this.entity, model.transform);
    return matchTimer.now - this.startTime > PICKUP_TIME ? BTStatus.Success : super.execute();
  }

  override exit(): void {
    super.exit();
    this.slotOfProp.value = undefined;
  }

  protected override async act(): Promise<void> {
    const prop = (this.prop = this.slotOfProp.value!);
    this.startTime = matchTimer.now;
    if (this.isMainRole()) GlobalEvents.instance.event(EventName.PickPropSuc);
    await this.grasp(prop);
  }
}
