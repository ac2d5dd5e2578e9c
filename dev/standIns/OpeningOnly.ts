import { StandStillAction } from "../../src/ai/StandStillAction.ts";
import { chance } from "../../src/core/common/chance.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { PlayerService } from "../../src/framework/match/PlayerService.ts";
import type { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { assembleEntity } from "../../src/modes/build/assembleEntity.ts";
import { bindDataBase } from "../../src/modes/build/bindDataBase.ts";
import { hiderPlaces } from "../../src/modes/build/hiderPlaces.ts";
import { chooseNormalCast } from "../../src/modes/normal/chooseNormalCast.ts";
import type { GameMode } from "../../src/world/GameMode.ts";
import type { Match } from "../../src/world/Match.ts";
import type { Participants } from "../../src/world/Participants.ts";
import type { SceneMode } from "../../src/world/scenes/SceneMode.ts";

/** Game mode with only the opening scene: computer characters stand still. */
export class OpeningOnly implements GameMode, SceneMode {
  isGameStarted = false;
  isChecking = false;

  constructor(private readonly match: Match) {}

  static chooseParticipants(player: PlayerService): Participants {
    return chooseNormalCast(player, 1);
  }

  startGame(): void {
    const { match } = this;
    const { playerDatas, bossDatas } = match.participants;
    const places = hiderPlaces(match.mapId, playerDatas.length);
    playerDatas.forEach((info, i) => {
      const hider = this.create(info, places[i]);
      match.playerCampEntities.push(hider);
      match.hiderEntities.push(hider);
    });
    const tables = ConfigMgr.instance;
    const patrol = tables.getSceneInfoCfgByKey(tables.getScenePatrolPointBossKey(match.mapId)![0]);
    const catcher = this.create(bossDatas[0], new Vector3(...chance.randomInArray(patrol.BornPoint)!.position));
    match.monsterCampEntities.push(catcher);
    match.bossMonsterEntities.push(catcher);
    const { curMap, cameraScript } = match.mapMgr;
    curMap.getBossBornEffect().transform.position = catcher.transform.position;
    const hunts = match.isPattern(PatternType.CatcherIII);
    if (hunts) match.roleEntity = catcher;
    match.startUpdates();
    cameraScript.setTarget(match.roleEntity.model, hunts ? "boss" : "role");
    void (hunts ? curMap.catcherstart(this) : curMap.normalStart(this));
  }

  onGameEnd(): void {}

  leaveMatch(): void {
    matchTimer.clearAll(this);
  }

  startCheckObj = (): void => void (this.isChecking = true);
  stopCheckObj = (): void => void (this.isChecking = false);
  addCameraControl = (): void => this.match.mapMgr.cameraScript.addControl();
  removeCameraControl = (): void => this.match.mapMgr.cameraScript.removeControl();
  removeRockerControl = (): void => this.match.gameViewMgr.removeRockerControl();

  addRockerControl(): void {
    const { gameViewMgr, keyBoardInput, mapMgr } = this.match;
    gameViewMgr.addRockerControl((rockerDeg, rockerPer) => {
      Object.assign(keyBoardInput, {
        rockerDeg,
        rockerPer,
        cameraRtY: mapMgr.cameraRoot.transform.localRotationEuler.y,
      });
    });
  }

  private create(info: PlayerIconInfo, place: Vector3): GameEntity {
    const entity = assembleEntity(this.match, info);
    entity.transform.position = place;
    bindDataBase(entity);
    entity.mind._root = new StandStillAction();
    entity.mind.activate();
    return entity;
  }
}
