/*
 * Lets the player pick a hunter from a column of heads and start the match with it. A chosen head
 * runs `onSelSkin`, which stores the skin row in `curSkinCfg` and hands it to the preview, the
 * trial and the skill box; the start button later reads the same field. The preview and the trial
 * therefore have to be created before the heads, whose callback uses both, and the entrance comes
 * last because it moves the finished heads.
 */
import { UserData } from "../account/UserData.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { fetchPicture } from "../core/fetchPicture.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { SkinMonsterRow } from "../core/tables/skinMonster.ts";
import { UIManager } from "../core/UIManager.ts";
import { fixedVector } from "../engine/space/fixedVector.ts";
import { recast } from "../modes/cast/recast.ts";
import { SelMonsterViewUI } from "../ui/view/SelMonsterViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { CharacterPreview } from "./choice/CharacterPreview.ts";
import { Entrance } from "./choice/Entrance.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { fillHeads } from "./choice/fillHeads.ts";
import { headOf } from "./choice/headOf.ts";
import { leaveChoice } from "./choice/leaveChoice.ts";
import { showSkill } from "./choice/showSkill.ts";
import { SkinTrial } from "./choice/SkinTrial.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import type { CentredColumn } from "./choice/CentredColumn.ts";
import { clearNotch } from "./fitting/clearNotch.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { playable } from "./characters/playable.ts";
import { IconListCell } from "./item/IconListCell.ts";

const CAMERA_PLACE = fixedVector(0, 1.85, 4);
const CREATURE_PLACE = fixedVector(1.5, 0, -0.5);

/** Choice of the hunter for the next match. */
export class SelMonsterView extends SelMonsterViewUI {
  /**
   * The heads are built from this list and report an index into it, so its order must not change
   * while the screen is open.
   */
  private readonly catchers = playable.catchers();
  /** First skin of the selected hunter. */
  private curSkinCfg!: SkinMonsterRow;
  private preview!: CharacterPreview;
  private trial!: SkinTrial;
  private heads!: CentredColumn;
  private entrance!: Entrance;

  /**
   * Static, so the pictures can be listed before a screen exists. It uses the same source as the
   * column of heads.
   */
  static morePictures(): string[] {
    return playable.catchers().map(headOf);
  }

  protected override onAwake(): void {
    super.onAwake();
    // Drops the hunter skin tried before, so that an earlier trial does not carry over to this
    // visit.
    UserData.instance.curTryMonsterSkin = -1;
    keepCovering(this, [this.contentRoot.children[0]]);
    clearNotch(this, this.leftColumn, 0, 90);
    this.preview = new CharacterPreview(this, this.proBox, { eye: CAMERA_PLACE, behind: 0, creature: CREATURE_PLACE });
    this.trial = new SkinTrial(this, {
      start: this.startButton,
      button: this.tryVideoBtn,
      bubble: this.tryBubble,
      caption: this.freeTimeCaption,
      value: this.freeTimeValue,
    });
    this.heads = fillHeads(this.roleIconPanel, IconListCell, this.catchers, {
      skin: UserData.instance.curMonsterSkin,
      onChoose: this.onSelSkin.bind(this),
      button: this.tryVideoBtn,
    });
    this.addEvent();
    fetchAhead.whileChoosing("catchers");
    // Only a player who is new to this mode gets the tutorial; otherwise the entrance has nothing
    // to call.
    this.entrance = new Entrance(UserData.instance.isBossModeFirst ? () => this.explain() : undefined);
    this.entrance.bring(this.nameReveal, { y: -130 }, 300, 500);
    this.entrance.bringHeads(this.heads.inSight);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.entrance.stop();
    // The tutorial is a screen of its own and would stay open after this one has gone.
    UIManager.closeUI(ScreenTable.GuidePropView);
    this.preview.destroy();
  }

  private addEvent(): void {
    this.regClick(this.quitBtn, () => leaveChoice.back(ScreenTable.SelMonsterView));
    bindMainButton(this, this.startButton, this.onStartGame);
    // Tested once on opening. On later visits the skill box has no click handler here.
    if (UserData.instance.isBossModeFirst) {
      this.skillBox.on("click", this, () => GlobalEvents.instance.event(EventName.GuideProp));
    }
  }

  private onSelSkin(index: number): void {
    // Index 2 means the third hunter in `catchers`, shown with the first entry of its `skinID`.
    // That skin must have a row, as the steps below read it without a check.
    this.curSkinCfg = ConfigMgr.instance.getSkinMonsterCfgById(this.catchers[index].skinID[0])!;
    // Not awaited: trial and skill texts change at once while the model may still be loading.
    void this.preview.show(this.curSkinCfg);
    // The next screen shows this picture.
    void fetchPicture(ConfigMgr.instance.getSkinMatchingIconUrl(this.curSkinCfg.id));
    this.trial.show(this.curSkinCfg);
    showSkill(this.curSkinCfg.skillID[0], this.skillIconImage, this.skillname, this.skillCdText, this.skillDescText);
  }

  /** Opens the tutorial of this screen. */
  private explain(): void {
    UIManager.openUI(ScreenTable.GuidePropView, { isboss: true });
  }

  private onStartGame(): void {
    // Checked at the press, as a video watched in the meantime can make the hunter playable.
    if (!this.trial.mayPlay) return UIManager.showTips("还没有这个角色，看一段视频就能试用");
    // The cast has to contain the chosen hunter before the match is entered.
    recast.asCatcher(GameMgr.instance.cast, this.curSkinCfg);
    void leaveChoice.toMatch(ScreenTable.SelMonsterView, this.curSkinCfg);
  }
}
