import { Folder } from "../../core/Folder.ts";

/** Head icon of a character in the selection list. */
export const headOf = ({ choiceIcon = "" }: { choiceIcon?: string }): string => Folder.headIcons + choiceIcon;
