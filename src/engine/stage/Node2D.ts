import { Graphics2D } from "./Graphics2D.ts";
import type { HitArea } from "./HitArea.ts";
import { VisualNode } from "./VisualNode.ts";
import { apply, applyInverse, matrixOf } from "./matrix.ts";
import { pictures } from "./pictures.ts";
import { place } from "./placement.ts";
import type { Point } from "./Point.ts";
import type { Touch2D } from "./Touch2D.ts";

const isUnset = Number.isNaN;
const POINTER_EVENTS = ["mousedown", "mouseup", "mousemove", "mouseout", "mouseover", "click"];

interface Edges {
  left: number;
  right: number;
  top: number;
  bottom: number;
  centerX: number;
  centerY: number;
}

/** A rectangle on the stage that can draw, have children and take touches. Unset margins and anchors are NaN. */
export class Node2D extends VisualNode {
  name = "";
  /** Whether touches that hit no child reach what lies below. */
  mouseThrough = false;
  hitArea: HitArea | undefined;
  /** The renderer's object for this node. */
  drawn: { destroy(): void } | undefined;
  /** Increases when children are added, removed or reordered. */
  childrenVersion = 0;

  private _parent: Node2D | undefined;
  private _children: Node2D[] = [];
  private _destroyed = false;
  private _graphics: Graphics2D | undefined;
  private _texture = "";
  private _width = NaN;
  private _height = NaN;
  private _scaleX = 1;
  private _scaleY = 1;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchorX = NaN;
  private _anchorY = NaN;
  /** Created for nodes with margins or centre offsets. */
  private edges: Edges | undefined;
  private _zOrder = 0;
  private sortedChildren: Node2D[] | undefined;
  private _mouseEnabled: boolean | undefined;
  private wantsTouches = false;
  /** Number of nodes here and below that take touches. */
  private touchTargets = 0;

  get parent(): Node2D | undefined {
    return this._parent;
  }
  get children(): readonly Node2D[] {
    return this._children;
  }
  /** Children from back to front. */
  get drawingOrder(): readonly Node2D[] {
    this.sortedChildren ??= this._children.some((child) => child._zOrder !== 0)
      ? [...this._children].sort((a, b) => a._zOrder - b._zOrder)
      : this._children;
    return this.sortedChildren;
  }
  get childCount(): number {
    return this._children.length;
  }
  get destroyed(): boolean {
    return this._destroyed;
  }
  get graphics(): Graphics2D {
    return (this._graphics ??= new Graphics2D(() => this.invalidate()));
  }
  get hasGraphics(): boolean {
    return this._graphics !== undefined;
  }
  get displayedInStage(): boolean {
    return this._parent?.displayedInStage ?? false;
  }
  /** Offset of the children inside this node. */
  get innerX(): number {
    return 0;
  }
  get innerY(): number {
    return 0;
  }
  /** Whether children are clipped to this node's box. */
  get clips(): boolean {
    return false;
  }
  /** Additional height above and below in which clipped children are visible. */
  get clipMargin(): number {
    return 0;
  }
  /** Undefined: takes touches when the node or one below it has a pointer listener. */
  get mouseEnabled(): boolean | undefined {
    return this._mouseEnabled;
  }
  set mouseEnabled(value: boolean | undefined) {
    this._mouseEnabled = value;
    this.updateWantsTouches();
  }
  get takesTouches(): boolean {
    return this.visible && !this.disabled && this._mouseEnabled !== false && this.touchTargets > 0;
  }

