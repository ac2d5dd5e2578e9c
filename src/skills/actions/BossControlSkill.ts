import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";

/** Pulls the strings of all hiders that were marked as puppets. */
export class BossControlSkill extends CatcherSkillAction {
  /** It has no clip: who ran would run on the spot. */
  protected override swing(): void {
    this.entity.playAni(AnimationTable.monster.stand);
  }

  protected override takeEffect(): void {
    GlobalEvents.instance.event(EventName.BossControl);
  }

  protected override endOfClip(): number {
    return 1000;
  }
}
