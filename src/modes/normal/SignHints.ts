import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { PropId } from "../../framework/records/PropId.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import type { LastHunt } from "../play/LastHunt.ts";
import type { WayAhead } from "../play/WayAhead.ts";
import { during, type Lesson, Lessons } from "../play/Lessons.ts";
import { Plight } from "./Plight.ts";
import { touchGrail } from "./touchGrail.ts";
import type { WayToFriend } from "./WayToFriend.ts";

/** Matches in which somebody is a beginner. */
const BEGINNER = 5;
/** The skill that calls the tin helper. */
const CALL = 700_101;
/** ms for which the heart beats before one asks what that is. */
const HEARD = 600;
/** ms */
const LOOK = 250;
const READING_TIME = 3500;
/** ms until the same words may follow themselves. */
const AGAIN = 6000;
/** ms for which one reads how to find a crystal, and after which it is said again to who hasn't found one. */
const WAY_TIME = 6000;
const LOST = 25_000;
/** Where the light may be that isn't in the picture, and ms for which one looks for it: who flees can't. */
const SIDES = ["左边", "右边", "身后"];
const SEARCHES = 1000;
const FLEES = 600;
/** ms for which one reads why one stands: it's soon over. */
const ROOTED = 700;
const IN_HIDING = ["别出声！红圈里的脸不见了，再出来", "转动视线，看看它在哪里"];
const COME_OUT = "它走远了，出来吧！";
const FOUND = "它看见你躲进来了！快出来跑";
/** ms: longer than anybody can hide. */
const AS_LONG_AS_TRUE = 60_000;
const WAY = "跟着地上的紫光，找到水晶";
/** What who has got away reads, and where he goes next; and ms for which no heart must have beaten: the hunter's face stays for a moment. */
const ESCAPED = "甩掉它了！";
const CALM = 1000;
const ONWARD = "跟着紫光去找水晶";
const NOT_BACK = "先别回头";
const FRIEND = "队友倒下了！跟着地上的金光去扶他";

interface SignLesson extends Lesson {
  /** ms for which it is read at the most. */
  ms?: number;
}

