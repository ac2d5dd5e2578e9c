import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { Blur } from "./Blur.ts";

/** Rarely used properties. Most nodes share this object, which saves memory and time. */
const DEFAULT_PROPS = {
  skewX: 0,
  skewY: 0,
  blendMode: "",
  gray: false,
  disabled: false,
  clipMarginX: 0,
  renderType: "",
  filters: [] as readonly Blur[],
  bgColor: "",
};
type RareProps = Readonly<typeof DEFAULT_PROPS>;

/** Position and appearance of a node. Tracks changes, so that only those are drawn again. */
export abstract class VisualNode extends EventDispatcher {
  /** Whether the node or one below it has changed since it was drawn. */
  isDirty = true;

  private _x = 0;
  private _y = 0;
  private _rotation = 0;
  private _alpha = 1;
  private _visible = true;
  private rareProps: RareProps = DEFAULT_PROPS;

  abstract get parent(): VisualNode | undefined;

  /** Position of the pivot in the parent. */
  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    this.invalidate();
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    this.invalidate();
  }

  /** Clockwise, in degrees. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    if (value === this._rotation) return;
    this._rotation = value;
    this.invalidate();
  }

  get skewX(): number {
    return this.rareProps.skewX;
  }
  set skewX(value: number) {
    this.setRareProp("skewX", value);
  }

  get skewY(): number {
    return this.rareProps.skewY;
  }
  set skewY(value: number) {
    this.setRareProp("skewY", value);
  }

  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    if (value === this._alpha) return;
    this._alpha = value;
    this.invalidate();
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    this.invalidate();
  }

  /** "lighter" adds the colours to the background. */
  get blendMode(): string {
    return this.rareProps.blendMode;
  }
  set blendMode(value: string) {
    this.setRareProp("blendMode", value);
  }

  get gray(): boolean {
    return this.rareProps.gray;
  }
  set gray(value: boolean) {
    this.setRareProp("gray", value);
  }

  /** Whether it is grey and takes no touches. */
  get disabled(): boolean {
    return this.rareProps.disabled;
  }
  set disabled(value: boolean) {
    this.setRareProp("disabled", value);
  }

  /** Additional width on each side in which clipped children are visible. */
  get clipMarginX(): number {
    return this.rareProps.clipMarginX;
  }
  set clipMarginX(value: number) {
    this.setRareProp("clipMarginX", value);
  }

  /** "mask": the parent is only visible where this node draws; "hole": only where it doesn't. */
  get renderType(): string {
    return this.rareProps.renderType;
  }
  set renderType(value: string) {
    this.setRareProp("renderType", value);
  }

  get filters(): readonly Blur[] {
    return this.rareProps.filters;
  }
  set filters(value: readonly Blur[]) {
    this.setRareProp("filters", value);
  }

  get bgColor(): string {
    return this.rareProps.bgColor;
  }
  set bgColor(value: string) {
    this.setRareProp("bgColor", value);
  }

  private setRareProp<Name extends keyof RareProps>(name: Name, value: RareProps[Name]): void {
    if (value === this.rareProps[name]) return;
    this.rareProps = { ...this.rareProps, [name]: value };
    this.invalidate();
  }

  /** Marks the node for drawing. Called after each visible change. */
  invalidate(): void {
    // Its parents are marked, too, or hidden.
    if (this.isDirty) return;
    this.isDirty = true;
    this.parent?.invalidate();
  }
}
