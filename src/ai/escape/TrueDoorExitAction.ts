import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { announce } from "../../framework/match/announce.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Duration of the effect in ms. */
const EFFECT_TIME = 1500;

/** Escapes through the gate, and leaves the match. */
export class TrueDoorExitAction extends RoleActionNode {
  override enter(): void {
    const { entity, match } = this;
    entity.stateSystem.isClear = true;
    entity.checkOb = entity.inScene = false;
    entity.model.active = false;
    GlobalEvents.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, entity);
    void match.mapMgr.showEffectForTime("ef_role_door_flee", entity.transform.position, EFFECT_TIME);
    announce(match, { desc: "玩家", name1: entity.roleData.getName(), desc1: "逃离了古堡", headType: 1 });
    matchTimer.frameOnce(3, entity, entity.setPause, [true]);
  }
}
