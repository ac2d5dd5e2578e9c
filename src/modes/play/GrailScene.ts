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

/** ms that everybody looks at the grail, and metres from which the camera comes up to it. */
const SHOWN = 3000;
const APPROACH = fixedVector(0, 1, -1.5);
/** The gate stands in the middle of the castle. */
const GATE = { position: new Vector3() };

/** When all machines are lit the match holds its breath: everybody sees the grail shine. */
export class GrailScene {
  /** Nothing at the grail answers while it runs. */
  lockOfSceneOfDoorEffect = false;
  /** Of the gate, until the match ends or the player is through it. */
  private transferGateChannel: SoundChannel | undefined;
  /** Who stood still before, such as a puppet that gets up. It wakes by itself, be it during the film. */
  private still: readonly GameEntity[] = [];

  /** `gateSound`: what the gate is heard by from then on, without end. */
  constructor(
    private readonly match: Match,
    private readonly gateSound: string,
  ) {}

  /** Answers when play goes on, for hiders and catchers; the player's own part is the mode's. `onShown` may close the picture before the player's camera is back. */
  async play(message: string, onShown?: () => Promise<void>): Promise<void> {
    const { mapMgr, screens, gameViewMgr } = this.match;
    const { curMap } = mapMgr;
    this.lockOfSceneOfDoorEffect = true;
    curMap.glow.active = curMap.endAniSp.active = true;
    await curMap.until(screens.playDarkPageAni(true, 300, 50));
    this.changeToDoorCamera();
    SoundMgr.instance.playSoundByName("transferPotal_open");
    await curMap.until(screens.playDarkPageAni(false, 400, 50));
    gameViewMgr.setTipsLimitTime(true, message, SHOWN);
    await matchTimer.wait(SHOWN, this);
    await onShown?.();
    this.changeToMainCamera();
    // It leads who listens to it.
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
    arriveFrom(endAniCamera, { position: position.add(APPROACH), rotationEuler }, SHOWN);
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

  /** From now on most of them care more for the gate than for who hunts them. */
  private turnToGate({ isMainRole, attrSystem, stateSystem }: GameEntity): void {
    const [low, high] = ConfigMgr.instance.getDeedDecisionCfg().specificRollSection.value;
    if (!isMainRole && chance.RandomNum(low, high) <= attrSystem.rollPercent) stateSystem.oddsBlocked = true;
  }
}
