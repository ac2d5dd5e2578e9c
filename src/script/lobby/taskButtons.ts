import { Folder } from "../../core/Folder.ts";

/** Picture of the button beside a task or chest, by its state. */
export const taskButtons = {
  locked: `${Folder.commercializeIV}task_button_1.png`,
  claim: `${Folder.commercializeIV}task_button_2.png`,
  go: `${Folder.commercializeIV}task_button_3.png`,
  claimed: `${Folder.commercializeIV}task_button_5.png`,
};
