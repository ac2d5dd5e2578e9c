import { Ease } from "../engine/time/Ease.ts";

/** How dialogs, tips and screens swing into place. */
export const popInEase = Ease.backOut;
