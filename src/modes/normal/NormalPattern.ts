import { InputMoveAction } from "../../ai/player/InputMoveAction.ts";
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { MatchPhase } from "../../framework/match/MatchPhase.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { MemoryState } from "../../framework/records/TargetSlotState.ts";
import type { GameMode } from "../../world/GameMode.ts";
import type { Match } from "../../world/Match.ts";
import type { Participants } from "../../world/Participants.ts";
import { assembleEntity } from "../build/assembleEntity.ts";
import { createHidePoints } from "../build/createHidePoints.ts";
import { createMachines } from "../build/createMachines.ts";
import { createPortal } from "../build/createPortal.ts";
import { hiderPlaces } from "../build/hiderPlaces.ts";
import { chooseNormalCast } from "./chooseNormalCast.ts";
import { ThinHunt } from "./ThinHunt.ts";

const MODE = 1;
/** Squared metres from the gate. */
const THROUGH = 2;
/** ms that one filling takes. */
const FILLING = 1000;

/** The player is one of the hiders. */
export class NormalPattern implements GameMode {
  constructor(private readonly match: Match) {}

  static chooseParticipants(player: PlayerService): Participants {
    return chooseNormalCast(player, MODE);
  }

  startGame(): void {
    const { match } = this;
    createHidePoints(match);
    createMachines(match);
    createPortal(match);
    this.createPlayer();
    this.createCatcher();
    match.overlapSys.setEntities(match.allEntities);
    match.startUpdates();
    match.mapMgr.cameraScript.setTarget(match.roleEntity!.sp!);
    match.mapMgr.cameraScript.IsEnter = true;
    match.mapMgr.cameraScript.addControl();
    match.gameViewMgr.showRocker(true);
    match.gameViewMgr.addRockerControl((degrees, strength) => {
      Object.assign(match.keyBoardInput, { rockerDeg: degrees, rockerPer: strength, cameraRtY: match.mapMgr.cameraRoot.transform.localRotationEuler.y });
    });
    matchTimer.loop(FILLING, this, this.fillMachines);
    matchTimer.frameLoop(1, this, this.checkEnd);
  }

  onGameEnd(won: boolean): void {
    const { match } = this;
    if (match.curPhase === MatchPhase.end) return;
    match.curPhase = MatchPhase.end;
    match.stopUpdates();
    matchTimer.clearAll(this);
    GlobalEvents.instance.event(EventName.GAME_END, won);
  }

  leaveMatch(): void {
    this.match.gameViewMgr.showView(false);
  }

  private createPlayer(): void {
    const { match } = this;
    const { roleData } = match.participants;
    const player = assembleEntity(match, roleData);
    player.transform.position = hiderPlaces(match.mapId, 1)[0];
    match.playerCampEntities.push(player);
    match.hiderEntities.push(player);
    player.bttree!._root = new InputMoveAction();
    player.bttree!.activate();
  }

  private createCatcher(): void {
    const { match } = this;
    const tables = ConfigMgr.instance;
    const catcher = assembleEntity(match, match.participants.bossDatas[0]);
    const patrol = tables.getSceneInfoCfgByKey(tables.getScenePatrolPointBossKey(match.mapId)![0]);
    catcher.transform.position = new Vector3(...chance.randomInArray(patrol.BornPoint)!.position);
    match.monsterCampEntities.push(catcher);
    match.bossMonsterEntities.push(catcher);
    catcher.bttree!._root = new ThinHunt();
    catcher.bttree!.activate();
  }

  private fillMachines(): void {
    const { machines, roleEntity } = this.match;
    const machine = machines.find((each) => each.checkPos.distanceToSquared(roleEntity!.transform.position) < each.radiusSqua);
    if (machine) {
      machine.byControlEntity = roleEntity;
      machine.perfect();
    }
    this.match.mapMgr.curMap.endAniSp.active = machines.every(({ state }) => state === MemoryState.triggered);
  }

  private checkEnd(): void {
    const { roleEntity, mapMgr } = this.match;
    const place = roleEntity!.transform.position;
    if (roleEntity!.stateSystem.isDead) this.onGameEnd(false);
    else if (mapMgr.curMap.endAniSp.active && place.lengthSq() < THROUGH) this.onGameEnd(true);
  }
}
