import { StageReport } from "../../account/StageReport.ts";
import { UserData } from "../../account/UserData.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { UIManager } from "../../core/UIManager.ts";
import { random } from "../../engine/time/random.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { GameQteViewUI } from "../../ui/item/GameQteViewUI.ts";
import { drawPie } from "../hud/drawPie.ts";
import { lookAtMachine } from "../hud/machine/lookAtMachine.ts";
import { MachineTryReport } from "../hud/machine/MachineTryReport.ts";
import { PerfectZone } from "../hud/machine/PerfectZone.ts";
import { perfectZoneWidth } from "../hud/machine/perfectZoneWidth.ts";

type Machine = TargetSlotState<MachineObject>;

interface Game {
  onEnd: (machine: Machine) => void;
  player: GameEntity;
  machine: Machine;
}

const RING_PIE = { x: 250, y: 250, radius: 300 };
/** The charge of the machine is drawn as a ring that starts at the top. */
const CHARGE_PIE = { x: 220, y: 220, radius: 320 };
const CHARGE_START = -90;
/** Opacity of the perfect zone while the pointer is outside. */
const IDLE_ZONE_ALPHA = 0.85;

/** Opacity of the dial's face while the button is visible, and between two attempts, when the player can look at the room; fade in ms. */
const FACE_ALPHA = 0.68;
const IDLE_FACE_ALPHA = 0.42;
const FACE_FADE = 250;

/** Highlights of the button in one attempt. Each counts as `shineTimes` of the table. */
const MOST_SHINES = 3;

/** Times in ms. */
const ZONE_DELAY = 1200;
const BUTTON_DELAY = 500;
const CAMERA_DELAY = 300;
const RESULT_TIME = 1000;
const CHARGE_TWEEN = 1000;

const streakPicture = (kind: "perfect" | "miss", streak: number) =>
  streak > 0 ? `game/impact_${kind}_${Math.min(streak, 3)}.png` : "";

/** Timing game that charges a crystal machine: a pointer circles on a ring, and a press inside the perfect zone is a hit. */
export class GamePuzzleView extends GameQteViewUI {
  /** Direction of the pointer in degrees, clockwise from the right, and its speed in degrees per second. */
  angle = 0;
  speed = 0;
  /** Charge that is shown, from 0 to 1. */
  charge = 0;
  private prepared: Game | undefined;
  private game: Game | undefined;
  private zone: PerfectZone | undefined;
  /** Time since the attempt began and time of the next highlight, in ms. */
  private time = 0;
  private nextShine = 0;
  private shines = 0;
  private readonly report = new MachineTryReport();

  /** Sets up the next game. `onEnd` is called exactly once, however the game ends. */
  setFinishCallback(onEnd: Game["onEnd"], player: GameEntity, machine: Machine): void {
    this.prepared = { onEnd, player, machine };
  }

  setShown(show: boolean): void {
    if (show) this.open();
    else {
      this.onEnd();
      this.clearView();
    }
  }

  /** Ends the game: releases the machine, and restores camera and buttons. */
  onEnd(): void {
    const game = this.game;
    if (!game) return;
    this.game = undefined;
    this.stop();
    const { player, machine, onEnd } = game;
    const full = machine.entity.state === MachineState.triggered || machine.entity.waterPro >= fullMachine;
    machine.entity.state = full ? MachineState.triggered : MachineState.StandBy;
    machine.entity.isControlled = false;
    if (full) this.report.succeed(true);
    else this.report.fail();
    this.showSkills(player);
    lookAtMachine.end(player);
    onEnd(machine);
  }

  /** Resets the view without calling `onEnd`. */
  clearView(): void {
    this.stop();
    this.game = this.prepared = undefined;
    this.visible = false;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.stop();
  }

  private open(): void {
    const game = this.prepared;
    this.prepared = undefined;
    if (!game || this.game) return;
    const { entity } = game.machine;
    if (entity.state === MachineState.triggering) {
      UIManager.showTips("这台水晶机关正在被使用");
      game.onEnd(game.machine);
      return;
    }
    this.game = game;
    this.visible = true;
    entity.state = MachineState.triggering;
    entity.byControlEntity = game.player;
    entity.isControlled = true;
    timer.once(CAMERA_DELAY, this, lookAtMachine.begin, [game.player, entity]);
    CommonUtils.addClick(this.btn_exit, this.onEnd, this);
    this.btn_speeds.offAll();
    this.btn_speeds.on("mousedown", this, this.press);
    this.showCharge();
    this.beginTry();
  }

  private beginTry(): void {
    const { sliderInitPalstance, shineTimeStamp } = ConfigMgr.instance.getOrganCfg();
    this.report.begin(this.game!.player.roleData.skinCfg.id);
    this.speed = sliderInitPalstance.value;
    this.angle = random.next() * 360;
    this.zone = undefined;
    this.time = this.shines = 0;
    this.nextShine = ZONE_DELAY + shineTimeStamp.value;
    // Remove the result of the last attempt.
    this.combo.skin = this.combof.skin = "";
    this.drawRings();
    timer.frameLoop(1, this, this.updateAngle);
  }

