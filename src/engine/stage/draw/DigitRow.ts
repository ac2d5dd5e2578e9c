import { Container, Sprite } from "pixi.js";
import type { Label } from "../Label.ts";
import { digitSheet, FREE } from "./digitSheet.ts";

/** A label's number, put together from characters that are drawn already. */
export class DigitRow {
  readonly view = new Container<Sprite>();

  /** `resolution`: pixels drawn for one of the stage. `share`: how much of the number stands left of its place. */
  write(label: Label, resolution: number, share: number): void {
    const sheet = digitSheet(label, resolution);
    const digits = [...label.lines[0]].map((character) => sheet.get(character)!);
    const width = digits.reduce((sum, { advance }) => sum + advance, label.stroke);
    let x = -FREE - Math.ceil(width) * share;
    while (this.view.children.length < digits.length) this.view.addChild(new Sprite());
    this.view.children.forEach((sprite, i) => {
      sprite.visible = i < digits.length;
      if (!sprite.visible) return;
      sprite.texture = digits[i].texture;
      sprite.scale.set(1 / resolution);
      // Between two pixels it would blur.
      sprite.position.set(Math.round(x * resolution) / resolution, -FREE);
      x += digits[i].advance;
    });
  }
}
