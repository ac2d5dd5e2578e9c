import { CgPathA } from "../../core/CgPathA.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isAtGrail } from "../play/isAtGrail.ts";
import { vanishInGate } from "../play/vanishInGate.ts";
import type { NormalPattern } from "./NormalPattern.ts";

/** Squared metres from the gate, along the ground and in height, at which one is through. */
const THROUGH = 2;
const THROUGH_HEIGHT = 3;
/** ms from the gate to the result */
const LEAVING = 2000;

/** What the grail says to who stands at it. */
const MESSAGES = { empty: [5001, 3000], filling: [5002, 3000], full: [5003, 5000] } as const;

/** The player's way out: the grail opens the gate once it is full, and the gate ends the match. */
export class WayOut {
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
    if (isAtGrail(match) && !curMap.doorOpenAniPlay && !grailScene.lockOfSceneOfDoorEffect) {
      // Its film takes away what is read before.
      if (isEscapeToPortalState) void curMap.openDoor();
      this.readGrail();
    }
    if (!isEscapeToPortalState || !curMap.doorOpen) return;
    const { x, y, z } = match.roleEntity.transform.position;
    if (x * x + z * z <= THROUGH && y * y < THROUGH_HEIGHT) this.fleeThroughDoor();
  }

  private readGrail(): void {
    const { grail, match } = this.mode;
    const [id, time] = MESSAGES[grail.isFull ? "full" : grail.isEmpty ? "empty" : "filling"];
    match.gameViewMgr.setTipsLimitTime(true, ConfigMgr.instance.getannunCiation(id), time);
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
