import { NoviceGiftViewUI } from "../ui/view/NoviceGiftViewUI.ts";

/** Shows a newcomer's gifts. Nothing opens it, and its buttons do nothing. */
export class NoviceGiftView extends NoviceGiftViewUI {}
