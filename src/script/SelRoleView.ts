/*
 * Lets the player pick a hider and props, then starts the match. A chosen head runs `onSelSkin`,
 * which stores the hider's first skin in `curSkinCfg` and refreshes preview, trial, skin strip and
 * texts from it and from the role row. Preview and trial must exist before the heads, whose
 * callback uses them, and the entrance runs last because it moves finished heads and slots. The
 * start button may ask about props first; both ways into the match end in `enterMatch`.
 */
import { UserData } from "../account/UserData.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { SkinRoleRow } from "../core/tables/skinRole.ts";
import { UIManager } from "../core/UIManager.ts";
import { fixedVector } from "../engine/space/fixedVector.ts";
import { recast } from "../modes/cast/recast.ts";
import { SelRoleViewUI } from "../ui/view/SelRoleViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { playable } from "./characters/playable.ts";
import { carriedProps } from "./choice/carriedProps.ts";
import type { CentredColumn } from "./choice/CentredColumn.ts";
import { CharacterPreview } from "./choice/CharacterPreview.ts";
import { Entrance } from "./choice/Entrance.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { fillHeads } from "./choice/fillHeads.ts";
import { headOf } from "./choice/headOf.ts";
import { leaveChoice } from "./choice/leaveChoice.ts";
import { PropSlots } from "./choice/PropSlots.ts";
import { showSkill } from "./choice/showSkill.ts";
import { SkinTrial } from "./choice/SkinTrial.ts";
import { clearNotch } from "./fitting/clearNotch.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { RoleSelectCell } from "./item/RoleSelectCell.ts";
import type { RoleRow } from "../core/tables/role.ts";
import { createView } from "../engine/stage/createView.ts";
import type { Panel } from "../engine/stage/Panel.ts";
import { skinItem } from "./item/skinItem.ts";

const CAMERA_PLACE = fixedVector(-0.3, 1.3, 3.3);
const SKIN_DISTANCE = 50;

/** Lists all skins of a character. The layout hides this strip. */
function fillSkinStrip(strip: Panel, { skinID }: RoleRow): void {
  // Goes through a copy, since destroying a child can shorten `children`, and a loop over the list
  // itself would then skip nodes.
  for (const old of strip.children.slice()) old.destroy();
  // Each id in `skinID` needs a row, as the loop below reads `cfg.id` without a check.
  const skins = skinID.map((id) => ConfigMgr.instance.getSkinRoleCfgById(id)!);
  for (const [index, cfg] of skins.entries()) {
    const cell = strip.addChild(createView(skinItem));
    // The first cell is at 0, the third at 100.
    cell.y = SKIN_DISTANCE * index;
    // Each cell gets the character's first skin along with its own, and the empty list as the last
    // argument.
    cell.setSkin(skins[0], { cfg, icon: ConfigMgr.instance.getCountIconUrl(cfg.id) }, []);
    // True for the first cell only, which is the skin that `onSelSkin` selects.
    cell.changeText(index === 0);
  }
}

/** Choice of the hider and the props for the next match. */
export class SelRoleView extends SelRoleViewUI {
  /**
   * Heads report an index into this list, so it has to keep the order in which the column was
   * filled.
   */
  private readonly roles = playable.hiders();
  /** First skin of the selected hider. */
  private curSkinCfg!: SkinRoleRow;
  private preview!: CharacterPreview;
  private trial!: SkinTrial;
  private props!: PropSlots;
  private heads!: CentredColumn;
  /**
   * Assigned at the end of `onAwake` by `playEnterAni`; `onDestroy` relies on it.
   */
  private entrance!: Entrance;

