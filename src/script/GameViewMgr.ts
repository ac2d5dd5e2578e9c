import { CommonUtils } from "../core/CommonUtils.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import type { Camera3D } from "../engine/space/Camera3D.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { SceneNode } from "../engine/stage/SceneNode.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HudService, Press } from "../framework/match/HudService.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { BTDataKey } from "../framework/tree/BTDataKey.ts";
import { HudPanels } from "./hud/HudPanels.ts";

const DANGER_SOUND = "heartbeat";
const DANGER = "gameiii/game_zhe_hong.png";
const PUNISHMENT = "gameiii/game_zhe_zi.png";
const SUSPECTED = "gameiii/game_zhe_cheng.png";
/** Frame at which the red screen is brightest. */
const BRIGHT = 20;

/** Pixels from the stage's edge: the catcher's head beside the hiders', or alone; on long phones also the hiders'. */
const BOSS_LEFT = 464;
const BOSS_LEFT_WIDE = 484;
const BOSS_RIGHT = 100;
const HEADS_LEFT_WIDE = 60;

/**
 * The one through which a match shows itself and hears the player. It has many operations: each class of the chain that it
 * extends in `hud/` holds those of one kind, and none is used alone.
 */
export class GameViewMgr extends HudPanels implements HudService {
  isHidePunish = false;
  private readonly world = new SceneNode();
  /** The match hasn't fallen silent yet. */
  private mayBeat = true;
  private beats = false;

  /** Called once, when the match screen is there. */
  init(): void {
    this.view.addChildAt(this.world, 0);
    GlobalEvents.instance.on(EventName.MOVESOUND_END, this, this.endDangerSound);
  }

  /** While there is one, one thumb can steer and another press buttons. */
  showWorld(scene: Scene3D | undefined, camera?: Camera3D): void {
    stage.multiTouch = scene !== undefined;
    this.world.scene = scene;
    this.world.camera = camera;
  }

  showView(show: boolean): void {
    this.view.visible = show;
  }

  setPattern(kind: PatternType): void {
    const { bossHeadIcon, hatredBar, headIconContainer } = this.view;
    const [catches, wide] = [kind === PatternType.CatcherIII, CommonUtils.isWideScreen()];
    this.mayBeat = true;
    bossHeadIcon.right = catches ? NaN : BOSS_RIGHT;
    bossHeadIcon.left = catches ? (wide ? BOSS_LEFT_WIDE : BOSS_LEFT) : NaN;
    hatredBar.visible = kind === PatternType.Normal;
    if (kind === PatternType.Normal) bossHeadIcon.visible = true;
    if (!catches && wide) headIconContainer.left = HEADS_LEFT_WIDE;
    this.dressControls(catches);
  }

  hideAll(): void {
    this.clearView();
  }

  clearView(): void {
    timer.clearAll(this);
    this.isHidePunish = false;
    this.beat(false);
    this.view.clearView();
  }

  playBlackMask(): void {
    this.playOnce(this.view.mask_black);
  }

  playStartGameTimeAni(startFrame = 0): void {
    this.playOnce(this.view.gameStartNumAni, startFrame);
  }

  showStartGameTime(show: boolean): void {
    const { gameStartNumAni } = this.view;
    gameStartNumAni.visible = show;
    if (!show) gameStartNumAni.ani1.stop();
  }

  showTip(show: boolean, text?: string): void {
    timer.clear(this, this.setTipsTimer);
    this.view.imgTips.visible = show;
    if (text) this.view.tipsLabel.text = text;
  }

  setTipsLimitTime(show: boolean, text?: string, ms = 1000): void {
    this.showTip(show, text);
    if (show) timer.once(ms, this, this.setTipsTimer);
  }

