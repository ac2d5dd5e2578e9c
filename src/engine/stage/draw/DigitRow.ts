import { Container, Sprite } from "pixi.js";
import type { Label } from "../Label.ts";
import { digitSheet, PADDING } from "./digitSheet.ts";

/** A number in a label, composed of cached characters. */
export class DigitRow {
  readonly view = new Container<Sprite>();

  /** `resolution`: pixels per unit of the stage. `share`: alignment from 0 (left) to 1 (right). */
  write(label: Label, resolution: number, share: number): void {
    const sheet = digitSheet(label, resolution);
    const digits = [...label.lines[0]].map((character) => sheet.get(character)!);
    const width = digits.reduce((sum, { advance }) => sum + advance, label.stroke);
    let x = -PADDING - Math.ceil(width) * share;
    while (this.view.children.length < digits.length) this.view.addChild(new Sprite());
    this.view.children.forEach((sprite, i) => {
      sprite.visible = i < digits.length;
      if (!sprite.visible) return;
      sprite.texture = digits[i].texture;
      sprite.scale.set(1 / resolution);
      // Whole pixels keep it sharp.
      sprite.position.set(Math.round(x * resolution) / resolution, -PADDING);
      x += digits[i].advance;
    });
  }
}
