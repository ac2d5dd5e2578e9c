import { Folder } from "../../core/Folder.ts";

/** Address of a skin's texture that isn't part of its model. */
export const skinUrl = (file: string): string => `${Folder.prefabs}Assets/Resources/textures/characters/${file}`;
