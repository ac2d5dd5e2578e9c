import { NoviceGiftViewUI } from "../ui/view/NoviceGiftViewUI.ts";

/** Gifts for new players. Nothing opens this screen, and its buttons do nothing. */
export class NoviceGiftView extends NoviceGiftViewUI {}