  /**
   * Static, so the head pictures can be listed before a screen exists.
   */
  static morePictures(): string[] {
    return playable.hiders().map(headOf);
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.hall]);
    clearNotch(this, this.leftColumn, 0, 90);
    this.preview = new CharacterPreview(this, this.loadingPie, { eye: CAMERA_PLACE, behind: 1 });
    this.trial = new SkinTrial(this, {
      start: this.start_btn,
      button: this.tryVideoBtn,
      bubble: this.tryTip,
      caption: this.lab_freeTimeLeft,
      value: this.freeTimeValue,
    });
    this.props = new PropSlots(this);
    this.heads = fillHeads(this.roleIconPanel, RoleSelectCell, this.roles, {
      skin: UserData.instance.curSkin,
      onChoose: this.onSelSkin.bind(this),
      button: this.tryVideoBtn,
    });
    this.addEvent();
    fetchAhead.whileChoosing("hiders");
    this.playEnterAni();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    // Ends the entrance together with the screen, as its callback would otherwise open the
    // tutorial over whatever comes next.
    this.entrance.stop();
    // A separate screen, which does not close along with this one.
    UIManager.closeUI(ScreenTable.GuidePropView);
    this.preview.destroy();
  }

  private addEvent(): void {
    // A press beside the controls, where the model is turned, also leaves the prop picker.
    this.dragArea.on("mousedown", this, () => this.props.leavePicker());
    this.regClick(this.quitBtn, () => leaveChoice.back(ScreenTable.SelRoleView));
    bindMainButton(this, this.start_btn, this.onStartGame);
    // Tested once on opening; players who know the mode get no click handler on the skill box
    // here.
    if (UserData.instance.isHideModeFirst) {
      this.skillBox.on("click", this, () => GlobalEvents.instance.event(EventName.GuideProp));
    }
  }

  private onSelSkin(index: number): void {
    const role = this.roles[index];
    this.curSkinCfg = ConfigMgr.instance.getSkinRoleCfgById(role.skinID[0])!;
    // Not awaited, so the texts below already describe the new hider while its model is loading.
    void this.preview.show(this.curSkinCfg);
    this.trial.show(this.curSkinCfg);
    // Built anew on each choice, because the number of skins differs between characters.
    fillSkinStrip(this.skinColumnPanel, role);
    showSkill(this.curSkinCfg.SpecialSkill[0], this.SkillIcon, this.skillNameText, this.skillCdText, this.skilldesc);
    // Kind and description come from the role row, whereas skill, preview and trial use the skin
    // row.
    this.roleKindIcon.skin = Folder.goods + role.propertyIcon_orientation;
    this.propertytext.text = role.propertyText_orientation;
  }

  private playEnterAni(): void {
    this.entrance = new Entrance(UserData.instance.isHideModeFirst ? () => this.explain() : undefined);
    this.entrance.bring(this.nameReveal, { y: -64 }, 300, 500);
    for (const [place, slot] of [this.propSlot1, this.propSlot2, this.propSlot3].entries()) {
      // The third argument is 200, 350 and 500 for the three slots, so they follow one another
      // rather than move together.
      this.entrance.bring(slot, { bottom: 148 }, 200 + 150 * place, 500);
    }
    this.entrance.bringHeads(this.heads.inSight);
  }

  /** Opens the tutorial of this screen. */
  private explain(): void {
    UIManager.openUI(ScreenTable.GuidePropView, { isboss: false });
  }

  private onStartGame(): void {
    if (!this.trial.mayPlay) return UIManager.showTips("还没有这个角色，看一段视频就能试用");
    // The question appears only if no prop is equipped although the player carries some. With
    // props equipped, or none to equip, the match starts directly.
    if (UserData.instance.alreadySuitProp() || !carriedProps.hasAny()) return this.enterMatch();
    // `true` enters the match without props; `false` stays on this screen and opens the picker.
    const answer = (enter: boolean) => (enter ? this.enterMatch() : this.props.openPicker());
    UIManager.openUI(ScreenTable.TakePropTip, { fuc: answer });
  }

  /**
   * Reached directly or through the answer in the prop dialog. The cast is changed first, so that
   * the match finds the chosen hider in it.
   */
  private enterMatch(): void {
    recast.asHider(GameMgr.instance.cast, this.curSkinCfg);
    void leaveChoice.toMatch(ScreenTable.SelRoleView, this.curSkinCfg);
  }
}
