import { turnTowards } from "../../ai/walking/turnTowards.ts";
import { chance } from "../../core/common/chance.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import type { SkillArea } from "../SkillArea.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import { PatrolPathSkill } from "./PatrolPathSkill.ts";
import { ReleaseSkill700101 } from "./ReleaseSkill700101.ts";
import { RobotFollowSkill } from "./RobotFollowSkill.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Number of places without a machine that deduction rules out for a computer hider. */
const RULED_OUT_COUNT = 5;
/** Indices of the places that may be empty, in a hider's memory of machines. */
const [FIRST_EMPTY_PLACE, LAST_EMPTY_PLACE] = [4, 23];

/** Dash: its user runs faster, and all catchers drop their present plan. */
class MonsterResetSkill extends SkillAction {
  protected override begin(use: SkillUse): void {
    this.report(ReportedAction.skill);
    this.playAttackSound(use);
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override takeEffect({ record }: SkillUse): void {
    record.isEffect = true;
    this.entity.skillSystem.beAttack(record.clone());
    for (const { bttree } of this.match.gameMgr.monsterCampEntities) {
      bttree?.database.getDataByName("AbsortTarget")?.bttree?.reset();
      bttree?.reset();
    }
  }
}

/** Concealment: its user is invisible while it stands still. A computer hider does so for the calm time. */
class ReleaseSkill700201 extends OwnSkillAction {
  protected override finish(use: SkillUse): void {
    const { skillSystem } = this.entity;
    if (skillSystem.lastBeAttkSkill) return;
    super.finish(use);
    skillSystem.setCangni(use.row.calmTime!);
  }
}

/** Hot blood: a shield that also ends bleeding. */
class ReleaseSkill700301 extends OwnSkillAction {
  protected override takeEffect(use: SkillUse): void {
    if (!this.giveOnce(use.record.selfBuffCfgs, [this.entity])) return;
    for (const wound of [BuffId.Cut, BuffId.Bleeding]) this.entity.attrSystem.removeBuffById(wound);
  }
}

/** Deduction: shows the player hunters and machines. A computer hider learns of places without a machine. */
class ReleaseSkill700501 extends OwnSkillAction {
  protected override begin(use: SkillUse): void {
    super.begin(use);
    if (this.isMainRole()) return;
    const { selfMachineMState } = this.entity.memorySystem;
    for (let i = 0; i < RULED_OUT_COUNT; i++) {
      const place = selfMachineMState[chance.IntRange(FIRST_EMPTY_PLACE, LAST_EMPTY_PLACE)];
      if (place) place.memoryState = MachineState.triggered;
    }
  }
}

/** High note: its user runs faster, and hunters hear nobody else. */
class ReleaseSkill700601 extends OwnSkillAction {
  protected override takeEffect({ record }: SkillUse): void {
    const [speedBuff, lureBuff] = record.selfBuffCfgs;
    this.giveOnce([speedBuff], [this.entity]);
    const hunters = this.match.gameMgr.monsterCampEntities.filter(({ inScene }) => inScene);
    this.entity.gameInfo.contain += this.giveOnce([lureBuff], hunters);
  }
}

/** Healing aura. A computer hider turns to the friend that it heals. */
class ReleaseSkill700801 extends OwnSkillAction {
  protected override takeEffect(use: SkillUse): void {
    const { isMainRole, skillSystem } = this.entity;
    if (!isMainRole && skillSystem.skillTarget) turnTowards(this.entity, skillSystem.skillTarget.transform);
    super.takeEffect(use);
  }
}

/** Prayer: frees its user and the hiders around from curses and grips. */
class ReleaseSkill701201 extends OwnSkillAction {
  protected override takeEffect({ record, row }: SkillUse): void {
    const centre = this.entity.transform.position;
    for (const hider of this.match.gameMgr.playerCampEntities) {
      if (hider.stateSystem.isOut || !hider.sp) continue;
      if (VectorMath.inRange(centre, hider.sp.transform.position, row.tiggerDistance)) giveBuffs(record.buffs, hider);
    }
  }
}

/** Deep winter: slows all hunters at the end of the clip. */
class ReleaseSkill701301 extends OwnSkillAction {
  protected override takeEffect(): void {}

  protected override finish(use: SkillUse): void {
    const hunters = this.match.gameMgr.monsterCampEntities.filter(({ isPause }) => !isPause);
    this.entity.gameInfo.contain += this.giveOnce(use.record.buffs, hunters);
    giveBuffs(use.record.selfBuffCfgs, this.entity);
    super.finish(use);
  }
}

/** High summer: all hiders that are up run faster from the end of the clip. */
class ReleaseSkill701401 extends OwnSkillAction {
  protected override takeEffect(): void {}

  protected override finish(use: SkillUse): void {
    const hiders = this.match.gameMgr.playerCampEntities.filter(({ stateSystem }) => stateSystem.isUp);
    this.giveOnce(use.record.buffs, hiders);
    super.finish(use);
  }
}

/** Each hider's own skill, the dash of all hiders, and the grip of the called robot. */
export const ownSkills: SkillArea = {
  actions: {
    901: MonsterResetSkill,
    902: RobotFollowSkill,
    700101: ReleaseSkill700101,
    700201: ReleaseSkill700201,
    700301: ReleaseSkill700301,
    700401: OwnSkillAction,
    700501: ReleaseSkill700501,
    700601: ReleaseSkill700601,
    700701: OwnSkillAction,
    700801: ReleaseSkill700801,
    700901: OwnSkillAction,
    701001: OwnSkillAction,
    701101: OwnSkillAction,
    701201: ReleaseSkill701201,
    701301: ReleaseSkill701301,
    701401: ReleaseSkill701401,
    701501: PatrolPathSkill,
  },
};
