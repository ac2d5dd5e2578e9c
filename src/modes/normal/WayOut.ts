import { CgPathA } from "../../core/CgPathA.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { isAtGrail } from "../play/isAtGrail.ts";
import { vanishInGate } from "../play/vanishInGate.ts";
import type { NormalPattern } from "./NormalPattern.ts";
import { touchGrail } from "./touchGrail.ts";

/** Squared metres from the gate, along the ground and in height, at which one is through. */
const THROUGH = 2;
const THROUGH_HEIGHT = 3;
/** ms from the gate to the result */
const LEAVING = 2000;

/** ms of the hunt in which nobody waits for the gate yet: first one reads how to find a crystal. */
const FIRST_WORDS = 25_000;

/** Metres from the gate at which somebody waits for it, and ms after which he reads again why it's shut. */
const BEFORE_GATE = 7;
const AGAIN = 12_000;
const READING_TIME = 4000;
const GLANCE = 1500;

/** What the grail says to who comes to it once it is full. */
const FULL = { id: 5003, ms: 5000 };

/** The player's way out: the grail opens the gate once it is full, and the gate ends the match. */
export class WayOut {
  /** How many crystals were missing when the player read it last, and when that was. */
  private read: number | undefined;
  private readAt = -Infinity;

  constructor(private readonly mode: NormalPattern) {}

  startCheckPortal(): void {
    matchTimer.frameLoop(1, this, this._checkPortal);
  }

  stopCheckPortal(): void {
    matchTimer.clear(this, this._checkPortal);
  }

  private _checkPortal(): void {
    const { match, grailScene, isEscapeToPortalState } = this.mode;
    const { curMap } = match.mapMgr;
    const isThere = isAtGrail(match);
    if (!curMap.doorOpenAniPlay && !grailScene.lockOfSceneOfDoorEffect) {
      if (isThere || this.isBeforeGate) this.readGrail(isThere);
      if (isThere && isEscapeToPortalState) void curMap.openDoor();
    }
    if (!isEscapeToPortalState || !curMap.doorOpen) return;
    const { x, y, z } = match.roleEntity.transform.position;
    if (x * x + z * z <= THROUGH && y * y < THROUGH_HEIGHT) this.fleeThroughDoor();
  }

  private get isBeforeGate(): boolean {
    return isInReach(this.mode.match.roleEntity.transform.position, gatePlace, BEFORE_GATE);
  }

  /** Whoever waits at grail or gate learns for what. Who is hunted doesn't wait. */
  private readGrail(isThere: boolean): void {
    const { grail: { missing }, match, hunt, wayAhead } = this.mode;
    const { now } = matchTimer;
    if (wayAhead.flees || hunt.isOn || match.mapMgr.curMap.huntTime < FIRST_WORDS || (missing === this.read && now - this.readAt < AGAIN)) return;
    [this.read, this.readAt] = [missing, now];
    const whenFull = isThere ? ConfigMgr.instance.getannunCiation(FULL.id) : touchGrail;
    const text = missing ? `还差${missing}颗水晶没点亮，跟着紫光去找` : whenFull;
    match.gameViewMgr.setTipsLimitTime(true, text, missing ? READING_TIME : FULL.ms, () => match.roleEntity.stateSystem.isUp && !hunt.isOn && !wayAhead.flees);
  }

  /** The player has lit a crystal, and learns what to do now. With the last one comes the grail's scene. */
  tellOfNext(): void {
    const { grail: { missing }, match, wayAhead } = this.mode;
    if (!missing) return;
    // Another light may lead to a friend first, or away from a hunter.
    const isFree = () => !wayAhead.flees && !match.hiderEntities.some(({ stateSystem }) => stateSystem.isDown);
    const text = `水晶点亮了！还差${missing}颗`;
    if (isFree()) match.gameViewMgr.setTipsLimitTime(true, `${text}，跟着紫光去下一颗`, READING_TIME, isFree);
    else match.gameViewMgr.setTipsLimitTime(true, text, GLANCE);
  }

  private fleeThroughDoor(): void {
    const { match, controls } = this.mode;
    const player = match.roleEntity;
    this.stopCheckPortal();
    match.screens.closeUIWithoutAny(ScreenTable.GameView);
    this.mode.stopCheckObj();
    controls.removeRockerControl();
    controls.removeCameraControl();
    vanishInGate(match);
    player.checkOb = false;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, player);
    this.mode.grailScene.stopSound();
    SoundMgr.instance.playSoundByName("leaveTheCastle");
    // It is seen next.
    void fetchPicture(CgPathA.cg1);
    matchTimer.once(LEAVING, this, () => this.mode.onGameEnd(true));
  }
}
