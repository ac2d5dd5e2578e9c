/*
 * Mirrors a tree of nodes in Pixi containers, one drawing per node, kept in `node.drawn`. An
 * update walks down from a node, stopping at those that are neither dirty nor forced, and copies
 * transform, filters, layers, children and mask in that order. The steps share `layerKinds` and
 * `childrenVersion`: new layers reset the version, which forces the children to update and the
 * view to be filled again. A node masked by a single pie takes another path, in which one layer
 * replaces both the picture and the mask.
 */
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
import { hasGreyTexture, PictureLayer } from "./PictureLayer.ts";
import { PieLayer, pieOver } from "./PieLayer.ts";
import { SceneLayer } from "./SceneLayer.ts";
import { ShapesLayer } from "./ShapesLayer.ts";
import { sharpness } from "./sharpness.ts";
import { TextLayer } from "./TextLayer.ts";

/** The renderer's objects for a node: its layers, then its children. */
export class NodeDrawing {
  readonly view = new Container();
  private readonly node: Node2D;
  private layers: Layer[] = [];
  /**
   * No set of flags is negative, so the first update makes the layers.
   */
  private layerKinds = -1;
  private childrenVersion = -1;
  private clip: Graphics | undefined;
  private filterState = "";
  /** Whether unchanged nodes below it need an update, too. */
  private isOutdated = true;

  constructor(node: Node2D) {
    this.node = node;
  }

  static of(node: Node2D): NodeDrawing {
    return ((node.drawn as NodeDrawing | undefined) ??= new NodeDrawing(node));
  }

  /** Updates the drawings of the node and its children: those that have changed, or everything. Invisible ones wait. */
  update(everything: boolean): void {
    const { view, node } = this;
    // The walk ends at a clean node, so a changed node is reached only if its ancestors are dirty,
    // too.
    if (!everything && !node.isDirty) return;
    node.isDirty = false;
    // Kept before the return for invisible nodes, so that a full update they missed reaches their
    // children once they show again.
    this.isOutdated ||= everything;
    view.visible = node.visible && !isScrolledAway(node);
    if (!view.visible) return;
    this.place();
    this.updateFilters();
    this.updateLayers();
    this.updateChildren();
    // Comes after `updateChildren`, which compares the old version to notice new children.
    if (this.childrenVersion !== node.childrenVersion) this.orderChildren();
    this.updateMask();
  }

  destroy(): void {
    // The mask can belong to a child's drawing, so it is detached, not destroyed. The children's
    // views survive as well, since the last `destroy` gets no `children` option.
    this.view.mask = null;
    this.view.removeFromParent();
    for (const { view } of this.layers) view.destroy({ children: true });
    this.clip?.destroy();
    this.view.destroy();
  }

  private place(): void {
    const { view, node } = this;
    const { parent } = node;
    // A child at y 300 in a parent with an `innerY` of -120 lands at 180.
    view.position.set(node.x + (parent?.innerX ?? 0), node.y + (parent?.innerY ?? 0));
    view.pivot.set(node.pivotX, node.pivotY);
    view.scale.set(node.scaleX, node.scaleY);
    view.rotation = node.rotation * RADIANS;
    view.skew.set(node.skewX * RADIANS, node.skewY * RADIANS);
    view.alpha = node.alpha;
    view.blendMode = node.blendMode === "lighter" ? "add" : "inherit";
  }

  /** Whether its only child masks it as a pie, without being drawn. */
  private get isPie(): boolean {
    return this.layerKinds === PIE_LAYER;
  }

  private updateLayers(): void {
    const kinds = layerKinds(this.node);
    if (kinds !== this.layerKinds) {
      this.layerKinds = kinds;
      for (const { view } of this.layers) view.destroy({ children: true });
      this.layers = makeLayers(this.node, kinds);
      // Makes `orderChildren` add the new views. After a pie it also forces an update of the
      // children, whose dirty flags were reset without drawing them.
      this.childrenVersion = -1;
    }
    for (const layer of this.layers) layer.update();
  }

  private updateChildren(): void {
    const { node } = this;
    // Scrolling moves children, and new ones may be outdated.
    const everything = this.isOutdated || node instanceof Panel || this.childrenVersion !== node.childrenVersion;
    this.isOutdated = false;
    for (const child of node.children) {
      // Reset, so that its next change is noticed.
      if (this.isPie) child.isDirty = false;
      else NodeDrawing.of(child).update(everything);
    }
  }

