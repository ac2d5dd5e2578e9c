import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { volumeAt } from "../../systems/volumeAt.ts";
import { arriveFrom } from "../../world/camera/arriveFrom.ts";
import type { Match } from "../../world/Match.ts";
import { mayPlay } from "../../world/scenes/mayPlay.ts";

/** Time for which the grail is shown, in ms. */
const FILM_TIME = 3000;
/** Offset from which the camera approaches. */
const CAMERA_OFFSET = fixedVector(0, 1, -1.5);
/** The gate is in the middle of the castle. */
const GATE = { position: new Vector3() };

/** Shows the player the full grail. The match pauses meanwhile. */
export class GrailScene {
  /** The grail is locked during the film. */
  lockOfSceneOfDoorEffect = false;
  /** Sound of the gate, which lasts until the player has left. */
  private transferGateChannel: SoundChannel | undefined;
  /** Characters that were already paused, such as a puppet that gets up. They continue by themselves. */
  private still: readonly GameEntity[] = [];

  /** `gateSound`: name of the gate's endless sound. */
  constructor(
    private readonly match: Match,
    private readonly gateSound: string,
  ) {}

  /**
   * Resolves when the match continues. The player's controls are up to the kind of match. `onShown` runs before the
   * camera returns.
   */
  async play(message: string, onShown?: () => Promise<void>): Promise<void> {
    const { mapMgr, screens, gameViewMgr } = this.match;
    const { curMap } = mapMgr;
    this.lockOfSceneOfDoorEffect = true;
    curMap.glow.active = curMap.endAniSp.active = true;
    await curMap.until(screens.playDarkPageAni(true, 300, 50));
    this.changeToDoorCamera();
    SoundMgr.instance.playSoundByName("transferPotal_open");
    await curMap.until(screens.playDarkPageAni(false, 400, 50));
    gameViewMgr.setTipsLimitTime(true, message, FILM_TIME);
    await matchTimer.wait(FILM_TIME, this);
    await onShown?.();
    this.changeToMainCamera();
    // The sound leads the player to the gate.
    this.transferGateChannel = SoundMgr.instance.playSoundByName(this.gateSound, 0, 0, 1, {
      place: GATE,
      reach: volumeAt,
    });
    this.lockOfSceneOfDoorEffect = false;
  }

  stopSound(): void {
    this.transferGateChannel?.stop();
  }

  private changeToDoorCamera(): void {
    const { playerCampEntities, monsterCampEntities, mapMgr } = this.match;
    const everybody = [...playerCampEntities, ...monsterCampEntities];
    this.still = everybody.filter(({ isPause }) => isPause);
    for (const entity of everybody) {
      entity.setPause(true);
      entity.model.active = false;
    }
    const { endAniCamera } = mapMgr.curMap;
    const { position, rotationEuler } = endAniCamera.transform;
    arriveFrom(endAniCamera, { position: position.add(CAMERA_OFFSET), rotationEuler }, FILM_TIME);
    mapMgr.curMap.changeToCamera(endAniCamera);
  }

  private changeToMainCamera(): void {
    const { playerCampEntities, monsterCampEntities, mapMgr } = this.match;
    for (const hider of playerCampEntities) this.wakeHider(hider);
    for (const catcher of monsterCampEntities) {
      if (!catcher.inScene || catcher.stateSystem.isDead) continue;
      catcher.resetAni();
      catcher.model.active = true;
      if (!this.still.includes(catcher)) catcher.setPause(false);
    }
    mapMgr.curMap.toMainCamera();
  }

  private wakeHider(hider: GameEntity): void {
    const { stateSystem } = hider;
    hider.resetAni();
    if (stateSystem.isOut) return;
    hider.model.active = !stateSystem.isHide;
    hider.setPause(!mayPlay(hider));
    if (stateSystem.isFall) hider.playAni(AnimationTable.role.fall);
    this.turnToGate(hider);
  }

  /** From now on most computer hiders run to the gate instead of fleeing. */
  private turnToGate({ isMainRole, attrSystem, stateSystem }: GameEntity): void {
    const [low, high] = ConfigMgr.instance.getDeedDecisionCfg().specificRollSection.value;
    if (!isMainRole && chance.RandomNum(low, high) <= attrSystem.rollPercent) stateSystem.oddsBlocked = true;
  }
}
