import { Folder } from "../../core/Folder.ts";

/** The button beside a task or a chest, by what it does at the moment. */
export const taskButtons = {
  locked: `${Folder.commercializeIV}task_button_1.png`,
  claim: `${Folder.commercializeIV}task_button_2.png`,
  go: `${Folder.commercializeIV}task_button_3.png`,
  claimed: `${Folder.commercializeIV}task_button_5.png`,
};
