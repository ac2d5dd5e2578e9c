import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { Blur } from "./Blur.ts";

const NO_FILTERS: readonly Blur[] = [];

/** Where and how a node is drawn. Tells what changed, so that the rest of the stage needn't be looked at for each picture. */
export abstract class Look extends EventDispatcher {
  /** Whether it, or a node below it, has changed since it was drawn. */
  isStale = true;

  private _x = 0;
  private _y = 0;
  private _rotation = 0;
  private _skewX = 0;
  private _skewY = 0;
  private _alpha = 1;
  private _visible = true;
  private _blendMode = "";
  private _gray = false;
  private _disabled = false;
  private _clipMarginX = 0;
  private _renderType = "";
  private _filters = NO_FILTERS;
  private _bgColor = "";

  abstract get parent(): Look | undefined;

  /** Place of the pivot in the parent. */
  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    this.lookChanged();
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    this.lookChanged();
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    if (value === this._rotation) return;
    this._rotation = value;
    this.lookChanged();
  }

  get skewX(): number {
    return this._skewX;
  }
  set skewX(value: number) {
    if (value === this._skewX) return;
    this._skewX = value;
    this.lookChanged();
  }

  get skewY(): number {
    return this._skewY;
  }
  set skewY(value: number) {
    if (value === this._skewY) return;
    this._skewY = value;
    this.lookChanged();
  }

  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    if (value === this._alpha) return;
    this._alpha = value;
    this.lookChanged();
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    this.lookChanged();
  }

  /** "lighter" adds the colours to what lies beneath. */
  get blendMode(): string {
    return this._blendMode;
  }
  set blendMode(value: string) {
    if (value === this._blendMode) return;
    this._blendMode = value;
    this.lookChanged();
  }

  get gray(): boolean {
    return this._gray;
  }
  set gray(value: boolean) {
    if (value === this._gray) return;
    this._gray = value;
    this.lookChanged();
  }

  /** Grey, and takes no touches. */
  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(value: boolean) {
    if (value === this._disabled) return;
    this._disabled = value;
    this.lookChanged();
  }

  /** How far beside the box children still show, when it clips them. */
  get clipMarginX(): number {
    return this._clipMarginX;
  }
  set clipMarginX(value: number) {
    if (value === this._clipMarginX) return;
    this._clipMarginX = value;
    this.lookChanged();
  }

  /** "mask": the parent shows only where this node draws; "hole": only where it doesn't. */
  get renderType(): string {
    return this._renderType;
  }
  set renderType(value: string) {
    if (value === this._renderType) return;
    this._renderType = value;
    this.lookChanged();
  }

  get filters(): readonly Blur[] {
    return this._filters;
  }
  set filters(value: readonly Blur[]) {
    if (value === this._filters) return;
    this._filters = value;
    this.lookChanged();
  }

  get bgColor(): string {
    return this._bgColor;
  }
  set bgColor(value: string) {
    if (value === this._bgColor) return;
    this._bgColor = value;
    this.lookChanged();
  }

  /** To be called after each change that can be seen. */
  lookChanged(): void {
    // Those above a stale one are stale too, or don't show it.
    if (this.isStale) return;
    this.isStale = true;
    this.parent?.lookChanged();
  }
}
