/*
 * Derives the three picture paths of a character card from its table row, with the skin's
 * ownership deciding the card's colour and the name picture.
 */
import { UserData } from "../../account/UserData.ts";
import { Folder } from "../../core/Folder.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import { isHider } from "../../core/isHider.ts";

interface CardPictures {
  background: string;
  figure: string;
  name: string;
}

/** Pictures of a character's card in the catalogue. Owned characters have a golden one. */
export function cardPictures(
  { skinID: [skin], ...row }: CharacterRow,
  owned = UserData.instance.hasSkin(skin),
): CardPictures {
  // Ownership is tested before isHider, so an owned hider gets card_golden.png, not card_blue.png.
  return {
    background: `${Folder.skinIcons}card_${owned ? "golden" : isHider(skin) ? "blue" : "red"}.png`,
    figure: Folder.skinIcons + row.roleCardImg,
    name: Folder.skinIcons + (owned ? row.roleCardYellowName : row.roleCardRedName),
  };
}
