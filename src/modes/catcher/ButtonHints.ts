import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import type { Match } from "../../world/Match.ts";
import type { Advice } from "./Advice.ts";
import { learnsToHunt } from "./learnsToHunt.ts";
import { occupantOf } from "./occupantOf.ts";

/** ms between two looks round; after which nothing more urgent comes, or a blow is forgotten; and for which one who lies there isn't alone yet. */
const LOOK = 250;
const MOMENT = 1500;
const LYING = 4000;
/** Metres from which a blow may land, a skill is worth it, and somebody can be towed. */
const BLOW = 5;
const SKILL = 12;
const HOOK = 3;
/** Metres to where somebody will be when a blow lands: who reads first presses later than that was reckoned. */
const SURE = 2.3;
/** How often a beginner reads why a blow has missed. */
const EXCUSES = 2;
const MISSED = "他跑开了，贴近了再挥";
/** ms without prey after which one reads again what leads to it. */
const LOST = 20_000;
/** Shows where hiders are: of use while none is near. */
const LISTENING = 202;

/** What to do with each catcher's own skill. */
const SKILLS: Readonly<Record<number, string>> = {
  201: "切割：对准身前的人，横扫两次",
  202: "感知：看见所有躲藏者在哪里",
  203: "飞棍：对准他掷出去，打晕他",
  204: "扑克：在他要走的路上埋一张牌",
  205: "木偶：被你打中过的人会走向你",
  206: "赤雨：对准他，让他寸步难行",
  208: "死视：先照见他，再打一下就倒地",
};

type State = GameEntity["stateSystem"];
const isPrey = ({ isUp, isHide, isTransparent }: State): boolean => isUp && !isHide && !isTransparent;

interface Lesson {
  text: string;
  isOfUse(): boolean;
  isUrgent?: boolean;
  /** Until when it's read, if it isn't for as long as it takes. */
  isTrue?(): boolean;
  /** ms for which it must have been of use: other words come first. */
  patience: number;
}

/** Tells beginners what each button is for, once, when it is first of use. `CircleHint` does so for the circle. */
export class ButtonHints {
  private readonly lessons: Lesson[];
  private readonly since = new Map<Lesson, number>();
  private nextLook = 0;
  /** While the catcher strikes somebody whom it sees: how often it has hit before. */
  private hits: number | undefined;
  private hasMissed = false;
  /** The hide point that it struck last, and when. */
  private wood: "taken" | "empty" | undefined;
  private woodAt = -Infinity;

  constructor(private readonly match: Match, private readonly advice: Advice) {
    const [skill] = match.roleEntity.roleData.monsterSkin.skillID;
    const { hearDistance } = match.roleEntity.roleData.cfg;
    const hears = () => this.near(hearDistance, isPrey).length > 0;
    const sees = () => this.sees(SKILL);
    const isSomebodyDown = () => this.near(HOOK, ({ isDown }) => isDown).length > 0;
    const isAlone = () => !match.monsterEntities[0]?.inScene;
    this.lessons = [
      { text: "他就在眼前，按攻击键！", isUrgent: true, patience: 0, isOfUse: () => this.wouldHit, isTrue: () => this.sees(BLOW) },
      ...Array.from({ length: EXCUSES }, () => ({ text: MISSED, isUrgent: true, patience: 0, isOfUse: () => this.hasMissed })),
      { text: "柜子里有人！等他憋不住气出来再打", isUrgent: true, patience: 0, isOfUse: () => this.hasStruck("taken"), isTrue: () => this.isBesideSomebody },
      { text: "柜子是空的！有人时，里面有眼睛和喘气声", isUrgent: true, patience: 0, isOfUse: () => this.hasStruck("empty") },
      { text: "用锁链把他拖走，别让同伴来救", patience: LYING, isOfUse: isSomebodyDown, isTrue: isSomebodyDown },
      { text: "圆圈标记那边有人，追过去！", isUrgent: true, patience: 0, isOfUse: () => !sees() && hears(), isTrue: () => !sees() && hears() },
      { text: "地上的紫光通向水晶，去那里找人", patience: 0, isOfUse: () => !sees() && !hears() },
      { text: "跟着地上的紫光走，那边有人", patience: LOST, isOfUse: () => !sees() && !hears() },
      { text: SKILLS[skill], patience: 0, isOfUse: () => skill in SKILLS && sees() !== (skill === LISTENING) },
      { text: "摇响铃铛，召来帮手替你搜查古堡", patience: MOMENT, isOfUse: () => isAlone() && !sees() && !hears(), isTrue: isAlone },
    ];
  }

  /** Called in each tick. */
  look(): void {
    if (!this.lessons.length || !learnsToHunt(this.match)) return;
    const { now } = matchTimer;
    if (now < this.nextLook) return;
    this.nextLook = now + LOOK;
    this.watchBlow();
    for (const lesson of this.lessons) {
      if (!lesson.isOfUse()) this.since.delete(lesson);
      else if (!this.since.has(lesson)) this.since.set(lesson, now);
    }
    const next = this.lessons.findIndex((lesson) => now - (this.since.get(lesson) ?? Infinity) >= lesson.patience);
    if (next < 0 || !this.advice.isOver(this.lessons[next].isUrgent)) return;
    const [{ text, isTrue }] = this.lessons.splice(next, 1);
    if (text === MISSED) this.hasMissed = false;
    this.advice.say(text, isTrue);
  }

  private get strikes(): boolean {
    const { mind, skillSystem } = this.match.roleEntity;
    const skill = mind.database.getDataByName("SelSkill");
    return skillSystem.skills.some(({ skillCfg }) => skillCfg === skill?.skillCfg);
  }

  private watchBlow(): void {
    const { hitCount } = this.match.roleEntity.gameInfo;
    const hidePoint = this.strikes && !this.sees(SKILL) ? hidePointAhead(this.match.roleEntity) : undefined;
    if (hidePoint) [this.wood, this.woodAt] = [occupantOf(this.match, hidePoint) ? "taken" : "empty", matchTimer.now];
    if (this.strikes) this.hits ??= this.sees(SKILL) ? hitCount : undefined;
    else if (this.hits !== undefined) [this.hasMissed, this.hits] = [hitCount === this.hits, undefined];
  }

  private hasStruck(hidePoint: "taken" | "empty"): boolean {
    return this.wood === hidePoint && matchTimer.now - this.woodAt < MOMENT;
  }

  private get isBesideSomebody(): boolean {
    return this.near(SKILL, ({ isHide }) => isHide).length > 0;
  }

  /** Who runs is gone before a blow lands. */
  private get wouldHit(): boolean {
    const { skillSystem, transform } = this.match.roleEntity;
    return this.sees(BLOW, (hider) => {
      const { angle, pos } = skillSystem.checkSkillPreJudgment(skillSystem.skills[0], hider);
      return angle && pos.distanceTo(transform.position) < SURE;
    });
  }

  private sees(metres: number, isMeant: (hider: GameEntity) => boolean = () => true): boolean {
    const eyes = eyesOf(this.match.roleEntity);
    return this.near(metres, isPrey).some((hider) => hider.model.active && isMeant(hider) && hasFreeView(eyes, hider));
  }

  /** Hiders within these metres, and on the same floor. */
  private near(metres: number, isMeant: (state: State) => boolean): GameEntity[] {
    const { playerCampEntities, roleEntity } = this.match;
    const place = roleEntity.transform.position;
    return playerCampEntities.filter(({ stateSystem, transform: { position } }) => {
      return isMeant(stateSystem) && position.distanceTo(place) < metres && isSameFloor(position.y, place.y);
    });
  }
}
