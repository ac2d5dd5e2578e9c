import type { BuffBoxService } from "../../framework/match/BuffBoxService.ts";
import { BuffBoxUI } from "../../ui/item/BuffBoxUI.ts";
import { drawPie } from "../hud/drawPie.ts";

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
type Slot = (typeof SLOTS)[number];

/** Pixels from icon to icon. */
const ICON_DISTANCE = 50;
/** The icons are round. */
const PIE = { x: 0, y: 0, radius: 25 };

const slotOf = (slot: number): Slot | undefined => SLOTS[slot - 1];

/** Icons of the player's active buffs. A dark sector grows clockwise over each icon as the buff runs out. */
export class BuffBox extends BuffBoxUI implements BuffBoxService {
  setBuffIcon(slot: number, picture: string): void {
    const known = slotOf(slot);
    if (known) this[`buffIcon${known}`].skin = picture;
  }

  drawBuffMask(slot: number, share: number): void {
    const known = slotOf(slot);
    if (!known) return;
    const shade = this[`buffMask${known}`];
    shade.visible = share > 0;
    if (share > 0) drawPie(shade.children[0], PIE, 0, share * 360);
  }

  setBuffIconNum(count: number): void {
    const shown = Math.min(count, SLOTS.length);
    const start = (this.width - shown * ICON_DISTANCE) / 2;
    for (const slot of SLOTS) {
      const [icon, shade] = [this[`buffIcon${slot}`], this[`buffMask${slot}`]];
      icon.x = shade.x = start + (slot - 1) * ICON_DISTANCE;
      icon.visible = slot <= shown;
      shade.visible &&= icon.visible;
    }
  }

  clearView(): void {
    this.visible = false;
    this.alpha = 1;
    this.setBuffIconNum(0);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/BuffBox": BuffBox;
  }
}
