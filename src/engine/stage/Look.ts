import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { Blur } from "./Blur.ts";

/** What hardly any node has. Most share this one: a screen has thousands of nodes, and each field of each takes its time. */
const PLAIN = {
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
type Finish = Readonly<typeof PLAIN>;

/** Where and how a node is drawn. Tells what changed, so that the rest of the stage needn't be looked at for each picture. */
export abstract class Look extends EventDispatcher {
  /** Whether it, or a node below it, has changed since it was drawn. */
  isStale = true;

  private _x = 0;
  private _y = 0;
  private _rotation = 0;
  private _alpha = 1;
  private _visible = true;
  private finish: Finish = PLAIN;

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
    return this.finish.skewX;
  }
  set skewX(value: number) {
    this.setFinish("skewX", value);
  }

  get skewY(): number {
    return this.finish.skewY;
  }
  set skewY(value: number) {
    this.setFinish("skewY", value);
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
    return this.finish.blendMode;
  }
  set blendMode(value: string) {
    this.setFinish("blendMode", value);
  }

  get gray(): boolean {
    return this.finish.gray;
  }
  set gray(value: boolean) {
    this.setFinish("gray", value);
  }

  /** Grey, and takes no touches. */
  get disabled(): boolean {
    return this.finish.disabled;
  }
  set disabled(value: boolean) {
    this.setFinish("disabled", value);
  }

  /** How far beside the box children still show, when it clips them. */
  get clipMarginX(): number {
    return this.finish.clipMarginX;
  }
  set clipMarginX(value: number) {
    this.setFinish("clipMarginX", value);
  }

  /** "mask": the parent shows only where this node draws; "hole": only where it doesn't. */
  get renderType(): string {
    return this.finish.renderType;
  }
  set renderType(value: string) {
    this.setFinish("renderType", value);
  }

  get filters(): readonly Blur[] {
    return this.finish.filters;
  }
  set filters(value: readonly Blur[]) {
    this.setFinish("filters", value);
  }

  get bgColor(): string {
    return this.finish.bgColor;
  }
  set bgColor(value: string) {
    this.setFinish("bgColor", value);
  }

  private setFinish<Name extends keyof Finish>(name: Name, value: Finish[Name]): void {
    if (value === this.finish[name]) return;
    this.finish = { ...this.finish, [name]: value };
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