/** Tells beginners what the light in the floor means, and the signs that warn of hunters, once each, when they first come. */
export class SignHints {
  private readonly lessons = new Lessons<SignLesson>([
    { text: "木偶线在拉你！线一断就跑", isUrgent: true, times: 6, ...during(() => this.plight.isPulled) },
    { text: "你被挂上了木偶线！跑远了会被拉回来", isUrgent: true, ...during(() => !this.plight.isPulled && this.match.roleEntity.attrSystem.hasBuff(BuffId.Controlled)) },
    { text: "正在施展，马上就能跑", ms: ROOTED, isUrgent: true, times: 3, ...during(() => this.plight.isRooted) },
    { text: "被飞棍打晕了！几秒后就醒", isUrgent: true, times: 3, ...during(() => this.match.roleEntity.attrSystem.hasBuff(BuffId.Stunned)) },
    { text: "它来了！点门离开水晶", isUrgent: true, times: 3, ...during(() => this.plight.isChased && this.match.roleEntity.stateSystem.isControlMachine) },
    { text: "它在追你！别躲了，跟着蓝光跑出大门", isUrgent: true, isOfUse: () => this.plight.isHunted && this.plight.isGateOpen, isTrue: () => this.plight.isHunted },
    ...[ONWARD, NOT_BACK, ...SIDES.map((side) => `紫光在你${side}`)].map((words) => this.tellEscape(words)),
    { text: WAY, ms: WAY_TIME, ...during(() => this.plight.age < 0 && !this.match.roleEntity.isPause) },
    { text: WAY, isOfUse: () => this.plight.age >= 0 && !this.hunt.isOn && this.wayAhead.shown === "紫", isTrue: () => !this.hasFound && !this.hunt.isOn },
    { text: touchGrail, ms: WAY_TIME, ...during(() => this.plight.mayTouchGrail) },
    { text: FRIEND, ms: WAY_TIME, times: 2, ...during(() => this.wayToFriend.isLit) },
    { text: "它发现你了！点“潜行”站起来跑", isOfUse: () => this.plight.isHunted && this.plight.sneaks && !this.plight.isPulled, isTrue: () => this.plight.sneaks },
    { text: "它就在前面！快掉头", isUrgent: true, times: 4, ...during(() => this.plight.meetsHunter && !this.plight.isGateOpen && !this.plight.mayTouchGrail) },
    { text: "紫光绕开了追捕者，换条路走", isUrgent: true, times: 3, ...during(() => this.wayAhead.evades) },
    { text: "这个柜子有队友了！躲到别处去", isUrgent: true, times: 3, ...during(() => this.plight.isHunted && this.plight.isBesideFull) },
    { text: "它在追你！跟着绿光甩开它，再躲进柜子", isUrgent: true, ...during(() => this.plight.isHunted && this.wayAhead.shown === "绿") },
    { text: "它在追你！跟着蓝光跑到圣杯下", isUrgent: true, ...during(() => this.plight.isHunted && this.plight.mayTouchGrail && this.wayAhead.shown === "蓝") },
    { text: "它就在附近！先躲进亮着的柜子，等它走远", isUrgent: true, times: 3, ...during(() => this.wayAhead.isBarred && this.wayAhead.shown === "绿") },
    ...["绿", "蓝"].flatMap((colour) => SIDES.map((side) => this.tellSide(`${colour}光在你${side}`, { words: "往那边跑", patience: FLEES, times: 4, isUrgent: true }))),
    { text: "地上的牌会伤人！别靠近它", isUrgent: true, times: 3, ...during(() => this.plight.isBesideTrap) },
    { text: "它还没追到！现在就叫阿铆，要站定一会儿", ...during(() => this.mayCall) },
    { text: "它还没追到！道具现在就用，要站定一会儿", ...during(() => this.plight.hasTimeForProp) },
    // The later of two boosts takes the other's place.
    { text: "时计还在加速，疾跑留到后面用", isUrgent: true, ...during(() => this.match.roleEntity.attrSystem.hasBuff(PropId.Clock)) },
    { text: "先拉开几步再用道具：要站定一会儿", ...during(() => this.plight.isHunted && !this.plight.sneaks && !this.plight.isGateOpen && this.plight.hasProp) },
    { text: "红耳朵：它用技能找到了你，小心它过来", times: 2, ...during(() => this.plight.isRevealed && !this.plight.isHunted) },
    { text: "红圈里的脸就是它，它从那一边来", ...during(() => this.plight.isHunted && !this.plight.isGateOpen && !this.plight.seesHunter && this.plight.isWarned) },
    { text: "耳朵亮起：它听见你了，点“步行”改成潜行", ...during(() => this.plight.isNoticed("beheard") && !this.plight.sneaks && this.plight.isFar) },
    { text: "眼睛亮起：它看见你了，快离开它的视线", ...during(() => this.plight.isNoticed("beseen")) },
    { text: "心跳声：追捕者在附近，红圈指着它那一边", patience: HEARD, isUrgent: true, ...during(() => !this.plight.isHunted && dreadOf(this.match) > 0 && !this.plight.seesHunter && this.plight.isWarned) },
    { text: "你受伤了！没人追时站着喝药，要3秒", ...during(() => this.plight.mayDrink) },
    { text: "火圈只困得住倒下的人，站着不怕", ...during(() => !this.plight.isHunted && this.plight.isBesideCircle) },
    { text: "脚下的红圈是队友的法术：你跑得更快", isOfUse: () => this.match.roleEntity.attrSystem.hasBuff(BuffId.Summer) },
    ...SIDES.map((side) => this.tellSide(`紫光在你${side}`, { words: "转过去", patience: SEARCHES, times: 5 })),
    { text: "潜行时用不了技能和道具，再点一次就站起来", ...during(() => this.plight.sneaks) },
    { text: WAY, ms: WAY_TIME, isOfUse: () => this.plight.age >= LOST && !this.hasFound && !this.hunt.isOn, isTrue: () => !this.hasFound && !this.hunt.isOn },
  ]);
  private readonly plight: Plight;
  /** The player has worked at a crystal. */
  private hasFound = false;
  /** Somebody's tin helper has come. */
  private hasCalled = false;
  /** What the player has read in a place to hide. */
  private listened = 0;
  /** When there was last a reason to hide, for who hides; and what he has been told since. */
  private dangerAt = Infinity;
  private told: string | undefined;
  private nextAt = 0;
  private read = "";
  private readAt = -Infinity;

  constructor(
    private readonly match: Match,
    private readonly wayToFriend: WayToFriend,
    private readonly wayAhead: WayAhead,
    private readonly hunt: LastHunt,
  ) {
    this.plight = new Plight(match, hunt);
    if (match.player.gameTimes <= BEGINNER) matchTimer.loop(LOOK, this, this.look);
  }

