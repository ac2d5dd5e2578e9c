/*
 * Shows the texture of a node in a sprite that follows the node's size. Each update looks up the
 * texture, hides the sprite if there is none, and touches texture, borders and size only where
 * they differ from the last ones. Whether the sprite is sliced is fixed at construction, so
 * `NodeDrawing` replaces the layer when that changes.
 */
import { NineSliceSprite, Rectangle, Sprite, Texture } from "pixi.js";
import type { Node2D } from "../Node2D.ts";
import { Picture } from "../Picture.ts";
import type { Layer } from "./Layer.ts";
import { textures } from "./textures.ts";

/** Whether a grey picture uses a grey texture instead of a filter, which would be slower. */
export const hasGreyTexture = (node: Node2D): boolean =>
  (node.gray || node.disabled) &&
  node instanceof Picture &&
  node.skin !== "" &&
  !node.childCount &&
  !node.filters.length;

/** Draws a picture in the size of its node. */
export class PictureLayer implements Layer {
  readonly view: Sprite | NineSliceSprite;
  private readonly node: Node2D;
  /**
   * The texture as looked up. The view may hold a cut part of it, which would never compare equal.
   */
  private whole: Texture | undefined;
  private grid: string | undefined;

  constructor(node: Node2D, sliced: boolean) {
    this.node = node;
    this.view = sliced ? new NineSliceSprite({ texture: Texture.EMPTY }) : new Sprite();
  }

  update(): void {
    const node = this.node;
    const path = node instanceof Picture ? node.skin : node.texture;
    const texture = path ? (hasGreyTexture(node) ? textures.getGrey(path) : textures.get(path)) : undefined;
    this.view.visible = texture !== undefined;
    if (!texture) return;
    if (texture !== this.whole) {
      this.whole = texture;
      this.view.texture = node instanceof Picture && node.stateNum > 1 ? firstState(texture, node.stateNum) : texture;
      // Makes `slice` set the borders again.
      this.grid = undefined;
    }
    if (this.view instanceof NineSliceSprite) this.slice(this.view);
    const { width, height } = node;
    if (this.view.width !== width || this.view.height !== height) this.view.setSize(width, height);
  }

  private slice(view: NineSliceSprite): void {
    const grid = (this.node as Picture).sizeGrid;
    if (grid === this.grid) return;
    this.grid = grid;
    // The order is top, right, bottom, left; "10,20" leaves bottom and left at 0.
    const [top = 0, right = 0, bottom = 0, left = 0] = grid.split(",").map(Number);
    view.topHeight = top;
    view.rightWidth = right;
    view.bottomHeight = bottom;
    view.leftWidth = left;
  }
}

function firstState({ source, frame }: Texture, states: number): Texture {
  // With 3 states, a frame 90 high gives its upper 30.
  return new Texture({ source, frame: new Rectangle(frame.x, frame.y, frame.width, frame.height / states) });
}
