import { effectOf } from "../../core/effectOf.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms in which a use can still be thought better of, and for which its effects are seen. */
const SECOND_THOUGHTS = 50;
const EFFECT_LIFE = 2000;
const RUNS = "站定后才能使用此道具";
const STRUCK = "被打断了，道具没用掉";

export interface PropManner {
  /** When the stick, or somewhere to go, ends the use: as it begins, or once it has worked. */
  breaks: "early" | "late";
  shines: "feet" | "hand" | "nowhere";
  /** ms of the clip, where the row's isn't the whole of it */
  length?: number;
}

export type Stance = Readonly<Pick<Transform, "position" | "rotation">>;

/** Uses a prop. As it stands, its user gets what the skill brings. A use that ends before its effect costs nothing. */
export class PropSkillAction extends SkillAction {
  protected readonly manner: PropManner = { breaks: "late", shines: "feet" };

  override execute(): BTStatus {
    if (this.use && this.isMainRole() && this.canBreak(this.use) && this.wantsAway()) this.breakOff(this.use);
    return super.execute();
  }

  override exit(): void {
    const { skillSystem } = this.entity;
    const isStruck = this.use && !this.use.record.isEffect && skillSystem.lastBeAttkSkill;
    super.exit();
    skillSystem.isuseskill = false;
    if (isStruck && this.isMainRole()) this.match.screens.showTips(STRUCK);
  }

  protected override begin(use: SkillUse): void {
    this.entity.skillSystem.isuseskill = true;
    if (this.isMainRole()) this.match.gameViewMgr.showPropBtnAllMask(true);
    this.follow(use, this.shine(use));
  }

  protected override swing({ row }: SkillUse): void {
    const clip = this.entity.stateSystem.isSneak ? row.skillAction_Squat : row.skillAction;
    if (clip) this.entity.playAniByName(clip, true, row.skillActionTime, 0, false, true);
  }

  protected override takeEffect(use: SkillUse): void {
    use.record.isEffect = true;
    this.affect(use);
    this.useUp(use);
    playFrom(this.entity, use.row.effectSoundOfProp_End, { delay: use.row.attackSoundDelayTime });
  }

  protected override endOfClip(use: SkillUse): number {
    return this.manner.length === undefined ? super.endOfClip(use) : this.manner.length + this.rest;
  }

  /** Some buffs begin with an effect that stays where their user stood. */
  protected affect({ record, row }: SkillUse, { position, rotation }: Stance = this.entity.transform): void {
    this.entity.skillSystem.beAttack(record.clone());
    void this.match.mapMgr.showEffectForTimeByName(...effectOf.buffStart(row.buffID), position, EFFECT_LIFE, rotation);
  }

  /** The effect on the user, as the prop begins to work. */
  protected async shine(use: SkillUse): Promise<void> {
    const { effectDelayTime, effectSoundOfProp_start, attackSoundDelayTime } = use.row;
    await use.at(effectDelayTime);
    playFrom(this.entity, effectSoundOfProp_start, { delay: attackSoundDelayTime });
    const { shines } = this.manner;
    const place = shines === "hand" ? this.entity.handPoint?.transform.position : undefined;
    if (shines !== "nowhere") this.showReleaseEffect(use, { at: place, ms: EFFECT_LIFE });
  }

  protected canBreak({ age, record }: SkillUse): boolean {
    return this.manner.breaks === "early" ? age < SECOND_THOUGHTS : record.isEffect;
  }

  protected wantsAway(): boolean {
    return this.match.gameMgr.keyBoardInput.rockerPer > 0 || this.entity.stateSystem.canBreakSkillBehavior();
  }

  /** A thumb usually rests on the stick: who presses has to learn why nothing comes of it. */
  private breakOff({ record }: SkillUse): void {
    this.chosen.value = undefined;
    if (!record.isEffect) this.match.screens.showTips(RUNS);
  }

  private useUp({ record }: SkillUse): void {
    const { propSystem } = this.entity;
    const prop = propSystem.removePropEntityBySkillData(record);
    if (!this.isMainRole()) return;
    const { gameMgr, gameViewMgr, player } = this.match;
    if (prop) {
      gameMgr.reduceProp(prop.cfg.id, 1);
      player.replaceSuitProps("", prop._index);
    }
    gameViewMgr.updatePropBox(propSystem.suitPropEntities);
    gameViewMgr.showPropBtnAllMask(false);
  }
}
