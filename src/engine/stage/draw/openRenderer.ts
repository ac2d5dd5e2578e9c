import { DOMAdapter, getTestContext, type ICanvas, Ticker, WebGLRenderer } from "pixi.js";
import "pixi.js/filters";
import { NoGraphics } from "./NoGraphics.ts";

/** Makes the library test its features with this context instead of creating another one. */
function shareContext(gl: WebGL2RenderingContext): void {
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => gl }) as unknown as ICanvas });
  getTestContext();
  DOMAdapter.set(adapter);
}

// The only extension of the library that the game needs.

/** Time after which unused textures are freed, in ms. Long, since uploading a large picture again is slow. */
const TEXTURE_LIFETIME = 120_000;

interface SharedRenderer {
  renderer: WebGLRenderer;
  /** Shared with the 3D renderer. */
  gl: WebGL2RenderingContext;
  /** Moves this renderer's listener for a restored context behind those of others. */
  resetLast(): void;
}

/** Creates the 2D renderer. Throws `NoGraphics` without WebGL 2. */
export async function openRenderer(canvas: HTMLCanvasElement, antialias: boolean): Promise<SharedRenderer> {
  const gl = canvas.getContext("webgl2", { antialias, stencil: true, depth: true, alpha: false });
  if (!gl) throw new NoGraphics("WebGL 2 is missing");
  shareContext(gl);
  // Stops the library's own frame loop.
  Ticker.system.autoStart = false;
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    context: gl,
    backgroundColor: "#000000",
    autoDensity: false,
    skipExtensionImports: true,
    gcMaxUnusedTime: TEXTURE_LIFETIME,
    gcFrequency: TEXTURE_LIFETIME / 2,
  });
  const reset = () => {
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    renderer.resetState();
  };
  /** Phones take the WebGL context from pages in the background. Both renderers restore their resources first. */
  const resetLast = () => {
    reset();
    canvas.removeEventListener("webglcontextrestored", reset);
    canvas.addEventListener("webglcontextrestored", reset);
  };
  resetLast();
  return { renderer, gl, resetLast };
}
