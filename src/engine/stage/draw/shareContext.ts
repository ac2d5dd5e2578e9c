import { DOMAdapter, getTestContext, type ICanvas } from "pixi.js";

/** Makes the library test its features with this context instead of creating another one. */
export function shareContext(gl: WebGL2RenderingContext): void {
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => gl }) as unknown as ICanvas });
  getTestContext();
  DOMAdapter.set(adapter);
}
