import { matchTimer } from "../../engine/time/matchTimer.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import type { WayToFriend } from "./WayToFriend.ts";

/** Matches in which somebody is a beginner. */
const BEGINNER = 5;
/** Metres to the nearest hunter from which on sneaking is of use. */
const SNEAKS = 12;
/** ms */
const LOOK = 250;
const READING_TIME = 3500;
/** ms for which one reads how to find a crystal, and after which it is said again to who hasn't found one. */
const WAY_TIME = 6000;
const LOST = 25_000;
const WAY = "跟着地上的紫光，找到水晶";
const FRIEND = "队友倒下了！跟着地上的金光去扶他";

/** Tells beginners what the light in the floor means, and the signs that warn of hunters, once each, when they first come. */
export class SignHints {
  private readonly hints: { text: string; ms?: number; isUrgent?: boolean; isShown(): boolean; isTrue?(): boolean }[] = [
    { text: "木偶线在拉你！线一断就跑", isUrgent: true, isShown: () => this.isPulled, isTrue: () => this.isPulled },
    { text: WAY, ms: WAY_TIME, isShown: () => this.age >= 0, isTrue: () => !this.hasFound },
    { text: FRIEND, ms: WAY_TIME, isShown: () => this.wayToFriend.isLit, isTrue: () => this.wayToFriend.isLit },
    { text: "它发现你了！点“潜行”站起来跑", isShown: () => this.isHunted && this.sneaks && !this.isPulled, isTrue: () => this.sneaks },
    { text: "它在追你！别躲了，跟着蓝光跑出大门", isUrgent: true, isShown: () => this.isHunted && this.isGateOpen, isTrue: () => this.isHunted },
    { text: "它在追你！穿过几道门甩开它，再躲进柜子", isShown: () => this.isHunted && !this.isGateOpen, isTrue: () => this.isHunted && !this.isGateOpen },
    { text: "耳朵亮起：它听见你了，点“步行”改成潜行", isShown: () => this.isNoticed("beheard") && !this.sneaks && this.isFar, isTrue: () => this.isNoticed("beheard") && !this.sneaks },
    { text: "眼睛亮起：它看见你了，快离开它的视线", isShown: () => this.isNoticed("beseen"), isTrue: () => this.isNoticed("beseen") },
    { text: "潜行时用不了技能和道具，再点一次就站起来", isShown: () => this.sneaks, isTrue: () => this.sneaks },
    { text: WAY, ms: WAY_TIME, isShown: () => this.age >= LOST && !this.hasFound, isTrue: () => !this.hasFound },
  ];
  /** The player has worked at a crystal. */
  private hasFound = false;
  private nextAt = 0;

  constructor(private readonly match: Match, private readonly wayToFriend: WayToFriend) {
    if (match.player.gameTimes <= BEGINNER) matchTimer.loop(LOOK, this, this.look);
  }

  /** ms since the crystals appeared. */
  private get age(): number {
    return this.match.mapMgr.curMap.huntTime;
  }

  private get sneaks(): boolean {
    return this.match.keyBoardInput.click_SneakBtn;
  }

  /** Who sneaks before a hunter's feet is caught. */
  private get isFar(): boolean {
    const { monsterCampEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    return monsterCampEntities.every(({ inScene, transform }) => !inScene || transform.position.distanceTo(here) > SNEAKS);
  }

  private get isPulled(): boolean {
    return this.match.roleEntity.stateSystem.isBeControl;
  }

  /** By somebody who isn't after the player yet. */
  private isNoticed(sense: "beseen" | "beheard"): boolean {
    return !this.isHunted && Object.values(this.match.roleEntity.stateSystem[sense]).includes(true);
  }

  private get isHunted(): boolean {
    return hunterOf(this.match.roleEntity) !== undefined;
  }

  private get isGateOpen(): boolean {
    return this.match.mapMgr.curMap.doorOpen;
  }

  private look(): void {
    const { match, hints } = this;
    this.hasFound ||= match.roleEntity.stateSystem.isControlMachine;
    // Through the open gate one runs: whatever else could be learnt would only cover that.
    const next = hints.findIndex(({ isShown, isUrgent }) => (isUrgent || !this.isGateOpen) && isShown());
    if (next < 0 || (matchTimer.now < this.nextAt && !hints[next].isUrgent) || !match.roleEntity.stateSystem.isUp || match.roleEntity.stateSystem.isHide) return;
    this.nextAt = matchTimer.now + READING_TIME;
    const [{ text, ms = READING_TIME, isTrue }] = hints.splice(next, 1);
    match.gameViewMgr.setTipsLimitTime(true, text, ms, isTrue);
  }
}
