/*
 * Cuts the strip's picture into equal cells, one for each character of `sheet`, and places a
 * sprite per character of `value`. `update` compares the strip with what was drawn last and
 * rebuilds the sprites and their textures only on a difference.
 */
import { Container, Rectangle, Sprite, Texture } from "pixi.js";
import type { DigitStrip } from "../DigitStrip.ts";
import type { Layer } from "./Layer.ts";
import { textures } from "./textures.ts";

/** Draws a `DigitStrip` with a sprite for each character. */
export class DigitsLayer implements Layer {
  readonly view = new Container();
  private readonly strip: DigitStrip;
  private drawn = "";
  private texture: Texture | undefined;
  /** One for each character. They share the picture's source. */
  private cells: Texture[] = [];

  constructor(strip: DigitStrip) {
    this.strip = strip;
    this.view.once("destroyed", () => this.freeCells());
  }

  update(): void {
    const { skin, sheet, value, direction } = this.strip;
    const texture = skin ? textures.get(skin) : undefined;
    const state = `${sheet}\n${value}\n${direction}`;
    // The texture is compared as well, because a picture may arrive or be replaced while the text
    // stays the same.
    if (state === this.drawn && texture === this.texture) return;
    this.drawn = state;
    this.texture = texture;
    // Sprites go before the textures they show.
    for (const sprite of this.view.removeChildren()) sprite.destroy();
    this.freeCells();
    if (texture) value.split("").forEach((character, place) => this.addCell(texture, sheet.indexOf(character), place));
  }

  private freeCells(): void {
    // Without an argument, `destroy` leaves the shared source alive. `splice` empties the list, so
    // no cell is destroyed twice.
    for (const cell of this.cells.splice(0)) cell.destroy();
  }

  private addCell({ source, frame }: Texture, cell: number, place: number): void {
    // An unknown character leaves a gap, since `place` counts it.
    if (cell < 0) return;
    const { cellWidth, cellHeight, direction } = this.strip;
    // With "0123456789" on a frame 200 wide, a cell is 20 wide and "3" starts 60 from the frame's
    // left edge.
    const width = frame.width / this.strip.sheet.length;
    const part = new Rectangle(frame.x + cell * width, frame.y, width, frame.height);
    const texture = new Texture({ source, frame: part });
    this.cells.push(texture);
    const sprite = this.view.addChild(new Sprite(texture));
    sprite.setSize(cellWidth, cellHeight);
    if (direction === "horizontal") sprite.x = place * cellWidth;
    else sprite.y = place * cellHeight;
  }
}
