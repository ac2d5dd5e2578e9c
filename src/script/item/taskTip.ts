import { taskTipUI } from "../../ui/item/taskTipUI.ts";

/** Hint that there are not enough points yet. */
export class taskTip extends taskTipUI {}
