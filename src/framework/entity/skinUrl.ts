import { Folder } from "../../core/Folder.ts";

/** Where a skin's picture lies that doesn't come with its model. */
export const skinUrl = (file: string): string => `${Folder.prefabs}Assets/Resources/textures/characters/${file}`;
