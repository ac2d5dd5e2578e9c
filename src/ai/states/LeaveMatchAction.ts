import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Removes a dead hider from the match. */
export class LeaveMatchAction extends RoleActionNode {
  override enter(): void {
    const { entity } = this;
    entity.inScene = false;
    GlobalEvents.instance.event(EventName.RoleDead, entity);
    matchTimer.frameOnce(1, this, this.vanish);
    // The timer belongs to the character, since the node's own ones stop with the pause.
    matchTimer.frameOnce(10, entity, entity.setPause, [true]);
  }

  private vanish(): void {
    this.entity.model.active = false;
    this.entity.attrSystem.removeAllBuff();
  }
}