  /** Unset: the size of its content. */
  get width(): number {
    return isUnset(this._width) ? this.contentWidth() : this._width;
  }
  set width(value: number) {
    if (Object.is(this._width, value)) return;
    this._width = value;
    this.sizeChanged();
  }
  get height(): number {
    return isUnset(this._height) ? this.contentHeight() : this._height;
  }
  set height(value: number) {
    if (Object.is(this._height, value)) return;
    this._height = value;
    this.sizeChanged();
  }
  get hasOwnWidth(): boolean {
    return !isUnset(this._width);
  }
  get hasOwnHeight(): boolean {
    return !isUnset(this._height);
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this._scaleX = value;
    this.transformChanged();
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this._scaleY = value;
    this.transformChanged();
  }
  /** Pivot in pixels from the top left corner. An anchor overrides it. */
  get pivotX(): number {
    return isUnset(this._anchorX) ? this._pivotX : this._anchorX * this.width;
  }
  set pivotX(value: number) {
    this._pivotX = value;
    this.transformChanged();
  }
  get pivotY(): number {
    return isUnset(this._anchorY) ? this._pivotY : this._anchorY * this.height;
  }
  set pivotY(value: number) {
    this._pivotY = value;
    this.transformChanged();
  }
  /** The pivot as a share of the size. */
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this._anchorX = value;
    this.transformChanged();
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this._anchorY = value;
    this.transformChanged();
  }

  /** Distance from the parent's left edge. With `right`, too, the node is stretched. */
  get left(): number {
    return this.edges?.left ?? NaN;
  }
  set left(value: number) {
    this.setEdge("left", value);
  }
  get right(): number {
    return this.edges?.right ?? NaN;
  }
  set right(value: number) {
    this.setEdge("right", value);
  }
  get top(): number {
    return this.edges?.top ?? NaN;
  }
  set top(value: number) {
    this.setEdge("top", value);
  }
  get bottom(): number {
    return this.edges?.bottom ?? NaN;
  }
  set bottom(value: number) {
    this.setEdge("bottom", value);
  }
  /** Distance between the centres of node and parent. */
  get centerX(): number {
    return this.edges?.centerX ?? NaN;
  }
  set centerX(value: number) {
    this.setEdge("centerX", value);
  }
  get centerY(): number {
    return this.edges?.centerY ?? NaN;
  }
  set centerY(value: number) {
    this.setEdge("centerY", value);
  }

  /** Siblings with higher values are drawn in front. */
  get zOrder(): number {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (this._zOrder === value) return;
    this._zOrder = value;
    if (this._parent) this._parent.childrenChanged();
  }
  /** Address of a picture, drawn in the size of the node. */
  get texture(): string {
    return this._texture;
  }
  set texture(value: string) {
    this._texture = value ?? "";
    this.sizeChanged();
  }

  addChild<T extends Node2D>(child: T): T {
    return this.addChildAt(child, this._children.length);
  }

  addChildAt<T extends Node2D>(child: T, index: number): T {
    if (child.contains(this)) throw new Error(`${child.name || child.constructor.name} can't be its own child`);
    if (child._parent === this) {
      this.setChildIndex(child, Math.min(index, this._children.length - 1));
      return child;
    }
    child.removeSelf();
    this._children.splice(index, 0, child);
    child._parent = this;
    this.countTouchTargets(child.touchTargets);
    this.childrenChanged();
    child.place();
    child.event("added");
    if (this.displayedInStage) child.enterStage();
    return child;
  }

  getChildAt(index: number): Node2D | undefined {
    return this._children[index];
  }

  getChildByName<T extends Node2D = Node2D>(name: string): T | undefined {
    return this._children.find((child) => child.name === name) as T | undefined;
  }

  getChildIndex(child: Node2D): number {
    return this._children.indexOf(child);
  }

  setChildIndex(child: Node2D, index: number): void {
    const old = this._children.indexOf(child);
    if (old < 0 || old === index) return;
    this._children.splice(old, 1);
    this._children.splice(index, 0, child);
    this.childrenChanged();
  }

  removeChild<T extends Node2D>(child: T): T {
    const index = this._children.indexOf(child);
    if (index < 0) return child;
    const displayed = this.displayedInStage;
    this._children.splice(index, 1);
    child._parent = undefined;
    this.countTouchTargets(-child.touchTargets);
    this.childrenChanged();
    if (displayed) child.leaveStage();
    child.event("removed");
    return child;
  }

  removeChildren(): void {
    for (const child of this._children.slice()) this.removeChild(child);
  }

  removeSelf(): this {
    this._parent?.removeChild(this);
    return this;
  }

  /** Whether a node is this one or below it. */
  contains(node: Node2D): boolean {
    for (let at: Node2D | undefined = node; at; at = at._parent) if (at === this) return true;
    return false;
  }

  /** Destroys the node with its children. Further calls do nothing. */
  destroy(): void {
    if (this._destroyed) return;
    this.removeSelf();
    this._destroyed = true;
    for (const child of this._children.slice()) child.destroy();
    this.drawn?.destroy();
    this.drawn = undefined;
    this.onDestroyed();
    this.offAll();
  }

  localToStage(point: Point): Point {
    const { x, y } = apply(matrixOf(this), point);
    const parent = this._parent;
    return parent ? parent.localToStage({ x: x + parent.innerX, y: y + parent.innerY }) : { x, y };
  }

  /** NaN if a parent has a scale of 0. */
  stageToLocal(point: Point): Point {
    const outer = this._parent ? this._parent.stageToLocal(point) : point;
    const inner = { x: outer.x - (this._parent?.innerX ?? 0), y: outer.y - (this._parent?.innerY ?? 0) };
    return applyInverse(matrixOf(this), inner) ?? { x: NaN, y: NaN };
  }

  /** Applies margins and centre offsets. */
  place(): void {
    if (this.edges && this._parent) place(this, this._parent.width, this._parent.height);
  }

  /** Size of a node without `width`: its picture's, else its children's. */
  protected contentWidth(): number {
    return this._texture ? pictures.size(this._texture).width : this.childrenWidth();
  }

  protected contentHeight(): number {
    return this._texture ? pictures.size(this._texture).height : this.childrenHeight();
  }

  /** Ignores children that depend on the width, unless it is set. */
  protected childrenWidth(): number {
    let width = 0;
    for (const child of this._children) {
      if (!child.visible || (!this.hasOwnWidth && !(isUnset(child.centerX) && isUnset(child.right)))) continue;
      width = Math.max(width, child.x + (child.width - child.pivotX) * child._scaleX);
    }
    return width;
  }

  protected childrenHeight(): number {
    let height = 0;
    for (const child of this._children) {
      if (!child.visible || (!this.hasOwnHeight && !(isUnset(child.centerY) && isUnset(child.bottom)))) continue;
      height = Math.max(height, child.y + (child.height - child.pivotY) * child._scaleY);
    }
    return height;
  }

  /** Called when the size may have changed. */
  sizeChanged(): void {
    this.transformChanged();
    for (const child of this._children) child.place();
    this.event("resize");
  }

  protected enterStage(): void {
    // Scripts may remove nodes in between.
    for (const child of this._children.slice()) if (child._parent === this) child.enterStage();
  }

  protected leaveStage(): void {
    for (const child of this._children.slice()) child.leaveStage();
  }

  /** A touch began on this node or below it. Called before the listeners. */
  touchBegan(_touch: Touch2D): void {}

  protected onDestroyed(): void {}

  protected override listenersChanged(name: string): void {
    if (!POINTER_EVENTS.includes(name)) return;
    this.updateWantsTouches();
  }

  private updateWantsTouches(): void {
    const wants = this._mouseEnabled === true || POINTER_EVENTS.some((event) => this.hasListener(event));
    if (wants === this.wantsTouches) return;
    this.wantsTouches = wants;
    this.countTouchTargets(wants ? 1 : -1);
  }

  private countTouchTargets(change: number): void {
    this.touchTargets += change;
    if (change && this._parent) this._parent.countTouchTargets(change);
  }

  /** Applies margins again, which depend on size and scale. */
  private transformChanged(): void {
    this.place();
    this.invalidate();
  }

  private childrenChanged(): void {
    this.sortedChildren = undefined;
    this.childrenVersion++;
    this.invalidate();
  }

  private setEdge(edge: keyof Edges, value: number): void {
    this.edges ??= { left: NaN, right: NaN, top: NaN, bottom: NaN, centerX: NaN, centerY: NaN };
    this.edges[edge] = value;
    this.place();
  }
}
