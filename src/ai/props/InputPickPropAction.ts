import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { turnTowards } from "../walking/turnTowards.ts";
import { GraspAction } from "./GraspAction.ts";

/** ms until the hand is back from the floor: the player walks on, or takes the next thing. */
const GRASPED = 1500;
/** Props of this type hang above their place. */
const FLOATING = 1;

/** Shows how the character picks up what it carries already: the button has put it into its slot. */
export class InputPickPropAction extends GraspAction {
  private readonly slotOfProp = this.slot("PickProp");
  private startTime = 0;

  override execute(): BTStatus {
    const { sp, cfg } = this.prop!;
    const model = cfg.type === FLOATING ? (sp?.children[0] ?? sp) : sp;
    if (model) turnTowards(this.entity, model.transform);
    return matchTimer.now - this.startTime > GRASPED ? BTStatus.Success : super.execute();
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