  /** Where the light is that one doesn't see. Near a hunter nobody turns round for a crystal. */
  private tellSide(unseen: string, { words, ...lesson }: Pick<SignLesson, "patience" | "times" | "isUrgent"> & { words: string }): SignLesson {
    const isOfUse = () => this.wayAhead.unseen === unseen && (lesson.isUrgent || (this.plight.age >= 0 && dreadOf(this.match) === 0));
    return { text: `${unseen}，${words}`, ...lesson, isOfUse, isTrue: isOfUse };
  }

  /** That the player has shaken off a hunter, which he can't see, and where he goes now. Once: he may turn about meanwhile. */
  private tellEscape(words: string): SignLesson {
    // As long as the heart beats, a face at the edge says otherwise.
    const isTrue = () => !this.plight.isHunted && dreadOf(this.match) === 0 && this.afterHunt === words;
    const isNews = () => this.hunt.isOver && !(this.read.startsWith(ESCAPED) && matchTimer.now < this.readAt + AGAIN);
    return { text: `${ESCAPED}${words}`, patience: CALM, times: 2, isUrgent: true, isOfUse: () => isNews() && isTrue(), isTrue };
  }

  private get afterHunt(): string | undefined {
    const { unseen, shown } = this.wayAhead;
    if (this.plight.isGateOpen || this.wayToFriend.isLit || foesInView(this.match).length) return undefined;
    return unseen ?? { 紫: ONWARD, 绿: undefined, 蓝: undefined, none: NOT_BACK }[shown ?? "none"];
  }

  /** In a hide point there is something else to read, and who is unseen as long as he stands still had better do nothing. */
  private get isReading(): boolean {
    const { isPause, stateSystem: { isUp, isHide, isTransparent } } = this.match.roleEntity;
    return isUp && !isHide && !isTransparent && !isPause;
  }

  private get mayCall(): boolean {
    return !this.hasCalled && this.match.roleEntity.roleData.roleSkin.SpecialSkill.includes(CALL) && this.plight.hasTimeFor(CALL);
  }

  private look(): void {
    const { roleEntity, gameViewMgr } = this.match;
    this.hasFound ||= roleEntity.stateSystem.isControlMachine;
    this.hasCalled ||= this.match.CallRobotCampEntities.some(({ inScene }) => inScene);
    if (roleEntity.stateSystem.isHide) this.tellWhenToComeOut();
    else [this.dangerAt, this.told] = [Infinity, undefined];
    if (!this.isReading) return;
    // Through the open gate one runs: whatever else could be learnt would only cover that.
    const isCalm = matchTimer.now >= this.nextAt && !this.plight.isGateOpen;
    const isRead = (text: string) => text === this.read && matchTimer.now < this.readAt + AGAIN;
    const lesson = this.lessons.next(({ text, isUrgent }) => !isRead(text) && (isUrgent || isCalm));
    if (!lesson) return;
    const { text, ms = READING_TIME, isTrue } = lesson;
    [this.read, this.readAt] = [text, matchTimer.now];
    this.nextAt = matchTimer.now + READING_TIME;
    gameViewMgr.setTipsLimitTime(true, text, ms, () => (isTrue?.() ?? true) && this.isReading);
  }

  private get isSafeOutside(): boolean {
    return !dreadOf(this.match) && !this.wayAhead.flees;
  }

  /** At first also what to do while somebody prowls outside. */
  private tellWhenToComeOut(): void {
    const { stateSystem } = this.match.roleEntity;
    if (stateSystem.isFoundOut) return this.tellInHiding(FOUND, () => stateSystem.isFoundOut);
    if (!this.isSafeOutside) [this.dangerAt, this.told] = [matchTimer.now, undefined];
    else if (matchTimer.now - this.dangerAt > CALM) return this.tellInHiding(COME_OUT, () => this.isSafeOutside);
    const next = IN_HIDING[this.listened];
    if (!next || !dreadOf(this.match) || this.plight.seesHunter || (this.listened && matchTimer.now < this.nextAt)) return;
    this.listened++;
    this.nextAt = matchTimer.now + READING_TIME;
    this.match.gameViewMgr.setTipsLimitTime(true, next, READING_TIME, () => this.match.roleEntity.stateSystem.isHide && !this.plight.seesHunter);
  }

  private tellInHiding(text: string, isTrue: () => boolean): void {
    if (text === this.told) return;
    this.told = text;
    this.match.gameViewMgr.setTipsLimitTime(true, text, AS_LONG_AS_TRUE, () => this.match.roleEntity.stateSystem.isHide && isTrue());
  }
}
