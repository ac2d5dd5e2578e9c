import { chance } from "../../core/common/chance.ts";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { isNearPlayersCatcher } from "../../systems/isNearPlayersCatcher.ts";
import { isPlayerDown } from "../../systems/isPlayerDown.ts";
import { ComeOutAction } from "./ComeOutAction.ts";

/** ms between two looks out of the hide point. */
const LOOK = 100;
/** Metres within which steps are heard. */
const CLOSE = 5;
/** ms for which it bears the player's catcher near its door, and metres from which that frightens it. */
const NERVES = [6000, 9000] as const;
const BESIDE = 7;
/** Metres from the player's catcher within which it doesn't come out by itself. */
const ABOUT = 12;
/** ms for which who hid before the hunt waits for its hunter. */
const PATIENCE = 15_000;
/** ms at the usual speed in which it is out when it has to run. */
const DASH = 700;
/** By what share it runs faster then: as fast as its hunter, who has just struck the door and shall have its next blow. */
const HASTE = 0.3;
/** Metres that are kept from a trap's edge. */
const STEP = 0.5;

/** Waits in its hide point until the danger has passed, or until it can't bear it any more, and comes out. */
export class ExHideStayAction extends ComeOutAction {
  protected override async act(): Promise<void> {
    const { stateSystem } = this.entity;
    const end = this.hasHunterCome ? this.stayTime() * 1000 : PATIENCE;
    const nerves = chance.randomRange(...NERVES);
    for (let stayed = 0, borne = 0; stayed < end && borne < nerves && !stateSystem.isDrivenOut && !this.isCalled; ) {
      await this.wait(LOOK);
      if (this.isTrapped || !this.hasHunterCome) continue;
      const isWatched = this.seesDanger();
      if (!isWatched && !isNearPlayersCatcher(this.entity, ABOUT)) stayed += LOOK;
      if (this.isBeset) borne += LOOK;
      else if (isWatched && this.isHunt) borne += LOOK / 2;
    }
    const { isBeset } = this;
    await this.comeOut(isBeset ? DASH : 1500);
    if (isBeset) this.entity.memorySystem.burst(HASTE);
  }

  /** Seconds; the player's series of wins makes it longer, where the player is the catcher. */
  private stayTime(): number {
    const { player } = this.match;
    const row = this.isHunt ? player.getDynamicDifficultyCfgByStreak() : undefined;
    return row?.safeBoxStayTime ?? ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "safeBoxStayTime_default")!;
  }

  /** The player's helpers wait at its door as long as it sits there. */
  private get isHunt(): boolean {
    return this.match.gameMgr.isPattern(PatternType.CatcherIII);
  }

  /** Before, it has hidden in time. */
  private get hasHunterCome(): boolean {
    return this.match.mapMgr.curMap.bossIsShow;
  }

  /** A player lies on the floor, and nobody is near who would see it come out. */
  private get isCalled(): boolean {
    const { match: { gameMgr }, transform } = this.entity;
    const isAbout = (hunter: GameEntity) => !hunter.isPause && isInReach(hunter.transform.position, transform.position, ABOUT);
    return isPlayerDown(gameMgr) && !this.isTrapped && !gameMgr.monsterCampEntities.some(isAbout);
  }

  /** Nobody steps on a trap. */
  private get isTrapped(): boolean {
    const door = this.hidePoint.value?.sp.transform.position;
    return door !== undefined && this.match.items.traps.some(({ place, reach }: Trap) => place.distanceTo(door) < reach + STEP);
  }

  /** The player's catcher stands there. */
  private get isBeset(): boolean {
    return isNearPlayersCatcher(this.entity, BESIDE);
  }

  /** Somebody lurks before the hide point. */
  private seesDanger(): boolean {
    const camera = this.hidePoint.value?.camera;
    if (!camera) return false;
    const [range, angle] = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "fieldOfVisionInSafeBoxForPlayer")!;
    const { forward, position } = camera.transform;
    // Players can lurk beside the door: they have only the hider's eyes to deceive.
    const isClose = ({ transform, isMainRole }: GameEntity) => !isMainRole && transform.position.distanceTo(position) < CLOSE;
    const isAhead = (place: Vector3) => VectorMath.sectorRangeDectect(forward.negate(), position, place, range, angle / 2);
    const isLurking = (catcher: GameEntity) => !catcher.isPause && (isClose(catcher) || isAhead(catcher.transform.position));
    return this.match.gameMgr.monsterCampEntities.some(isLurking);
  }
}
