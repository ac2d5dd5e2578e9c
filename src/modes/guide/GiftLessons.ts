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

/** Time between the mask and the next lesson, in ms. */
const LESSON_PAUSE = 21_000;
/** Time without hiding or a hunter before a lesson, in ms. */
const CALM_TIME = 3500;

/** Lessons about props and the character's skill. They run beside the others. */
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
    // Lessons wait while the player hides, is hunted or watches a film.
    const isFree = () => {
      if (hider.hides || hunterOf(this.player)) busyAt = matchTimer.now;
      return matchTimer.now - busyAt > CALM_TIME && !this.player.isPause;
    };
    // After the lesson the player can use props at any time.
    const mask = new Hint(hud, { caption: GuideCaption.prop, arrow: 9, finger: 17 }, () => hud.showPropBox(true));
    // The action takes a moment.
    await mask.showUntil(
      course,
      () => !suitPropEntities[0],
      () => isFree() && !hider.orders.isActing,
    );
    await course.wait(LESSON_PAUSE);
    const skill = new Hint(hud, { caption: GuideCaption.skill, arrow: 10, finger: 18 }, () =>
      hud.showSkillBtn(isFree()),
    );
    await skill.showUntil(course, () => !!hider.orders.get("SelSkill"), isFree);
  }
}
