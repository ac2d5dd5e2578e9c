import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { turnTowards } from "../walking/turnTowards.ts";
import { GraspAction } from "./GraspAction.ts";

/** ms until the player can walk away. */
const FREE = 1500;
/** Props of this type hang above their place. */
const FLOATING = 1;

/** Shows how the character picks up what it carries already: the button has put it into its slot. */
export class InputPickPropAction extends GraspAction {
  private readonly slotOfProp = this.slot("PickProp");
  private readonly input = this.slot("KeyBoradInput");
  private startTime = 0;

  override execute(): BTStatus {
    const { sp, cfg } = this.prop!;
    const model = cfg.type === FLOATING ? sp?.children[0] ?? sp : sp;
    if (model) turnTowards(this.entity, model.transform);
    const walksOn = (this.input.value?.rockerPer ?? 0) > 0 && matchTimer.now - this.startTime > FREE;
    return walksOn ? BTStatus.Success : super.execute();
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
