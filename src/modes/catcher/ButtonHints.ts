import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { Match } from "../../world/Match.ts";
import type { Advice } from "./Advice.ts";
import { learnsToHunt } from "./learnsToHunt.ts";

/** ms between two looks round; after which nothing more urgent comes, or a blow is forgotten. */
const LOOK = 250;
const MOMENT = 1500;
/** Metres from which one learns to strike, before it's too late, and from which a skill is worth it. */
const BLOW = 8;
const SKILL = 12;
/** ms after a blow has come down in which it may still land. */
const LANDS = 350;
/** How often a beginner reads why a blow has missed. */
const EXCUSES = 2;
const MISSED = "没打中！贴近了，对准再挥";
/** ms without prey after which one has time for the bell, and reads again what leads to prey. */
const CALM = 5000;
const LOST = 20_000;
const REMINDERS = 3;
/** Shows where hiders are: of use while none is near. */
const LISTENING = 202;

/** What to do with each catcher's own skill. */
const SKILLS: Readonly<Record<number, string>> = {
  201: "切割：对准身前的人，横扫两次",
  202: "感知：看见所有躲藏者在哪里",
  203: "飞棍：对准猎物掷出去，打晕",
  204: "扑克：在猎物要走的路上埋一张牌",
  205: "木偶：被你打中过的人会走向你",
  206: "赤雨：对准猎物，让它寸步难行",
  208: "死视：先照见猎物，再打一下就倒地",
};

/** Who has just got the last blow still stands for a moment. */
function isPrey({ stateSystem: { isUp, isHide, isComingOut, isTransparent }, attrSystem }: GameEntity): boolean {
  return isUp && attrSystem.healthPoint > 0 && (!isHide || isComingOut) && !isTransparent;
}

/** What prey does to its hunter. */
const HINDRANCES: readonly (readonly [buff: number, text: string])[] = [
  [BuffId.Frozen, "猎物放出寒气，你会慢上几秒"],
  [BuffId.Bound, "猎物用锁链困住了你，过几秒就好"],
  [BuffId.Held, "铁皮人拖住了你！打它一下"],
];

interface Lesson {
  text: string;
  isOfUse(): boolean;
  isUrgent?: boolean;
  /** Until when it's read, if it isn't for as long as it takes. */
  isTrue?(): boolean;
  /** ms for which it must have been of use: other words come first. */
  patience: number;
}

/** Tells beginners what each button is for, once, when it is first of use. `FallenPrey` does so for circle and chain. */
export class ButtonHints {
  private readonly lessons: Lesson[];
  private readonly since = new Map<Lesson, number>();
  private nextLook = 0;
  /** What it strikes with, and whether it saw whom it struck at. */
  private blow: BuffRecord | undefined;
  private isAtPrey = false;
  /** When its last blow came down. */
  private swungAt = -Infinity;
  private missedAt = -Infinity;
  /** The catcher's creature has come. */
  private hasRung = false;
  /** When it struck an empty hide point. */
  private woodAt = -Infinity;

  constructor(private readonly match: Match, private readonly advice: Advice) {
    const [skill] = match.roleEntity.roleData.monsterSkin.skillID;
    const { hearDistance } = match.roleEntity.roleData.cfg;
    /** A mark leads to its prey alone. */
    const hears = () => this.near(hearDistance).some((hider) => hider === match.prey);
    // No mark stands over who is in plain sight.
    const sees = () => this.sees(Math.max(SKILL, hearDistance));
    /** Elsewhere: `FallenPrey` tells of who lies near. */
    const isSomebodyDown = () => {
      const liesFree = match.playerCampEntities.some(({ stateSystem: { isDown, isAbsorb } }) => isDown && !isAbsorb);
      return liesFree && !nearestFallen(match.roleEntity, SKILL);
    };
    const isSomebodyNear = () => nearestFallen(match.roleEntity, SKILL) !== undefined;
    const isAhead = ({ transform }: GameEntity) => transform.position.sub(match.roleEntity.transform.position).dot(match.mapMgr.cameraScript.lookWay) > 0;
    const canCatch = () => match.roleEntity.skillSystem.canPlaySkill(SkillKind.Attack) && this.sees(BLOW, isAhead);
    const isSkillOfUse = () => skill in SKILLS && match.roleEntity.skillSystem.hasRested(SkillKind.Gift) && sees() !== (skill === LISTENING);
    const isBellOfUse = () => !this.hasRung && !sees() && !hears();
    const hindrances = HINDRANCES.map(([buff, text]) => {
      const isHindered = () => match.roleEntity.attrSystem.hasBuff(buff);
      return { text, isUrgent: true, patience: 0, isOfUse: isHindered, isTrue: isHindered };
    });
    this.lessons = [
      ...hindrances,
      { text: "追上猎物，贴近了就按攻击键！", isUrgent: true, patience: 0, isOfUse: canCatch, isTrue: canCatch },
      ...Array.from({ length: EXCUSES }, () => ({ text: MISSED, isUrgent: true, patience: 0, isOfUse: () => this.hasMissed, isTrue: () => this.isChasing && !this.blow })),
      { text: "柜子是空的！有人时，里面有眼睛和喘气声", isUrgent: true, patience: 0, isOfUse: () => this.hasStruckEmpty && !hears() },
      { text: "打中了！把猎物击倒，再点“变木偶”", patience: 0, isOfUse: () => match.roleEntity.gameInfo.hitCount > 0 && !isSomebodyNear() },
      { text: "有人倒下了！去头像标记那边", patience: 0, isOfUse: () => !sees() && isSomebodyDown(), isTrue: isSomebodyDown },
      { text: "圆圈标出了猎物！转向它，跟着紫光追", isUrgent: true, patience: 0, isOfUse: () => !sees() && hears(), isTrue: () => !sees() && hears() },
      { text: "地上的紫光流向猎物，跟着它走", patience: 0, isOfUse: () => !sees() && !hears(), isTrue: () => !sees() },
      ...Array.from({ length: REMINDERS }, () => ({ text: "跟着地上的光走，那边有猎物", patience: LOST, isOfUse: () => !sees() && !hears(), isTrue: () => !sees() })),
      { text: SKILLS[skill], patience: 0, isOfUse: isSkillOfUse, isTrue: isSkillOfUse },
      { text: "摇响铃铛，召来帮手替你搜查古堡", patience: CALM, isOfUse: isBellOfUse, isTrue: isBellOfUse },
      { text: "上方的光条是水晶进度，满了大门就会打开", patience: CALM, isOfUse: () => !sees() && !hears() && match.machines.some(({ waterPro }) => waterPro >= fullMachine) },
    ];
  }