  private updateAngle(): void {
    const { delta } = timer;
    this.time += delta;
    this.impac.rotation = (this.impac.rotation + 1) % 360;
    if (!this.zone && this.time > ZONE_DELAY) {
      this.zone = new PerfectZone(random.next() * 360, perfectZoneWidth(this.game!.player, this.game!.machine.entity));
      timer.once(BUTTON_DELAY, this, this.showButton, [true]);
    }
    this.shineInTime();
    const { sliderAccelPalstance, sliderMaxPalstance } = ConfigMgr.instance.getOrganCfg();
    this.speed = Math.min(sliderMaxPalstance.value, this.speed + (sliderAccelPalstance.value * delta) / 1000);
    this.angle = (this.angle + (this.speed * delta) / 1000) % 360;
    this.drawRings();
  }

  private press(): void {
    if (!this.game || !this.zone) return;
    const { machine } = this.game;
    timer.clearAll(this);
    this.showButton(false);
    SoundMgr.instance.playSoundByName("buttonImpact");
    if (this.zone.holds(this.angle)) {
      StageReport.qte_round = Math.max(0, StageReport.qte_round) + 1;
      SoundMgr.instance.playSoundByName("machineHit");
      UIManager.showTipsDown("命中！水晶更亮了");
      machine.entity.perfect();
      this.report.succeed(machine.entity.waterPro >= fullMachine);
    } else {
      SoundMgr.instance.playSoundByName("machineMiss");
      UIManager.showTipsDown("失手了，水晶暗了下去");
      machine.entity.wrong();
      this.report.fail();
    }
    // A miss can end the game.
    if (!this.game) return;
    this.showStreaks();
    this.showCharge();
    timer.once(RESULT_TIME, this, this.goOn);
  }

  private goOn(): void {
    if (this.game!.machine.entity.waterPro >= fullMachine) this.onEnd();
    else this.beginTry();
  }

  private showStreaks(): void {
    const { player, machine } = this.game!;
    this.combo.skin = streakPicture("perfect", machine.entity.perfectTimesArray[player._globalIndex]);
    this.combof.skin = streakPicture("miss", machine.entity.wrongTimesarray[player._globalIndex]);
  }

  private showCharge(): void {
    const share = Math.min(1, Math.max(0, this.game!.machine.entity.waterPro / fullMachine));
    tweens.stopAll(this);
    tweens.to<GamePuzzleView>(this, { charge: share }, CHARGE_TWEEN, { onStep: () => this.drawCharge() });
  }

  private drawCharge(): void {
    drawPie(this.pie_charge, CHARGE_PIE, CHARGE_START, CHARGE_START + this.charge * 360);
  }

  /** Draws pointer and ring. The perfect zone is hidden until it can be hit, and lights up while the pointer is inside. */
  private drawRings(): void {
    this.box_angle.rotation = this.angle;
    const zone = this.btn_speed.visible ? this.zone : undefined;
    drawPie(this.pie_normal, RING_PIE, zone?.end ?? 0, zone ? zone.start + 360 : 360);
    this.impact_floor_4.visible = Boolean(zone);
    this.impact_floor_4.alpha = zone?.holds(this.angle) ? 1 : IDLE_ZONE_ALPHA;
    if (zone) drawPie(this.pie_perfect, RING_PIE, zone.start, zone.end);
  }

  private shineInTime(): void {
    const { shineTimeStamp, shineTimes } = ConfigMgr.instance.getOrganCfg();
    if (this.shines >= MOST_SHINES || this.time < this.nextShine) return;
    this.shines += shineTimes.value;
    this.nextShine += shineTimeStamp.value;
    this.shine_ani.visible = true;
    this.shine_ani.ani1.once("complete", this, this.endShine);
    this.shine_ani.ani1.play(0, false);
  }

  private endShine(): void {
    this.shine_ani.ani1.stop();
    this.shine_ani.visible = false;
  }

  /** Shows or hides the press button, its caption and the perfect zone. */
  private showButton(show: boolean): void {
    this.btn_speed.visible = this.pressWords.visible = show;
    tweens.stopAll(this.face);
    tweens.to(this.face, { alpha: show ? FACE_ALPHA : IDLE_FACE_ALPHA }, FACE_FADE);
    if (show) this.drawRings();
  }

  private showSkills({ match }: GameEntity): void {
    if (UserData.instance.isnoviciate) return;
    match.gameViewMgr.showSkillBtn(true);
    match.gameViewMgr.showroleSelfSkillBtn(true);
  }

  private stop(): void {
    timer.clearAll(this);
    tweens.stopAll(this);
    this.charge = 0;
    this.drawCharge();
    this.endShine();
    this.showButton(false);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/GamePuzzleView": GamePuzzleView;
  }
}
