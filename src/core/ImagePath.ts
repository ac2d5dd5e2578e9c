import { Folder } from "./Folder.ts";

/** Single pictures that are loaded before the first screens. */
export const ImagePath = {
  BlackCut: `${Folder.cut}BlackCut.png`,
  home_bg: `${Folder.icons}home_bg.jpg`,
  role_i_bg: `${Folder.commercializeIV}role_i_bg.jpg`,
} as const;
