import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import { PropId } from "../../framework/records/PropId.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { giveProp } from "../build/giveProp.ts";
import { PropButtons } from "../normal/PropButtons.ts";
import { SkillButtons } from "../normal/SkillButtons.ts";
import type { Course } from "./Course.ts";
import type { GuidePattern } from "./GuidePattern.ts";
import { Hint } from "./Hint.ts";

/** ms from the use of the mask to the next lesson */
const BREATH = 21_000;
/** ms after hiding, or after a hunt, in which nothing is taught beside the way. */
const CALM = 3500;

/** Beside the other lessons: using a prop, and later the character's skill. */
export class GiftLessons {
  private readonly player: GameEntity;

  constructor(private readonly mode: GuidePattern) {
    this.player = mode.match.roleEntity;
  }

  async teach(course: Course): Promise<void> {
    const { match, hider } = this.mode;
    const { suitPropEntities } = this.player.propSystem;
    if (!suitPropEntities[0]) giveProp(this.player, PropId.Mask, 0);
    new PropButtons(match, this.player).bind();
    new SkillButtons(match, this.player).bind();
    const hud = match.gameViewMgr;
    let busyAt = matchTimer.now;
    // One thing at a time: first one reads where to go. Nobody learns with the catcher at his heels, and nothing lies over a film.
    const isFree = () => {
      if (hider.hides || hunterOf(this.player)) busyAt = matchTimer.now;
      return matchTimer.now - busyAt > CALM && !this.player.isPause;
    };
    // Who has read of it can use it in any danger.
    const mask = new Hint(hud, { caption: GuideCaption.prop, arrow: 9, finger: 17 }, () => hud.showPropBox(true));
    // It takes a moment to put it on.
    await mask.showUntil(
      course,
      () => !suitPropEntities[0],
      () => isFree() && !hider.orders.isActing,
    );
    await course.wait(BREATH);
    const skill = new Hint(hud, { caption: GuideCaption.skill, arrow: 10, finger: 18 }, () =>
      hud.showSkillBtn(isFree()),
    );
    await skill.showUntil(course, () => !!hider.orders.get("SelSkill"), isFree);
  }
}
