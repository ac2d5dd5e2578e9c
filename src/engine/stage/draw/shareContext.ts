import { DOMAdapter, getTestContext, type ICanvas } from "pixi.js";

/** The library would open a second context only to ask what the machine can do: this one answers as well. */
export function shareContext(gl: WebGL2RenderingContext): void {
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => gl }) as unknown as ICanvas });
  getTestContext();
  DOMAdapter.set(adapter);
}
