import { chance } from "../core/common/chance.ts";
import type { SkinRow } from "../core/tables/SkinRow.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { HitReceiver } from "./HitReceiver.ts";
import { SkillAim, type SkillPreJudgment } from "./SkillAim.ts";
import type { SkillKind } from "./SkillKind.ts";
import { StepBack } from "./StepBack.ts";

/** Ids of catchers' skills without a range: perception, the card that is laid, the strings. */
const UNLIMITED_SKILLS = new Set([202, 204, 205]);

function draw(records: readonly BuffRecord[]): BuffRecord | undefined {
  return chance.randomInArray(records)?.clone();
}

/** Skills of a character, their cooldowns, and the hits that it receives. */
export class SkillSystem extends EntitySystem {
  /** Special skills. */
  giftSkill: BuffRecord[] = [];
  /** Normal attacks. */
  skills: BuffRecord[] = [];
  /** Conversion of fallen hiders. */
  transskills: BuffRecord[] = [];
  /** Towing of fallen hiders. */
  tractionskills: BuffRecord[] = [];

  /** Hits from which the character still reels. */
  beAttkSkills: readonly BuffRecord[] = [];
  /** The last of these hits. */
  lastBeAttkSkill: BuffRecord | undefined;

  /** Chooses its skills by itself. */
  isAutoSelSkill = false;
  /** Uses a prop skill that movement interrupts. */
  isuseskill = false;
  /** Is in the time in which its own skill hides it. */
  isuseSkillCangni = false;
  /** Has just used its own skill, and therefore doesn't flee. */
  isSelfScape = false;
  canuseSkillBystart = false;
  /** Target of the own skill, set by `checkSkillTarget`. */
  skillTarget: Node3D | undefined;

  readonly stepBack = new StepBack();
  private readonly hits: HitReceiver;
  private readonly aim: SkillAim;
  private readonly ownSkills = new Map<number, BuffRecord>();
  /** ms of the match's clock at which each kind of skill is ready. */
  private readonly readyAt = new Map<SkillKind, number>();
  /** ms of the match's clock at which each own skill is ready. */
  private readonly ownReadyAt = new Map<number, number>();
  private transversionSkill: number | undefined;
  private tractionSkill: number | undefined;

  constructor(entity: GameEntity) {
    super(entity);
    this.hits = new HitReceiver(entity);
    this.aim = new SkillAim(entity);
  }

  initByCfg(skin: SkinRow): void {
    this.giftSkill = this.recordsOf(skin.skillID);
    if (!("normalAttack" in skin)) return;
    this.skills = this.recordsOf(skin.normalAttack);
    this.transversionSkill = skin.transversionSkill;
    this.tractionSkill = skin.tractionSkill;
  }

  AddTransSkill(): void {
    this.transskills = this.recordsOf([this.transversionSkill]);
  }

  AddTractionSkill(): void {
    this.tractionskills = this.recordsOf([this.tractionSkill]);
  }

  /** Copy of a random special skill; undefined if there is none. The next three do this for the other kinds. */
  getGiftSkill(): BuffRecord | undefined {
    return draw(this.giftSkill);
  }

  getAttkSkill(): BuffRecord | undefined {
    return draw(this.skills);
  }

  getTransSkill(): BuffRecord | undefined {
    return draw(this.transskills);
  }

  getTractionSkill(): BuffRecord | undefined {
    return draw(this.tractionskills);
  }

  /** Whether a skill of this kind is ready, and no other one is in use. */
  canPlaySkill(kind: SkillKind): boolean {
    const isBusy = this.entity.bttree?.database.getDataByName("SelSkill");
    return !isBusy && this.hasRested(kind);
  }

  /** Whether the cooldown of this kind has ended. */
  hasRested(kind: SkillKind): boolean {
    return this.restOf(kind) <= 0;
  }

  /** Rest of the cooldown in ms; negative after its end. */
  restOf(kind: SkillKind): number {
    return (this.readyAt.get(kind) ?? 0) - matchTimer.now;
  }

  /** Starts the cooldown of a kind of skill after its use. */
  setSkillTime(ms: number, kind: SkillKind): void {
    this.stepBack.renew();
    if (ms) this.readyAt.set(kind, matchTimer.now + ms);
  }

  /** Adds an own skill, unless there is one with this id. */
  addSelfSkillByKey(id: number, record: BuffRecord): void {
    if (!this.ownSkills.has(id)) this.ownSkills.set(id, record);
  }

  getSelfSkillByKey(id: number): BuffRecord | undefined {
    return this.ownSkills.get(id);
  }

  initSelfSkillByKey(id: number): void {
    this.ownReadyAt.set(id, 0);
  }

  canPlaySelfSkillByKey(id: number): boolean {
    return matchTimer.now >= (this.ownReadyAt.get(id) ?? Infinity);
  }

  setSelfSkillCdByKey(ms: number, id: number): void {
    this.ownReadyAt.set(id, matchTimer.now + ms);
  }

  setCangni(ms: number): void {
    this.isuseSkillCangni = true;
    matchTimer.once(ms, this, this.endCangni);
  }

  /** Keeps the character from fleeing for some ms. @agreed */
  setWillScape(ms: number): void {
    this.entity.willEscape = false;
    this.entity.setEscape(ms);
  }

  setSelfScape(ms: number): void {
    this.isSelfScape = true;
    matchTimer.once(ms, this, this.endCalm);
  }

  /** Ends the own skill that hides the character, since it was found. */
  endConcealment(): void {
    if (this.isuseSkillCangni) this.isuseSkillCangni = this.isSelfScape = false;
  }

  /** Prevents the use of the own skill for some ms. */
  blockSkillWindow(ms: number): void {
    this.canuseSkillBystart = false;
    matchTimer.once(ms, this, this.openSkillWindow);
  }

  /** Receives a hit. */
  beAttack(record: BuffRecord): void {
    this.hits.beAttack(record);
  }

  /** Cancels hits that haven't taken effect yet. */
  clearHits(): void {
    this.hits.clear();
  }

  /** Whether the skill needs no target in reach. */
  checkSkillType({ skillCfg }: BuffRecord): boolean {
    return UNLIMITED_SKILLS.has(skillCfg?.id ?? 0);
  }

  checkSkillPreJudgment(record: BuffRecord, target: GameEntity): SkillPreJudgment {
    return this.aim.judge(record, target);
  }

  /** Whether the own skill is useful now. */
  checkSkillTarget(): boolean {
    if (!this.canuseSkillBystart) return false;
    const { isUseful, target } = this.aim.findUse();
    this.skillTarget = target ?? this.skillTarget;
    return isUseful;
  }

  /** A point of the patrol on the side away from the target. */
  getFarUseSkillPoint(target: GameEntity | undefined): Vector3 | undefined {
    return target && this.aim.findPointBeyond(target);
  }

  private recordsOf(ids: readonly (number | undefined)[]): BuffRecord[] {
    return ids.flatMap((id) => (id === undefined ? [] : (skillRecords.ofSkill(id, this.entity) ?? [])));
  }

  private endCangni(): void {
    this.isuseSkillCangni = false;
  }

  private endCalm(): void {
    this.isSelfScape = false;
  }

  private openSkillWindow(): void {
    this.canuseSkillBystart = true;
  }
}
