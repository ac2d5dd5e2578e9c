import { taskTipUI } from "../../ui/item/taskTipUI.ts";

/** A bubble: not enough points yet. */
export class taskTip extends taskTipUI {}
