import { Ticker, WebGLRenderer } from "pixi.js";
// Of what the library fetches by itself only this is needed.
import "pixi.js/filters";
import { NoGraphics } from "./NoGraphics.ts";
import { shareContext } from "./shareContext.ts";

/**
 * ms after which the graphics card forgets a picture that nobody sees, however much room there is. What flashes up now and
 * then in a match stays: a large picture takes as long as the rest of the screen to hand over.
 */
const UNUSED = 120_000;

interface SharedRenderer {
  renderer: WebGLRenderer;
  /** 3D scenes are drawn into it, too, by another library. */
  gl: WebGL2RenderingContext;
  /** Called when that one listens to the canvas, too: this one has to hear last of a new context. */
  resetLast(): void;
}

/** Makes what draws the stage. Fails with `NoGraphics` where the browser can't draw in 3D. */
export async function openRenderer(canvas: HTMLCanvasElement, antialias: boolean): Promise<SharedRenderer> {
  const gl = canvas.getContext("webgl2", { antialias, stencil: true, depth: true, alpha: false });
  if (!gl) throw new NoGraphics("WebGL 2 is missing");
  shareContext(gl);
  // Else the library would wake the page once more for each picture, only to see whether there is something to clear up.
  Ticker.system.autoStart = false;
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    context: gl,
    backgroundColor: "#000000",
    autoDensity: false,
    skipExtensionImports: true,
    gcMaxUnusedTime: UNUSED,
    gcFrequency: UNUSED / 2,
  });
  const reset = () => {
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    renderer.resetState();
  };
  /** Phones take the context from pages in the background. Both libraries fill a new one by themselves first. */
  const resetLast = () => {
    reset();
    canvas.removeEventListener("webglcontextrestored", reset);
    canvas.addEventListener("webglcontextrestored", reset);
  };
  resetLast();
  return { renderer, gl, resetLast };
}
