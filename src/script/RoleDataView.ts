/*
 * Shows one character as a model that can be turned, next to two tabs of which one is open at a
 * time. `onAwake` builds the stage and the buttons first, then fills both panels with the
 * character's first skin and starts to load its model. A skin selected later arrives as an event
 * and takes the same path through `loadSkinModel`. `skinId` ties the loads together: it is set
 * before the wait, and whatever a load reports afterwards counts only while its id is still the
 * current one.
 */
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { CharacterRow } from "../core/tables/CharacterRow.ts";
import type { SkinRow } from "../core/tables/SkinRow.ts";
import { UIManager } from "../core/UIManager.ts";
import { loader } from "../engine/device/loader.ts";
import { fixedVector } from "../engine/space/fixedVector.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import { RoleDataViewUI } from "../ui/view/RoleDataViewUI.ts";
import { playBackSound } from "./buttons/playBackSound.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import { drawPie } from "./hud/drawPie.ts";
import { isHider } from "../core/isHider.ts";
import { writeUpright } from "./characters/writeUpright.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { keepOffNotch } from "./fitting/keepOffNotch.ts";
import type { RoleDataInfo } from "./item/RoleDataInfo.ts";
import type { RoleDatastory } from "./item/RoleDatastory.ts";
import { createRoleBySkinId } from "./models/createRoleBySkinId.ts";
import { ModelStage } from "./models/ModelStage.ts";

/** Positions of the camera in metres. */
const HIDER_EYE = fixedVector(0.5, 1.5, 3.3);
/**
 * 0.4 m higher and 0.7 m further along z than the eye for hiders.
 */
const CATCHER_EYE = fixedVector(0.5, 1.9, 4);
/** Initial rotation of a model in degrees. */
const MODEL_YAW = 12;
const NOTCH_MARGIN = 30;
const PROGRESS_PIE = { x: 32, y: 32, radius: 40 };
const ATTRIBUTE_TAB = 1;
const STORY_TAB = 2;
/**
 * The chosen tab uses the name without a suffix and the other one `_1`. Captions below count
 * differently: there 1 is the chosen state.
 */
const tabFloor = (chosen: boolean) => `${Folder.commercializeIV}warehouse_tab_floor${chosen ? "" : "_1"}.png`;
/**
 * `tabCaption("attribute", true)` ends in `role_i_attribute_1.png`, with `false` in
 * `role_i_attribute_2.png`.
 */
const tabCaption = (name: string, chosen: boolean) => `${Folder.commercializeIV}role_i_${name}_${chosen ? 1 : 2}.png`;

