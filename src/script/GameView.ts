import { AppConfig } from "../core/AppConfig.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { contentScale } from "../core/contentScale.ts";
import { assign } from "../engine/base/assign.ts";
import { device } from "../engine/device/device.ts";
import { createView } from "../engine/stage/createView.ts";
import { Label } from "../engine/stage/Label.ts";
import { Picture } from "../engine/stage/Picture.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import { GameViewUI } from "../ui/view/GameViewUI.ts";
import { monstIcon } from "./component/monstIcon.ts";
import { clearNotch } from "./fitting/clearNotch.ts";
import { ButtonKeys } from "./hud/buttons/ButtonKeys.ts";

/** Width that a phone's notch takes from the message box, in pixels. */
const NOTCH_WIDTH = 72;

/** The match screen with all its widgets. It is opened once; each match shows the widgets it needs. */
export class GameView extends GameViewUI {
  /** Whether the developers' tools are open. True until their button is first pressed. */
  isopen = true;
  private keys: ButtonKeys | undefined;

  /** Adds the icon of a summoned creature. `seconds`: its lifetime. */
  addMonstIcon(skinId: number, seconds: number): void {
    const icon = createView(monstIcon);
    icon.initMonst(skinId, seconds);
    icon.otherName = this.bossname;
    this.monstIconSlot.addChild(icon);
  }

  /** Name labels of the summoned creatures. */
  get creatureNames(): Label[] {
    return this.monstIconSlot.children.flatMap((icon) => (icon instanceof monstIcon ? [icon.name_txt] : []));
  }

  /** Resets and hides all widgets. */
  clearView(): void {
    const { bloodView, gameStartNumAni } = this;
    bloodView.ani1.stop();
    gameStartNumAni.ani1.stop();
    this.guideLine.graphics.clear();
    for (const button of this.buttons) button.resetBtnState();
    for (const panel of this.panels) panel.clearView();
    this.guideView.resetView();
    this.gameToolView.resetBtn();
    for (const part of [bloodView, gameStartNumAni, ...this.boxes]) part.visible = false;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.contentRoot.on("resize", this, this.fitToStage);
    timer.frameOnce(1, this, this.fitToStage);
    clearNotch(this, this.msgBox, 0, NOTCH_WIDTH);
    // Drags between the buttons turn the camera.
    this.btnBox.mouseThrough = true;
    if (AppConfig.debug_btn_game) this.addEndButtons();
    if (device.info.brand === "PC") this.keys = new ButtonKeys(this);
    this.gameToolBtn.visible = AppConfig.gua;
    if (AppConfig.gua) this.regClick(this.gameToolBtn, this.toggleTools);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.keys?.stop();
  }

  private get buttons() {
    const { attk_btn, skill_btn, selfSkill_btn, call_btn, transfer_btn, traction_btn } = this;
    const { hide_btn, exhide_btn, install_btn, pick_btn, treat_btn, box_fail } = this;
    const resting = [attk_btn, skill_btn, selfSkill_btn, call_btn, transfer_btn, traction_btn];
    return [...resting, hide_btn, exhide_btn, install_btn, pick_btn, treat_btn, box_fail];
  }

  private get panels() {
    const { strugleView, gamePuzzleView, propBox, buffBox, msgBox, PerceiveView } = this;
    const marks = [this.indicationView, this.FallBossindicationView, this.iconIndicationView, this.RoleindicationView];
    return [strugleView, gamePuzzleView, propBox, buffBox, msgBox, PerceiveView, ...marks];
  }

  private get boxes() {
    const { headIconContainer, headIconContainerCatcher, msgBox, sneak_box, btnBox, rocker, bossHeadIcon } = this;
    const { guideLine, guide_p, jewelBox, crystalSlotBox, gameToolView, imgTips } = this;
    const heads = [headIconContainer, headIconContainerCatcher, bossHeadIcon];
    return [
      ...heads,
      msgBox,
      sneak_box,
      btnBox,
      rocker,
      guideLine,
      guide_p,
      jewelBox,
      crystalSlotBox,
      gameToolView,
      imgTips,
    ];
  }

  /** Called again when the window is resized. */
  private fitToStage(): void {
    const { width, height } = this.contentRoot;
    this.topMaskBar.visible = this.bottomMaskBar.visible = contentScale() < 1;
    for (const view of [this.guideView, this.strugleView, this.gamePuzzleView]) view.width = width;
    this.bloodView.x = this.gameStartNumAni.x = width / 2 + (stage.cutRight - stage.cutLeft) / 2;
    this.bloodView.y = height / 2;
    assign(this.bloodView.blood_mask, { width: width + stage.cutLeft + stage.cutRight, height });
  }

  private toggleTools(): void {
    this.isopen = this.gameToolView.visible = !this.isopen;
  }

  private addEndButtons(): void {
    const end = (caption: string, y: number, won: boolean) => {
      const button = this.addChild(assign(new Picture(), { skin: "gameiii/ty_button_ho.png", x: 1098, y }));
      button.addChild(assign(new Label(), { text: caption, fontSize: 26, color: "#ffffff", centerX: 0, centerY: 0 }));
      this.regClick(button, () => GlobalEvents.instance.event(EventName.GAME_END, won));
    };
    end("胜利", 120, true);
    end("失败", 200, false);
  }
}
