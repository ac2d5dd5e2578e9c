import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ComeOutAction } from "./ComeOutAction.ts";

/** ms between two looks out of the hide point. */
const LOOK = 100;
/** Metres within which steps are heard. */
const CLOSE = 5;
/** Metres that are kept from a trap's edge. */
const STEP = 0.5;

/** Waits in its hide point until the danger has passed, and comes out. */
export class ExHideStayAction extends ComeOutAction {
  protected override async act(): Promise<void> {
    const end = this.stayTime() * 1000;
    for (let stayed = 0; stayed < end; ) {
      await this.wait(LOOK);
      if (this.entity.memorySystem.isDaring || !this.seesDanger()) stayed += LOOK;
    }
    await this.comeOut(1500);
  }

  /** Seconds; the player's series of wins makes it longer, where the player is the catcher. */
  private stayTime(): number {
    const { gameMgr, player } = this.match;
    const row = gameMgr.isPattern(PatternType.CatcherIII) ? player.getDynamicDifficultyCfgByStreak() : undefined;
    return row?.safeBoxStayTime ?? ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "safeBoxStayTime_default")!;
  }

  /** Who lurks before the hide point has to go away first: else waiting there would always pay. Nobody steps on a trap, either. */
  private seesDanger(): boolean {
    const camera = this.hidePoint.value?.camera;
    if (!camera) return false;
    const [range, angle] = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "fieldOfVisionInSafeBoxForPlayer")!;
    const { forward, position } = camera.transform;
    // Players can lurk beside the door: they have only the hider's eyes to deceive.
    const isClose = ({ transform, isMainRole }: GameEntity) => !isMainRole && transform.position.distanceTo(position) < CLOSE;
    const isAhead = (place: Vector3) => VectorMath.sectorRangeDectect(forward.negate(), position, place, range, angle / 2);
    const isAtDoor = ({ place, reach }: Trap) => place.distanceTo(this.hidePoint.value!.sp.transform.position) < reach + STEP;
    const { gameMgr, items } = this.match;
    const isLurking = (catcher: GameEntity) => !catcher.isPause && (isClose(catcher) || isAhead(catcher.transform.position));
    return gameMgr.monsterCampEntities.some(isLurking) || items.traps.some(isAtDoor);
  }
}
