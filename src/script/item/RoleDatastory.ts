/*
 * Shows a character's specialty and talent, and a row of picture buttons for the ways to get the
 * skin. The title and the ways depend on the skin passed in, but the talent is taken from the
 * character's first skin, so it is the same for all skins of a character. The buttons are created
 * from the goods row, and each leads to its own screen.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import { RoleDataStoryUI } from "../../ui/item/RoleDataStoryUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { widenTouch } from "../buttons/widenTouch.ts";
import { writeTitle } from "../characters/writeTitle.ts";

/** Gap between two ways to get the character in pixels, and least time between two presses in ms. */
const WAY_GAP = 15;
const WAY_INTERVAL = 200;

/** Page with the specialty of a character, and ways to get it. */
export class RoleDatastory extends RoleDataStoryUI {
  init(character: CharacterRow, skin: SkinRow): void {
    writeTitle(this, character.name, skin);
    this.showOrientation(character);
    this.showTalent(character.skinID[0]);
    this.showWays(skin.id);
  }

  /** Hunters have no icon. */
  private showOrientation(character: CharacterRow): void {
    const icon = "orientIcon" in character ? character.orientIcon : "";
    this.job_icon.visible = icon !== "";
    // The text is written only if there is no icon to show.
    if (icon) this.job_icon.skin = Folder.goods + icon;
    else this.job_text.text = character.propertyText_orientation ?? "";
  }

  private showTalent(skinId: number): void {
    const skin = ConfigMgr.instance.getSkinCfgById(skinId);
    // Skin rows come in two shapes, with the talent in `SpecialSkill` or in `skillID`; the first
    // entry counts in both. An unknown skin passes through as undefined and ends at the check
    // below.
    const talent = skin && ("SpecialSkill" in skin ? skin.SpecialSkill : skin.skillID)[0];
    const skill = talent === undefined ? undefined : ConfigMgr.instance.getSkillById(talent);
    if (!skill) return;
    this.SkillIcon.skin = Folder.icons + skill.skillIcon;
    this.skilldesc.text = skill.skillPresentation;
  }

  private showWays(skinId: number): void {
    // A skin without a goods row falls back to empty lists and so gets no buttons.
    const { gainPathway = [], gainWaySignImg = [] } = ConfigMgr.instance.getGoodsCfgById(skinId) ?? {};
    for (const [index, place] of gainPathway.entries()) {
      const sign = assign(new Picture(), { skin: Folder.commercializeIV + gainWaySignImg[index] });
      // With pictures 100 pixels wide, the buttons start at 0, 115 and 230.
      sign.x = index * (sign.width + WAY_GAP);
      this.accessBox.addChild(sign);
      widenTouch(sign, 0);
      this.regClick(sign, () => this.leaveFor(place, skinId), false, WAY_INTERVAL);
    }
  }

  private leaveFor(place: string, skinId: number): void {
    // Passed on as a callback rather than run here, so `openViewByName` decides when the two pages
    // close.
    const close = () => {
      UIManager.closeUI(ScreenTable.RoleDataView);
      UIManager.closeUI(ScreenTable.roleShopView);
    };
    GameMgr.instance.openViewByName(place, close, undefined, skinId);
  }
}
