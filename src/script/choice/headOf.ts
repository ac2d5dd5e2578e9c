import { Folder } from "../../core/Folder.ts";

/** The picture of a character in the list from which one is chosen. */
export const headOf = ({ choiceIcon = "" }: { choiceIcon?: string }): string => Folder.headIcons + choiceIcon;