/** Catalogue page of a character. */
export class RoleDataView extends RoleDataViewUI {
  /** `curskin`: index of the skin to show. */
  declare dataSource: { rolecfg: CharacterRow; curskin?: number };
  /** Abilities, and ways to get the skin. */
  declare roleStoryPanel: RoleDatastory;
  /** Profile and story. */
  declare roleInfoPanel: RoleDataInfo;
  private model!: ModelStage;
  /** Skin whose model is shown or loading. */
  private skinId = 0;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    const { rolecfg, curskin = 0 } = this.dataSource;
    keepCovering(this, [this.contentBox.children[0]]);
    keepOffNotch(this, this.contentBox, NOTCH_MARGIN);
    // Must exist before a model is loaded and before the drag area is bound to it, as both use
    // this stage.
    this.model = new ModelStage(isHider(rolecfg.id) ? HIDER_EYE : CATCHER_EYE);
    // Index 1 places the stage directly after the first child, so the picture that covers the
    // screen stays behind the model.
    this.contentBox.addChildAt(this.model.node, 1);
    this.model.turnBy(this.dragArea);
    this.addEvent();
    writeUpright(this.skinName_txt, rolecfg.name);
    // Index 0, which is also the default, opens the attributes; a higher one opens the story.
    this.showTab(curskin > 0 ? STORY_TAB : ATTRIBUTE_TAB);
    const skin = ConfigMgr.instance.getSkinCfgById(rolecfg.skinID[0]);
    // Without a row the panels stay unfilled and no model is loaded, but tabs and back button
    // work, because they were bound above.
    if (!skin) return;
    this.roleStoryPanel.init(rolecfg, skin);
    this.roleInfoPanel.init(rolecfg, skin);
    void this.loadSkinModel(skin);
  }

  /**
   * A load may still be running here. It is not cancelled; `loadSkinModel` and `updatePro` check
   * `destroyed` before they touch the stage or the labels.
   */
  protected override onDestroy(): void {
    super.onDestroy();
    this.model.destroy();
  }

  private addEvent(): void {
    this.regClick(this.leaveBtn, this.onExit);
    for (const tab of [this.btn_attribute, this.btn_story]) widenTouch(tab, 0);
    this.regClick(this.btn_attribute, () => this.showTab(ATTRIBUTE_TAB));
    this.regClick(this.btn_story, () => this.showTab(STORY_TAB));
    // The event has to carry a skin row, since the handler takes `id` from its argument.
    this.regEvent(EventName.ROLE_SKIN_PANEL_ON_SELECT, this.loadSkinModel);
  }

  private onExit(): void {
    playBackSound();
    UIManager.closeUI(ScreenTable.RoleDataView);
  }

  /**
   * A number other than `ATTRIBUTE_TAB` shows the story. Both panels, floors and captions are set
   * on each call, so the previous tab needs no reset.
   */
  private showTab(tab: number): void {
    const attributes = tab === ATTRIBUTE_TAB;
    this.roleStoryPanel.visible = attributes;
    this.roleInfoPanel.visible = !attributes;
    this.attrTabBg.skin = tabFloor(attributes);
    this.storyTabBg.skin = tabFloor(!attributes);
    this.attrTabCaption.skin = tabCaption("attribute", attributes);
    this.storyTabCaption.skin = tabCaption("story_tab", !attributes);
  }

  /** Loads a model. The back button is hidden meanwhile. */
  private async loadSkinModel({ id }: SkinRow): Promise<void> {
    // Selecting the current skin again, shown or still loading, starts no second load.
    if (id === this.skinId) return;
    this.skinId = id;
    const url = ConfigMgr.instance.getSkinModelUrl(id);
    this.leaveBtn.visible = false;
    // A model that is loaded already shows no pie and leaves the stage lit, which avoids a flicker
    // during the short wait.
    this.loadingPie.visible = !loader.isLoaded(url);
    this.model.lit = loader.isLoaded(url);
    // The callback keeps the `id` of its own load, so progress of an earlier selection can be told
    // from that of the current one.
    const complete = await loader.load([{ url, type: "prefab" }], { onProgress: (share) => this.updatePro(id, share) });
    // The screen may be closed, or another skin selected.
    if (this.destroyed || id !== this.skinId) return;
    // Reached only by the latest load. An outdated one has returned above and leaves the button
    // hidden for its successor.
    this.leaveBtn.visible = true;
    // After a failure the progress stays visible.
    this.loadingPie.visible = !complete;
    this.model.lit = complete;
    if (complete) this.showModel(id);
    else UIManager.showTips("模型加载失败，请稍后再试");
  }

  private updatePro(id: number, share: number): void {
    if (this.destroyed || id !== this.skinId) return;
    // A share of 0.25 draws a sector of 90 degrees and writes 25%. The text is rounded up, so
    // 0.251 gives 26%.
    drawPie(this.loadingPieSector, PROGRESS_PIE, 0, 360 * share);
    this.loadingPercent.text = `${Math.ceil(100 * share)}%`;
  }

  private showModel(id: number): void {
    const role = createRoleBySkinId(id);
    // If no model can be created, the stage is not changed.
    if (!role) return;
    this.model.change(role, () => {
      this.model.spRoot.transform.localRotationEuler = new Vector3(0, MODEL_YAW, 0);
      this.model.animator?.play(AnimationTable.role.stand.name);
    });
  }
}
