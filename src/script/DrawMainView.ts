import { UserData } from "../account/UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { Music } from "../core/Music.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import type { DivinationPoolControlRow } from "../core/tables/divinationPoolControl.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { DrawMainViewUI } from "../ui/view/DrawMainViewUI.ts";
import { fetchPlace, openPlace } from "../world/openPlace.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { bindWayBack } from "./buttons/bindWayBack.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { playBackSound } from "./buttons/playBackSound.ts";
import { watchVideo } from "./rewards/watchVideo.ts";
import { changeConstellationsChip } from "./divination/changeConstellationsChip.ts";

/** Fragments of a complete skin from which on other odds are shown. */
const MANY_FRAGMENTS = 50;

/** One line of the odds, such as "梦魇金币 48%". */
function oddsOf(row: DivinationPoolControlRow): string {
  const player = UserData.instance;
  const isComplete =
    (row.id === AppConfig.zhanbuchangeOne && player.hasOneSkin) ||
    (row.id === AppConfig.zhanbuchangeTwo && player.hasTwoSkin);
  const [name, share] =
    isComplete && player.getPropNum(row.id) >= MANY_FRAGMENTS
      ? [row.chanceText_alternateName, row.chanceText_alternateProbability]
      : [row.goodsName, row.chanceText_probability];
  return `${name} ${Math.round(Number(share) * 1000) / 10}%`;
}

/** Entry screen of the divination. The first one of a day is free; each further one costs a video. */
export class DrawMainView extends DrawMainViewUI {
  /** Pictures of the current sign's character. */
  static morePictures(): string[] {
    const sign = changeConstellationsChip();
    return sign ? [ConfigMgr.instance.getGoodsImageUrlById(sign.goodId), Folder.skinIcons + sign.roleBrand] : [];
  }

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    SoundMgr.instance.playBGM(Music.Divination);
    if (UserData.instance.firstDraw) UserData.instance.firstDraw = false;
    this.initView();
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.initView);
    bindWayBack(this, this.headBackBtn, ScreenTable.DrawMainView);
    bindMainButton(this, this.startDraw_btn, this.onClickStartDraw);
    bindMainButton(this, this.btn_video, this.startWithVideo);
    this.bindPanel(this.rulesBtn, this.gl, this.gl_btn_close);
    this.bindPanel(this.btn_explain, this.hello, this.quitBtn);
  }

  private initView(): void {
    this.showButtons();
    const labels = [this.lab1, this.lab2, this.lab3, this.lab4, this.lab5, this.lab6];
    const rows = Object.values(ConfigMgr.instance.getDivinationPoolControlCfg());
    for (const [index, label] of labels.entries()) {
      label.visible = index < rows.length;
      if (label.visible) label.text = oddsOf(rows[index]);
    }
    const sign = changeConstellationsChip();
    if (!sign) return;
    this.constellationImg.skin = Folder.commercializeIV + sign.calendarIcon;
    this.foretoldIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(sign.goodId);
    this.foretoldName.text = ConfigMgr.instance.getGoodsCfgById(sign.goodId)!.goodsName;
  }

  private showButtons(): void {
    this.startDraw_btn.visible = UserData.instance.firstZhanbu;
    this.btn_video.visible = !UserData.instance.firstZhanbu;
  }

  /** Opens the cards, and preloads the dialogs that follow. */
  private openCards(): Promise<void> {
    for (const dialog of [ScreenTable.DrawEmoView, ScreenTable.DrawContinueView]) void fetchPlace(dialog);
    return openPlace(ScreenTable.DrawStartView);
  }

  private async onClickStartDraw(): Promise<void> {
    await this.openCards();
    UserData.instance.firstZhanbu = false;
    this.showButtons();
  }

  private async startWithVideo(): Promise<void> {
    if (await watchVideo()) await this.openCards();
  }

  private bindPanel(button: Node2D, panel: Node2D, cross: Node2D): void {
    this.regClick(button, () => {
      panel.visible = true;
      CommonUtils.showDialog(panel);
      CommonUtils.showDialog(cross, 1);
    });
    this.regClick(cross, () => {
      playBackSound();
      panel.visible = false;
    });
  }
}