  /** While the player is punished for hiding too long, that alone decides. */
  showRedScreenEffect(show: boolean): void {
    const forced = this.match.roleEntity?.bttree?.database.getDataByName(BTDataKey.DangerousStateVisible);
    const { bloodView } = this.view;
    bloodView.visible = forced ?? show;
    this.beat(bloodView.visible);
    if (bloodView.visible) {
      bloodView.blood_mask.skin = this.isHidePunish ? PUNISHMENT : DANGER;
      if (!bloodView.ani1.isPlaying) bloodView.ani1.play(0, true);
    } else bloodView.ani1.stop();
  }

  showRedScreen(): void {
    const { bloodView } = this.view;
    this.beat(false);
    bloodView.visible = true;
    bloodView.blood_mask.skin = SUSPECTED;
    bloodView.ani1.gotoAndStop(BRIGHT);
  }

  showPerceivePar(show: boolean): void {
    this.view.PerceiveView.showPerceive(show);
  }

  showBlind(show: boolean): void {
    this.view.PerceiveView.showBlind(show);
  }

  showDeaf(show: boolean): void {
    this.view.PerceiveView.showDeaf(show);
  }

  showPerceiveAudio(show: boolean): void {
    this.view.RoleindicationView.showHeard(show);
  }

  showPerceiveSight(show: boolean): void {
    this.view.RoleindicationView.showSeen(show);
  }

  updateIndicationPos(index: number, player: GameEntity, target: GameEntity, show: boolean): void {
    this.view.indicationView.updataPos(index, player, target, show);
  }

  updateFallIndicationPos(index: number, catcher: GameEntity, target: GameEntity, show: boolean): void {
    this.view.FallBossindicationView.updataPos(index, catcher, target, show);
  }

  showRoleIndication(show: boolean): void {
    this.view.RoleindicationView.visible = show;
  }

  initTipIconinHide(show: boolean): void {
    if (show) this.view.iconIndicationView.open();
    else this.view.iconIndicationView.clearView();
  }

  setTipIconAlphainHide(_show: boolean, self: GameEntity, monster: GameEntity, marked: boolean, _alpha: boolean): void {
    this.view.iconIndicationView.updataPosInHide(self, monster, marked);
  }

  showStrugleView(show: boolean): void {
    this.view.strugleView.setShown(show, this.match.roleEntity);
  }

  setStrugleFinishEvent<Result>(onEnd: (record: Result) => void, record: Result): void {
    this.view.strugleView.setFinishCallback(() => onEnd(record));
  }

  showGameFailView(show: boolean): void {
    this.view.box_fail.showBtn(show);
  }

  setGameFailBtnClick(onPress: Press): void {
    this.view.box_fail.bindClick(onPress, undefined);
  }

  private setTipsTimer(): void {
    this.view.imgTips.visible = false;
  }

  private endDangerSound(): void {
    this.beat(false);
    this.mayBeat = false;
  }

  private beat(on: boolean): void {
    if (on === this.beats || (on && !this.mayBeat)) return;
    this.beats = on;
    if (on) SoundMgr.instance.playSoundByName(DANGER_SOUND, 0, 0);
    else SoundMgr.instance.stopSoundByName(DANGER_SOUND);
  }

  private playOnce(part: GameViewMgr["view"]["mask_black" | "gameStartNumAni"], startFrame = 0): void {
    part.visible = true;
    part.ani1.offAll("complete");
    part.ani1.once("complete", part, () => (part.visible = false));
    part.ani1.play(startFrame, false);
  }

  /** The catcher's are red. */
  private dressControls(catches: boolean): void {
    const { rocker, skill_btn } = this.view;
    const ending = catches ? "_boss.png" : ".png";
    rocker.roker.skin = `gameiii/rocker_floor${ending}`;
    rocker.stick.skin = `gameiii/rocker_stick${ending}`;
    skill_btn.skillbg.skin = `gameiii/game_prop_box${ending}`;
    Object.assign(skill_btn.skillIcon, { width: catches ? 84 : 77, height: 84, centerY: catches ? 0 : 3 });
  }
}
