import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { isPointedOut } from "../../systems/hatred/isPointedOut.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import type { Match } from "../../world/Match.ts";
import { during, type Lesson, Lessons } from "../play/Lessons.ts";
import type { Advice } from "./Advice.ts";
import { isInPicture } from "../play/isInPicture.ts";
import { learnsToHunt } from "./learnsToHunt.ts";
import { PreyAround } from "./PreyAround.ts";
import { VainBlows } from "./VainBlows.ts";
import type { WayToPrey } from "./WayToPrey.ts";

/** ms between two looks round. */
const LOOK = 250;
/** Metres from which one learns to strike, before it's too late. */
const BLOW = 8;
/** Metres from which prey is in plain sight, and no mark stands over it. */
const PLAIN = 12;
/** Metres from which prey is still seen, and one has something else to do than to learn. */
const FAR = 25;
/** ms without prey after which one has time for the bell, and for the crystals. */
const CALM = 5000;
/** How often one reads what holds one: until one knows. */
const OFTEN = 12;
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

/** Tells beginners what each button is for, once, when it is first of use. `FallenPrey` does so for circle and chain. */
export class ButtonHints {
  private readonly prey: PreyAround;
  private readonly vainBlows: VainBlows;
  private readonly lessons: Lessons<Lesson>;
  private nextLook = 0;
  /** The catcher's creature has come. */
  private hasRung = false;

  constructor(private readonly match: Match, private readonly advice: Advice, way: WayToPrey) {
    const prey = (this.prey = new PreyAround(match));
    const blows = (this.vainBlows = new VainBlows(match, prey));
    const hunter = match.roleEntity;
    const [skill] = hunter.roleData.monsterSkin.skillID;
    const isOfUse = () => (skill === LISTENING ? !this.isInSight : prey.sees(PLAIN, isInPicture));
    const canSkill = () => hunter.skillSystem.hasRested(SkillKind.Gift) && isOfUse();
    this.lessons = new Lessons<Lesson>([
      { text: "猎物放出寒气，你会慢上几秒", isUrgent: true, ...during(() => hunter.attrSystem.hasBuff(BuffId.Frozen)) },
      { text: "猎物用锁链困住了你，过几秒就好", isUrgent: true, ...during(() => hunter.attrSystem.hasBuff(BuffId.Bound)) },
      { text: "猎物在唱歌：几秒内你找不到别的猎物", isUrgent: true, ...during(() => hunter.stateSystem.isbeBuff700601002Index >= 0) },
      { text: "铁皮人拖住了你！打它一下", isUrgent: true, times: OFTEN, ...during(() => hunter.attrSystem.hasBuff(BuffId.Held)) },
      { text: "追上猎物，攻击键变大就按！", isUrgent: true, ...during(() => !hunter.gameInfo.hitCount && this.canStrike) },
      { text: "没打中！再靠近一点，对准了挥", isUrgent: true, times: 2, isOfUse: () => blows.hasMissed, isTrue: () => blows.isVain && prey.isChased && !blows.isStriking },
      { text: "柜子是空的！有人时，里面有眼睛和喘气声", isUrgent: true, isOfUse: () => blows.hasStruckEmpty && !this.isMarked },
      { text: "把猎物击倒，再点“变木偶”", ...during(() => hunter.gameInfo.hitCount > 0 && !hunter.gameInfo.hitDownNum && prey.isChased) },
      { text: "有人倒下了！去头像标记那边", isOfUse: () => !this.isInSight && prey.isDownElsewhere, isTrue: () => prey.isDownElsewhere },
      { text: "圆圈标出了猎物！往那边追", isUrgent: true, ...during(() => this.hasMark && !prey.sees(PLAIN, isInPicture) && !prey.isDownNear) },
      { text: "地上的紫光流向猎物，跟着它走", isOfUse: () => this.isLost && way.isSeen, isTrue: () => way.isLit },
      ...(skill in SKILLS ? [{ text: SKILLS[skill], ...during(canSkill) }] : []),
      { text: "摇响铃铛，召来帮手替你搜查古堡", patience: CALM, ...during(() => !this.hasRung && this.isLost && way.isCalm) },
      { text: "上方的光条是水晶进度，满了大门就会打开", patience: CALM, isOfUse: () => this.isLost && way.isCalm && match.machines.some(({ waterPro }) => waterPro > 0), isTrue: () => this.isLost && way.isCalm },
    ]);
  }

  /** Called in each tick. */
  look(): void {
    if (!learnsToHunt(this.match)) return;
    this.vainBlows.look();
    if (matchTimer.now < this.nextLook) return;
    this.nextLook = matchTimer.now + LOOK;
    const isCalled = this.match.roleEntity.mind.database.getDataByName("CallEntity") != null;
    this.hasRung ||= isCalled || (this.match.monsterEntities[0]?.inScene ?? false);
    const lesson = this.lessons.next(({ isUrgent }) => this.advice.isOver(isUrgent));
    if (lesson) this.advice.say(lesson.text, lesson.isTrue);
  }

  private get canStrike(): boolean {
    const { mapMgr, roleEntity } = this.match;
    const isAhead = ({ transform }: GameEntity) => transform.position.sub(roleEntity.transform.position).dot(mapMgr.cameraScript.lookWay) > 0;
    return roleEntity.skillSystem.canPlaySkill(SkillKind.Attack) && this.prey.sees(BLOW, isAhead);
  }

  /** No mark stands over who is in plain sight. */
  private get isInSight(): boolean {
    return this.prey.sees(Math.max(PLAIN, this.hearing));
  }

  /** A circle marks prey: over the wall that hides it, or beside the picture. */
  private get hasMark(): boolean {
    return this.prey.near(this.hearing).some((hider) => isPointedOut(this.match.roleEntity, hider));
  }

  /** Beside the picture, where one has to turn. */
  private get isMarked(): boolean {
    return this.prey.near(this.hearing).some((hider) => isPointedOut(this.match.roleEntity, hider) && !isInPicture(hider));
  }

  private get isLost(): boolean {
    return !this.prey.sees(FAR) && !this.isMarked;
  }

  /** Metres. */
  private get hearing(): number {
    return this.match.roleEntity.roleData.cfg.hearDistance;
  }
}
