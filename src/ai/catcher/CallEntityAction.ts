import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { CRY_VOLUME, playFrom } from "../../systems/playFrom.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { floorUnder } from "../walking/floorUnder.ts";

/** Time in which the creature appears, in ms. It is added to the skill's cooldown. */
const APPEARANCE_TIME = 8000;
/** Height above the floor at which walls are looked for, in metres. */
const WALL_CHECK_HEIGHT = 0.4;

/**
 * Position for a called creature: a metre ahead, or in front of the wall. Without a floor there, the catcher's
 * position.
 */
function placeBefore({ transform }: GameEntity): Vector3 {
  const place = transform.position;
  const way = transform.forward.negate();
  const from = place.clone().setY(place.y + WALL_CHECK_HEIGHT);
  const hit = RayCastQueue.instance.rayCastFromTo(
    from,
    from.clone().add(way),
    CollisionGroups.AllWall,
    CollisionGroups.Wall1_3,
  );
  const ahead = hit.succeeded ? hit.point.clone() : place.clone().add(way);
  const floor = floorUnder(ahead);
  return floor === undefined ? place : ahead.setY(floor);
}

/** Calls the catcher's creature. The call continues if this action is interrupted. */
export class CallEntityAction extends RoleActionNode {
  private readonly creature = this.slot("CallEntity");
  private readonly canCall = this.slot("canCall");
  /** The call is in progress. */
  private isComing = false;

  /** It may start again during a call. */
  override enter(): void {
    if (!this.isComing) void this.call(this.entity, this.creature.value!);
  }

  override exit(): void {
    if (this.isMainRole()) this.creature.value = undefined;
  }

  /** Waits belong to the creature, so that they are cancelled at the end of the match. */
  private async call(catcher: GameEntity, creature: GameEntity): Promise<void> {
    const { mapMgr } = this.match;
    const pause = (ms: number) => matchTimer.wait(ms, creature);
    this.isComing = true;
    creature.stateSystem.isDead = false;
    catcher.restartAni(AnimationTable.monster.summon);
    creature.transform.position = placeBefore(catcher);
    faceAlong(creature.transform, catcher.transform.forward);

    await pause(1000);
    playFrom(creature, "callCreature", { faintest: CRY_VOLUME });
    void mapMgr.showEffectForTime("er_3010_01", creature.transform.position, 3000);

    await pause(800);
    GlobalEvents.instance.event(EventName.CallSuc);
    this.isComing = false;
    creature.model.active = true;
    creature.inScene = creature.checkOb = true;
    creature.playAni(AnimationTable.monster.stand);
    if (catcher.isMainRole) this.creature.value = undefined;
    else this.startCooldown(catcher);

    await pause(1000);
    playFrom(creature, creature.roleData.monsterSkin.appearanceSound, { delay: 100 });
    await creature.playAni(AnimationTable.monster.appear, true, 0, true);
    creature.setPause(false);
    creature.attrSystem.removeAllBuff();
    creature.bttree?.reset();
  }

  private startCooldown(catcher: GameEntity): void {
    const [skillId] = catcher.roleData.monsterSkin.summonSkill;
    this.canCall.value = false;
    matchTimer.once(
      ConfigMgr.instance.getSkillById(skillId)!.cdTime + APPEARANCE_TIME,
      catcher,
      () => (this.canCall.value = true),
    );
  }
}
