import { Folder } from "./Folder.ts";

/** Pictures that are there before the castle's gate is shown. */
export const ImagePath = {
  BlackCut: `${Folder.cut}BlackCut.png`,
  home_bg: `${Folder.icons}home_bg.jpg`,
} as const;
