import { Node2D } from "./Node2D.ts";

/** Shows a picture by its address. */
export class ContentNode extends Node2D {
  get url(): string {
    return this.texture;
  }
  set url(value: string) {
    this.texture = value;
  }
}
