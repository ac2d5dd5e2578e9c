import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { StagedAction } from "../StagedAction.ts";

/** ms until the thing is in the hand, and until the player can walk away. */
const GRASP = 800;
const FREE = 1500;
const TURN = 0.18;
/** Props of this type hang above their place. */
const FLOATING = 1;

/** Shows how the character picks up what it carries already: the button has put it into its slot. */
export class InputPickPropAction extends StagedAction {
  private readonly slotOfProp = this.slot("PickProp");
  private readonly input = this.slot("KeyBoradInput");
  private prop: PropObject | undefined;
  private startTime = 0;

  override execute(): BTStatus {
    const { transform } = this.entity;
    const { sp, cfg } = this.prop!;
    const model = cfg.type === FLOATING ? sp?.children[0] ?? sp : sp;
    if (model) faceAlong(transform, model.transform.position.sub(transform.position), TURN);
    const walksOn = (this.input.value?.rockerPer ?? 0) > 0 && matchTimer.now - this.startTime > FREE;
    return walksOn ? BTStatus.Success : super.execute();
  }

  override exit(): void {
    this.prop?.showSp(false);
    this.prop = this.slotOfProp.value = undefined;
  }

  protected override async act(): Promise<void> {
    const prop = (this.prop = this.slotOfProp.value!);
    this.startTime = matchTimer.now;
    if (this.isMainRole()) GlobalEvents.instance.event(EventName.PickPropSuc);
    this.entity.playAni(AnimationTable.role.pickup);
    await this.wait(GRASP);
    prop.showSp(false);
    await this.wait(AnimationTable.role.pickup.time - GRASP);
  }
}
