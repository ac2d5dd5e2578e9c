import { SoundMgr } from "../../core/SoundMgr.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { StagedAction } from "../StagedAction.ts";
import { propAhead } from "./propAhead.ts";

/** ms until the thing is in the hand. */
const GRASP = 800;

/** Picks up what lies before it. Without a free slot, or when somebody was quicker, it leaves it there. */
export class PickPropAction extends StagedAction {
  private readonly isPicking = this.slot("IsPickAni");
  private prop: PropObject | undefined;

  override exit(): void {
    this.prop?.showSp(false);
    this.prop = undefined;
    this.isPicking.value = false;
    this.entity.stateSystem.isPickProp = false;
  }

  protected override async act(): Promise<void> {
    const { entity } = this;
    const prop = propAhead(entity);
    if (!prop || entity.propSystem.addPropEntity(prop) < 0) return;
    prop.bindOwener(entity);
    this.prop = prop;
    this.isPicking.value = true;
    entity.stateSystem.isPickProp = true;
    SoundMgr.instance.playSoundByName("pickUp");
    entity.playAni(AnimationTable.role.pickup);
    await this.wait(GRASP);
    prop.showSp(false);
    await this.wait(AnimationTable.role.pickup.time - GRASP);
  }
}
