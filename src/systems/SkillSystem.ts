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

/** Skills of catchers that need nobody within reach: perception, the card that is laid, the strings. */
const FROM_AFAR = new Set([202, 204, 205]);

/** A copy of one of them. */
function draw(records: readonly BuffRecord[]): BuffRecord | undefined {
  return chance.randomInArray(records)?.clone();
}

/** What a character can do to others, and what others do to it. */
export class SkillSystem extends EntitySystem {
  /** Special skills, normal attacks, conversion, tow. */
  giftSkill: BuffRecord[] = [];
  skills: BuffRecord[] = [];
  transskills: BuffRecord[] = [];
  tractionskills: BuffRecord[] = [];

  /** Hits that the character still reels from, and the last of them. */
  beAttkSkills: readonly BuffRecord[] = [];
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

  readonly stepBack = new StepBack();
  private readonly hits: HitReceiver;
  private readonly aim: SkillAim;
  private readonly ownSkills = new Map<number, BuffRecord>();
  /** ms of the match's clock from which a kind of skill, or an own one, can be used again */
  private readonly readyAt = new Map<SkillKind, number>();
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

  /** Copies of a skill drawn from its kind; undefined when there is none. */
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

  /** One skill at a time. */
  canPlaySkill(kind: SkillKind): boolean {
    const isBusy = this.entity.bttree?.database.getDataByName("SelSkill");
    return !isBusy && this.hasRested(kind);
  }

  /** It has cooled down, whatever its user does at the moment. */
  hasRested(kind: SkillKind): boolean {
    return this.restOf(kind) <= 0;
  }

  /** ms until then. */
  restOf(kind: SkillKind): number {
    return (this.readyAt.get(kind) ?? 0) - matchTimer.now;
  }

  /** Starts a cool-down, in ms: a catcher has struck. */
  setSkillTime(ms: number, kind: SkillKind): void {
    this.stepBack.renew();
    if (ms) this.readyAt.set(kind, matchTimer.now + ms);
  }

  /** Own skills, by their id. The first record stored under an id stays. */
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

  /** Keeps the character from fleeing. @agreed */
  setWillScape(ms: number): void {
    this.entity.willEscape = false;
    this.entity.setEscape(ms);
  }

  setSelfScape(ms: number): void {
    this.isSelfScape = true;
    matchTimer.once(ms, this, this.endCalm);
  }

  /** It was found in spite of its skill: it doesn't sit there and wait for the next blow. */
  endConcealment(): void {
    if (this.isuseSkillCangni) this.isuseSkillCangni = this.isSelfScape = false;
  }

  /** No own skill for this long. */
  blockSkillWindow(ms: number): void {
    this.canuseSkillBystart = false;
    matchTimer.once(ms, this, this.openSkillWindow);
  }

  /** A hit arrives. */
  beAttack(record: BuffRecord): void {
    this.hits.beAttack(record);
  }

  /** Forgets the hits that are under way. */
  clearHits(): void {
    this.hits.clear();
  }

  /** Used at once, wherever the target is. */
  checkSkillType({ skillCfg }: BuffRecord): boolean {
    return FROM_AFAR.has(skillCfg?.id ?? 0);
  }

  checkSkillPreJudgment(record: BuffRecord, target: GameEntity): SkillPreJudgment {
    return this.aim.judge(record, target);
  }

  /** Would the own skill be of use now? */
  checkSkillTarget(): boolean {
    if (!this.canuseSkillBystart) return false;
    const { isUseful, target } = this.aim.findUse();
    this.skillTarget = target ?? this.skillTarget;
    return isUseful;
  }

  /** A point of the patrol beyond this character, as seen from the target. */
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