  /** Called in each tick. */
  look(): void {
    if (!this.lessons.length || !learnsToHunt(this.match)) return;
    this.watchBlow();
    const { now } = matchTimer;
    if (now < this.nextLook) return;
    this.nextLook = now + LOOK;
    this.watchDoor();
    this.hasRung ||= this.match.monsterEntities[0]?.inScene ?? false;
    for (const lesson of this.lessons) {
      if (!lesson.isOfUse()) this.since.delete(lesson);
      else if (!this.since.has(lesson)) this.since.set(lesson, now);
    }
    const next = this.lessons.findIndex((lesson) => now - (this.since.get(lesson) ?? Infinity) >= lesson.patience);
    if (next < 0 || !this.advice.isOver(this.lessons[next].isUrgent)) return;
    const [{ text, isTrue }] = this.lessons.splice(next, 1);
    if (text === MISSED) this.missedAt = -Infinity;
    // What is said again waits anew.
    for (const lesson of this.lessons) if (lesson.text === text) this.since.delete(lesson);
    this.advice.say(text, isTrue);
  }

  private get strikes(): boolean {
    const { mind, skillSystem } = this.match.roleEntity;
    const skill = mind.database.getDataByName("SelSkill");
    return skillSystem.skills.some(({ skillCfg }) => skillCfg === skill?.skillCfg);
  }

  /** Each blow counts once, when it can't land any more. */
  private watchBlow(): void {
    const { now } = matchTimer;
    const skill = this.match.roleEntity.mind.database.getDataByName("SelSkill") ?? undefined;
    if (this.strikes && !skill?.isEffect) {
      if (this.blow !== skill) this.isAtPrey = this.sees(SKILL);
      this.blow = skill;
      this.swungAt = now;
    } else if (now - this.swungAt > LANDS) {
      if (this.isAtPrey && this.blow && !this.blow.hasMet) this.missedAt = now;
      this.blow = undefined;
    }
  }

  private watchDoor(): void {
    const hidePoint = this.strikes && this.isAlone ? hidePointAhead(this.match.roleEntity) : undefined;
    if (hidePoint && !occupantOf(this.match, hidePoint)) this.woodAt = matchTimer.now;
  }

  /** Just now, somebody who is still on its feet. */
  private get hasMissed(): boolean {
    return matchTimer.now - this.missedAt < MOMENT && this.isChasing;
  }

  private get isChasing(): boolean {
    return this.sees(SKILL) && !nearestFallen(this.match.roleEntity, SKILL);
  }

  private get hasStruckEmpty(): boolean {
    return matchTimer.now - this.woodAt < MOMENT;
  }

  /** Nobody stands or lies near. */
  private get isAlone(): boolean {
    const { playerCampEntities, roleEntity } = this.match;
    return !playerCampEntities.some(({ transform, stateSystem }) => !stateSystem.isHide && !stateSystem.isOut && isInReach(transform.position, roleEntity.transform.position, SKILL));
  }

  private sees(metres: number, isMeant: (hider: GameEntity) => boolean = () => true): boolean {
    const eyes = eyesOf(this.match.roleEntity);
    return this.near(metres).some((hider) => hider.model.active && isMeant(hider) && hasFreeView(eyes, hider));
  }

  /** Prey within these metres, and on the same floor. */
  private near(metres: number): GameEntity[] {
    const { playerCampEntities, roleEntity } = this.match;
    const place = roleEntity.transform.position;
    return playerCampEntities.filter((hider) => isPrey(hider) && isInReach(hider.transform.position, place, metres));
  }
}
