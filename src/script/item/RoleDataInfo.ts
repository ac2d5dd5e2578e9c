/*
 * Fills one layout of six captioned values with the profile of either kind of character. The index
 * ties everything together: line n of the row goes into value label n, under caption n. Hiders
 * keep the captions of the layout, while for hunters the same places hold other facts, so their
 * caption pictures are exchanged. A change of order in one list has to be made in the matching
 * ones too.
 */
import { Folder } from "../../core/Folder.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import type { MonsterRow } from "../../core/tables/monster.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { RoleDataInfoUI } from "../../ui/item/RoleDataInfoUI.ts";
import { skinTitle } from "../characters/skinTitle.ts";

/** Captions of a hunter's profile, in the order of `catcherLines`. */
const catcherCaptions = [
  "role_i_catcher_5.png",
  "role_i_attribute.png",
  "role_i_catcher_2.png",
  "role_i_catcher_1.png",
  "role_i_catcher_4.png",
  "role_i_catcher_3.png",
];

/**
 * Follows the order of `valueLabels`, not that of reading across the rows.
 */
const hiderLines = (row: RoleRow) => [
  row.propertyText_age,
  row.propertyText_height,
  row.propertyText_birthday,
  row.propertyText_bloodType,
  row.propertyText_weight,
  row.propertyText_constellation,
];

const catcherLines = (row: MonsterRow) => [
  row.propertyText_title,
  row.propertyText_race,
  row.propertyText_nation,
  row.propertyText_gender,
  row.propertyText_interest,
  row.propertyText_homeCourt,
];

/** Page with the profile and story of a character. */
export class RoleDataInfo extends RoleDataInfoUI {
  init(character: CharacterRow, skin: SkinRow): void {
    this.roleName.text = character.name;
    this.roleSkinName.text = skinTitle(skin);
    this.info.text = character.propertyText_background ?? "";
    const isHider = "ifBeRole" in character;
    const lines = isHider ? hiderLines(character) : catcherLines(character);
    // A missing property blanks its label, so no earlier text stays there.
    for (const [index, label] of this.valueLabels.entries()) label.text = lines[index] ?? "";
    if (isHider) return;
    for (const [index, caption] of this.captions.entries())
      caption.skin = Folder.commercializeIV + catcherCaptions[index];
  }

  /** Labels of the left column, then of the right one. */
  private get valueLabels() {
    return [
      this.age_txt,
      this.height_txt,
      this.birthday_txt,
      this.bloodtype_txt,
      this.weight_txt,
      this.constellation_txt,
    ];
  }

  /**
   * Runs parallel to `valueLabels`. For a hunter, index 2 puts the nation in the birthday label,
   * and the caption beside it gets the third picture of `catcherCaptions`.
   */
  private get captions() {
    return [
      this.age_lab,
      this.height_lab,
      this.birthday_lab,
      this.bloodtype_lab,
      this.weight_lab,
      this.constellation_lab,
    ];
  }
}
