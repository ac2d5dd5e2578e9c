import { playFrom } from "../../systems/playFrom.ts";
import { GraspAction } from "./GraspAction.ts";
import { propAhead } from "./propAhead.ts";

/** Picks up the prop before it, if a slot is free and the prop is still there. */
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
