import { ColorMatrixFilter, BlurFilter, Container, Graphics, type Filter } from "pixi.js";
import { DigitStrip } from "../DigitStrip.ts";
import { Label } from "../Label.ts";
import { RADIANS } from "../matrix.ts";
import type { Node2D } from "../Node2D.ts";
import { Panel } from "../Panel.ts";
import { Picture } from "../Picture.ts";
import { SceneNode } from "../SceneNode.ts";
import { stage } from "../stage.ts";
import { DigitsLayer } from "./DigitsLayer.ts";
import type { Layer } from "./Layer.ts";
import { isGreyAlone, PictureLayer } from "./PictureLayer.ts";
import { PieLayer, pieOver } from "./PieLayer.ts";
import { SceneLayer } from "./SceneLayer.ts";
import { ShapesLayer } from "./ShapesLayer.ts";
import { sharpness } from "./sharpness.ts";
import { TextLayer } from "./TextLayer.ts";

/** What the renderer draws for one node: its layers, then its children. */
export class NodeDrawing {
  readonly view = new Container();
  private readonly node: Node2D;
  private layers: Layer[] = [];
  private layerKinds = -1;
  private childrenVersion = -1;
  private clip: Graphics | undefined;
  private filterState = "";
  /** Whether nodes below it must be brought up to date that haven't changed themselves. */
  private isBehind = true;

  constructor(node: Node2D) {
    this.node = node;
  }

  static of(node: Node2D): NodeDrawing {
    return ((node.drawn as NodeDrawing | undefined) ??= new NodeDrawing(node));
  }

  /** Brings the drawing of the node and of all below it up to date; only of what has changed, or of everything. What isn't visible waits. */
  update(everything: boolean): void {
    const { view, node } = this;
    if (!everything && !node.isStale) return;
    node.isStale = false;
    this.isBehind ||= everything;
    view.visible = node.visible && !isScrolledAway(node);
    if (!view.visible) return;
    this.place();
    this.updateFilters();
    this.updateLayers();
    this.updateChildren();
    if (this.childrenVersion !== node.childrenVersion) this.orderChildren();
    this.updateMask();
  }

  destroy(): void {
    this.view.mask = null;
    this.view.removeFromParent();
    for (const { view } of this.layers) view.destroy({ children: true });
    this.clip?.destroy();
    this.view.destroy();
  }

  private place(): void {
    const { view, node } = this;
    const { parent } = node;
    view.position.set(node.x + (parent?.innerX ?? 0), node.y + (parent?.innerY ?? 0));
    view.pivot.set(node.pivotX, node.pivotY);
    view.scale.set(node.scaleX, node.scaleY);
    view.rotation = node.rotation * RADIANS;
    view.skew.set(node.skewX * RADIANS, node.skewY * RADIANS);
    view.alpha = node.alpha;
    view.blendMode = node.blendMode === "lighter" ? "add" : "inherit";
  }

  /** Its only child cuts it, and isn't drawn itself. */
  private get isPie(): boolean {
    return this.layerKinds === PIE;
  }

  private updateLayers(): void {
    const kinds = layerKinds(this.node);
    if (kinds !== this.layerKinds) {
      this.layerKinds = kinds;
      for (const { view } of this.layers) view.destroy({ children: true });
      this.layers = makeLayers(this.node, kinds);
      this.childrenVersion = -1;
    }
    for (const layer of this.layers) layer.update();
  }

  private updateChildren(): void {
    const { node } = this;
    // Scrolling moves them, and new ones may have been hidden elsewhere.
    const everything = this.isBehind || node instanceof Panel || this.childrenVersion !== node.childrenVersion;
    this.isBehind = false;
    for (const child of node.children) {
      // Its next change must be told.
      if (this.isPie) child.isStale = false;
      else NodeDrawing.of(child).update(everything);
    }
  }

  private orderChildren(): void {
    this.childrenVersion = this.node.childrenVersion;
    this.view.removeChildren();
    for (const { view } of this.layers) this.view.addChild(view);
    if (!this.isPie) for (const child of this.node.drawingOrder) this.view.addChild(NodeDrawing.of(child).view);
    if (this.clip) this.view.addChild(this.clip);
  }

