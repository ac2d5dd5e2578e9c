/*
 * Keeps the child at the selected index visible and hides the others, updating them when the index
 * changes or a child is added.
 */
import { Node2D } from "./Node2D.ts";

/** Shows one of its children. */
export class TabStack extends Node2D {
  private _selectedIndex = 0;

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    // Not checked against the number of children: -1, for example, hides them all.
    this._selectedIndex = value;
    this.showSelected();
  }

  override addChildAt<T extends Node2D>(child: T, index: number): T {
    super.addChildAt(child, index);
    // The index stays the same, so a child inserted at or before it changes which one is shown.
    this.showSelected();
    return child;
  }

  private showSelected(): void {
    this.children.forEach((child, index) => (child.visible = index === this._selectedIndex));
  }
}
