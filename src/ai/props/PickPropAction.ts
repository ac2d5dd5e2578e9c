import { playFrom } from "../../systems/playFrom.ts";
import { GraspAction } from "./GraspAction.ts";
import { propAhead } from "./propAhead.ts";

/** Picks up what lies before it. Without a free slot, or when somebody was quicker, it leaves it there. */
export class PickPropAction extends GraspAction {
  private readonly isPicking = this.slot("IsPickAni");

  override exit(): void {
    super.exit();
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
    playFrom(entity, "pickUp");
    await this.grasp(prop);
  }
}
