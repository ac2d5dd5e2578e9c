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

/** ms that the creature needs, beside the skill's own cool-down. */
const APPEARING = 8000;
const WAIST = 0.4;

/** Where a creature stands that is called: a metre ahead, or before the wall; without floor there, where the catcher is. */
function placeBefore({ transform }: GameEntity): Vector3 {
  const place = transform.position;
  const way = transform.forward.negate();
  const waist = place.clone().setY(place.y + WAIST);
  const hit = RayCastQueue.instance.rayCastFromTo(
    waist,
    waist.clone().add(way),
    CollisionGroups.AllWall,
    CollisionGroups.Wall1_3,
  );
  const ahead = hit.succeeded ? hit.point.clone() : place.clone().add(way);
  const floor = floorUnder(ahead);
  return floor === undefined ? place : ahead.setY(floor);
}

/** Calls the catcher's creature. What has begun runs on to its end, whatever the catcher does meanwhile. */
export class CallEntityAction extends RoleActionNode {
  private readonly creature = this.slot("CallEntity");
  private readonly canCall = this.slot("canCall");
  /** The creature is on its way. */
  private isComing = false;

  /** A catcher that was called off, and back, has called already. */
  override enter(): void {
    if (!this.isComing) void this.call(this.entity, this.creature.value!);
  }

  override exit(): void {
    if (this.isMainRole()) this.creature.value = undefined;
  }

  /** Waits as the creature: a match that ends ends them. */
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
    else this.changeCd(catcher);

    await pause(1000);
    playFrom(creature, creature.roleData.monsterSkin.appearanceSound, { delay: 100 });
    await creature.playAni(AnimationTable.monster.appear, true, 0, true);
    creature.setPause(false);
    creature.attrSystem.removeAllBuff();
    creature.bttree?.reset();
  }

  private changeCd(catcher: GameEntity): void {
    const [skillId] = catcher.roleData.monsterSkin.summonSkill;
    this.canCall.value = false;
    matchTimer.once(
      ConfigMgr.instance.getSkillById(skillId)!.cdTime + APPEARING,
      catcher,
      () => (this.canCall.value = true),
    );
  }
}
