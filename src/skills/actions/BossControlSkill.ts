import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";

/** Pulls the strings of all hiders that were marked as puppets. */
export class BossControlSkill extends CatcherSkillAction {
  protected override takeEffect(): void {
    GlobalEvents.instance.event(EventName.BossControl);
  }

  protected override endOfClip(): number {
    return 1000;
  }
}
