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

/** Squared distance to the gate at which the player is through, in square metres. */
const GATE_DISTANCE_SQUARED = 2;
/** Squared difference in height up to which this counts, in square metres. */
const GATE_HEIGHT_SQUARED = 3;
/** Time from the gate to the result, in ms. */
const LEAVING_TIME = 2000;

/** Messages of the grail for a player beside it: id and time in ms. */
const MESSAGES = { empty: [5001, 3000], filling: [5002, 3000], full: [5003, 5000] } as const;

/** The player's escape: the full grail opens the gate, and the gate ends the match. */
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
      // The film hides earlier messages.
      if (isEscapeToPortalState) void curMap.openDoor();
      this.readGrail();
    }
    if (!isEscapeToPortalState || !curMap.doorOpen) return;
    const { x, y, z } = match.roleEntity.transform.position;
    if (x * x + z * z <= GATE_DISTANCE_SQUARED && y * y < GATE_HEIGHT_SQUARED) this.fleeThroughDoor();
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
    // The next screen needs it.
    void fetchPicture(CgPathA.cg1);
    matchTimer.once(LEAVING_TIME, this, () => this.mode.onGameEnd(true));
  }
}
