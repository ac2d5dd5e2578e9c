import { Ease } from "../engine/time/Ease.ts";

/** Easing of opening dialogs, tips and screens. */
export const popInEase = Ease.backOut;