  private orderChildren(): void {
    this.childrenVersion = this.node.childrenVersion;
    // Only detaches: removed children keep their drawings. The layers are added first and lie
    // below the children.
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
    // Must precede setting a child as mask, because dropping the clip clears the mask.
    if (masking || !node.clips) this.dropClip();
    if (masking) {
      const mask = NodeDrawing.of(masking).asMask();
      if (this.view.mask !== mask) this.view.setMask({ mask, inverse: masking.renderType === "hole" });
    } else if (node.clips) this.clipToBox();
    else if (this.view.mask) this.view.mask = null;
  }

  /** Pictures mask with their transparency, other nodes with their shape. */
  private asMask(): Container {
    // A background would be the first layer, so a picture with one masks with its whole view.
    const [layer] = this.layers;
    return layer instanceof PictureLayer && !this.node.childCount ? layer.view : this.view;
  }

  private clipToBox(): void {
    const { width, height, clipMargin, clipMarginX } = this.node;
    if (!this.clip) {
      this.clip = this.view.addChild(new Graphics().rect(0, 0, 1, 1).fill("#ffffff"));
      this.view.mask = this.clip;
    }
    // The clip is a unit square, so a new size needs no drawing: a width of 200 with a margin of 5
    // gives a scale of 210, from -5 to 205.
    this.clip.scale.set(width + clipMarginX * 2, height + clipMargin * 2);
    this.clip.position.set(-clipMarginX, -clipMargin);
  }

  /** Removes the clip, which would be visible without masking. */
  private dropClip(): void {
    if (!this.clip) return;
    this.view.mask = null;
    this.clip.destroy();
    this.clip = undefined;
  }

  private updateFilters(): void {
    const { node } = this;
    const { filters } = node;
    const isGrey = (node.gray || node.disabled) && !hasGreyTexture(node);
    // An empty state means that no filter was ever set. Later it is at least "false ", so removing
    // the last filter gets past this line.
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

/** Whether it is scrolled so far out of its panel that nothing of it is visible. */
function isScrolledAway(node: Node2D): boolean {
  const { parent } = node;
  if (!(parent instanceof Panel) || !node.hasOwnHeight) return false;
  const { height } = node;
  const top = node.y - node.pivotY + parent.innerY;
  // Leaves a spare height on both sides, so content that sticks out a little stays visible: with a
  // height of 50 in a panel of 400, nodes hide above -100 and below 450.
  return top < -2 * height || top > parent.height + height;
}

function makeBlur(strength: number): Filter {
  const blur = new BlurFilter({ strength, quality: 3 });
  // Keeps the edges of a blurred screen opaque.
  blur.repeatEdgePixels = true;
  return blur;
}

/** Flags of the layers that a node needs. */
const PICTURE_LAYER = 1;
/**
 * A flag of its own, because stretching needs another kind of view: setting or clearing `sizeGrid`
 * makes new layers.
 */
const STRETCHED_PICTURE_LAYER = 2;
const SHAPES_LAYER = 4;
/** Replaces all others: a picture masked by a pie. */
const PIE_LAYER = 8;

function layerKinds(node: Node2D): number {
  if (pieOver(node)) return PIE_LAYER;
  // The stage's own colour is the clear colour.
  const shapes = (node.bgColor && node !== stage) || node.hasGraphics ? SHAPES_LAYER : 0;
  if (node instanceof Picture) return shapes | (node.sizeGrid ? STRETCHED_PICTURE_LAYER : PICTURE_LAYER);
  return node.texture ? shapes | PICTURE_LAYER : shapes;
}

function makeLayers(node: Node2D, kinds: number): Layer[] {
  if (kinds === PIE_LAYER) return [new PieLayer(node)];
  const layers: Layer[] = [];
  if (kinds & SHAPES_LAYER) layers.push(new ShapesLayer(node));
  if (kinds & (PICTURE_LAYER | STRETCHED_PICTURE_LAYER))
    layers.push(new PictureLayer(node, (kinds & STRETCHED_PICTURE_LAYER) !== 0));
  // The class of a node is fixed, so these layers need no flags. They lie above background and
  // picture.
  if (node instanceof Label) layers.push(new TextLayer(node));
  if (node instanceof DigitStrip) layers.push(new DigitsLayer(node));
  if (node instanceof SceneNode) layers.push(new SceneLayer(node));
  return layers;
}
