import type { SkinMonsterRow } from "../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../core/tables/skinRole.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { EntitySystem } from "./EntitySystem.ts";
import type { SkillKind } from "./SkillKind.ts";

/** Where a target will be when the skill lands, and whether that is in reach, and also ahead. */
export interface SkillPreJudgment {
  pos: Vector3;
  can: boolean;
  angle: boolean;
}

const FROM_AFAR = new Set([202, 204, 205]);

/** What a character can do to others, and what others do to it. */
export class SkillSystem extends EntitySystem {
  /** Special skills, normal attacks, conversion, tow. */
  giftSkill: BuffRecord[] = [];
  skills: BuffRecord[] = [];
  transskills: BuffRecord[] = [];
  tractionskills: BuffRecord[] = [];

  /** Hits that the character still reels from, and the last of them. */
  beAttkSkills: BuffRecord[] = [];
  lastBeAttkSkill: BuffRecord | undefined;

  /** Chooses its skills itself. */
  isAutoSelSkill = false;
  /** A prop skill runs that the stick ends. */
  isuseskill = false;
  /** The window in which certain own skills conceal. */
  isuseSkillCangni = false;
  /** Has just used its own skill, and doesn't run from anybody. */
  isSelfScape = false;
  canuseSkillBystart = false;
  /** Chosen by `checkSkillTarget`. */
  skillTarget: Node3D | undefined;

  initByCfg(_skin: SkinRoleRow | SkinMonsterRow): void {}
  AddTransSkill(): void {}
  AddTractionSkill(): void {}

  /** Copies of a skill drawn from its kind; undefined when there is none. */
  getGiftSkill(): BuffRecord | undefined {
    return undefined;
  }
  getAttkSkill(): BuffRecord | undefined {
    return undefined;
  }
  getTransSkill(): BuffRecord | undefined {
    return undefined;
  }
  getTractionSkill(): BuffRecord | undefined {
    return undefined;
  }

  canPlaySkill(_kind: SkillKind): boolean {
    return false;
  }
  /** Starts a cool-down, in ms. */
  setSkillTime(_ms: number, _kind: SkillKind): void {}

  /** Own skills, by their id. The first record stored under an id stays. */
  addSelfSkillByKey(_id: number, _record: BuffRecord): void {}
  getSelfSkillByKey(_id: number): BuffRecord | undefined {
    return undefined;
  }
  initSelfSkillByKey(_id: number): void {}
  canPlaySelfSkillByKey(_id: number): boolean {
    return false;
  }
  setSelfSkillCdByKey(_ms: number, _id: number): void {}

  setCangni(_ms: number): void {}
  /** Keeps the character from fleeing. */
  setWillScape(_ms: number): void {}
  setSelfScape(ms: number): void {
    this.isSelfScape = true;
    matchTimer.once(ms, this.entity, () => (this.isSelfScape = false));
  }
  /** No own skill for this long. */
  blockSkillWindow(_ms: number): void {}

  /** A hit arrives. */
  beAttack(_record: BuffRecord): void {}

  /** Used at once, wherever the target is. */
  checkSkillType({ skillCfg }: BuffRecord): boolean {
    return FROM_AFAR.has(skillCfg?.id ?? 0);
  }
  checkSkillPreJudgment(_record: BuffRecord, target: GameEntity): SkillPreJudgment {
    return { pos: target.sp!.transform.position.clone(), can: false, angle: false };
  }
  checkSkillTarget(): boolean {
    return false;
  }
  /** A point of the patrol beyond this character, as seen from the target. */
  getFarUseSkillPoint(_target: GameEntity | undefined): Vector3 | undefined {
    return undefined;
  }
}