  private updateMask(): void {
    const node = this.node;
    if (!node.childCount && !node.clips && !this.view.mask) return;
    const masking = this.isPie
      ? undefined
      : node.children.find(({ renderType }) => renderType === "mask" || renderType === "hole");
    if (masking || !node.clips) this.dropClip();
    if (masking) {
      const mask = NodeDrawing.of(masking).asMask();
      if (this.view.mask !== mask) this.view.setMask({ mask, inverse: masking.renderType === "hole" });
    } else if (node.clips) this.clipToBox();
    else if (this.view.mask) this.view.mask = null;
  }

  /** A picture masks with its own transparency, everything else with its outline. */
  private asMask(): Container {
    const [layer] = this.layers;
    return layer instanceof PictureLayer && !this.node.childCount ? layer.view : this.view;
  }

  private clipToBox(): void {
    const { width, height, clipMargin, clipMarginX } = this.node;
    if (!this.clip) {
      this.clip = this.view.addChild(new Graphics().rect(0, 0, 1, 1).fill("#ffffff"));
      this.view.mask = this.clip;
    }
    this.clip.scale.set(width + clipMarginX * 2, height + clipMargin * 2);
    this.clip.position.set(-clipMarginX, -clipMargin);
  }

  /** A clip that masks nothing would show as a white box. */
  private dropClip(): void {
    if (!this.clip) return;
    this.view.mask = null;
    this.clip.destroy();
    this.clip = undefined;
  }

  private updateFilters(): void {
    const { node } = this;
    const { filters } = node;
    const isGrey = (node.gray || node.disabled) && !isGreyAlone(node);
    // Most nodes never have any.
    if (!isGrey && !filters.length && !this.filterState) return;
    const strengths = filters.map(({ strength }) => strength * sharpness.value);
    const state = `${isGrey} ${strengths.join(" ")}`;
    if (state === this.filterState) return;
    this.filterState = state;
    const made: Filter[] = strengths.map(makeBlur);
    if (isGrey) {
      const filter = new ColorMatrixFilter();
      filter.desaturate();
      made.push(filter);
    }
    this.view.filters = made;
  }
}

/** Whether its panel has moved it further out of sight than it is high: nothing that sticks out of it is seen either. */
function isScrolledAway(node: Node2D): boolean {
  const { parent } = node;
  if (!(parent instanceof Panel) || !node.hasOwnHeight) return false;
  const { height } = node;
  const top = node.y - node.pivotY + parent.innerY;
  return top < -2 * height || top > parent.height + height;
}

function makeBlur(strength: number): Filter {
  const blur = new BlurFilter({ strength, quality: 3 });
  // A blurred screen keeps its edges: it doesn't fade into what lies beneath.
  blur.repeatEdgePixels = true;
  return blur;
}

/** Bits of the layers that a node gets and loses; the others come with its class. */
const PICTURE = 1;
const STRETCHED_PICTURE = 2;
const SHAPES = 4;
/** A picture that a pie cuts has this one alone. */
const PIE = 8;

function layerKinds(node: Node2D): number {
  if (pieOver(node)) return PIE;
  // With the stage's colour the display is cleared.
  const shapes = (node.bgColor && node !== stage) || node.hasGraphics ? SHAPES : 0;
  if (node instanceof Picture) return shapes | (node.sizeGrid ? STRETCHED_PICTURE : PICTURE);
  return node.texture ? shapes | PICTURE : shapes;
}

function makeLayers(node: Node2D, kinds: number): Layer[] {
  if (kinds === PIE) return [new PieLayer(node)];
  const layers: Layer[] = [];
  if (kinds & SHAPES) layers.push(new ShapesLayer(node));
  if (kinds & (PICTURE | STRETCHED_PICTURE)) layers.push(new PictureLayer(node, (kinds & STRETCHED_PICTURE) !== 0));
  if (node instanceof Label) layers.push(new TextLayer(node));
  if (node instanceof DigitStrip) layers.push(new DigitsLayer(node));
  if (node instanceof SceneNode) layers.push(new SceneLayer(node));
  return layers;
}
