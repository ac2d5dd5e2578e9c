import { Folder } from "./Folder.ts";

/** Pictures loaded before the start screen. */
export const ImagePath = {
  BlackCut: `${Folder.cut}BlackCut.png`,
  home_bg: `${Folder.icons}home_bg.jpg`,
} as const;
