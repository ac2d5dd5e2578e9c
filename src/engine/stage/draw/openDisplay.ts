import { Container, Ticker, type WebGLRenderer } from "pixi.js";
import type { SceneDrawer } from "../SceneDrawer.ts";
import { KeyboardField } from "./KeyboardField.ts";
import { NodeDrawing } from "./NodeDrawing.ts";
import { SceneLayer } from "./SceneLayer.ts";
import { dirtyDrawings } from "./dirtyDrawings.ts";
import { listenToPointers } from "./listenToPointers.ts";
import { openRenderer } from "./openRenderer.ts";
import { rehearse } from "./rehearse.ts";
import { sharpness } from "./sharpness.ts";
import { textureMemory } from "./textureMemory.ts";
import { textures } from "./textures.ts";
import { type Cutouts, stage } from "../stage.ts";
import { ticks } from "../../time/ticks.ts";

const probe = document.createElement("div");
const sides = ["top", "right", "bottom", "left"].map((side) => `env(safe-area-inset-${side}, 0px)`);
probe.style.cssText = `position:fixed;visibility:hidden;pointer-events:none;padding:${sides.join(" ")}`;

/** Parts of the page covered by display cutouts and round corners, in CSS pixels. */
function readCutouts(): Cutouts {
  if (!probe.isConnected) document.body.append(probe);
  const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(probe);
  const [left, right, top, bottom] = [paddingLeft, paddingRight, paddingTop, paddingBottom].map(parseFloat);
  return { left, right, top, bottom };
}

interface DisplayOptions {
  /** Element that the display fills. */
  parent: HTMLElement;
  antialias?: boolean;
  /** Whether missing pictures are shown as frames. */
  showMissing?: boolean;
  /** Resolution of 3D scenes in pixels per CSS pixel. */
  scenePixels?: () => number;
}

/** Highest resolution in pixels per CSS pixel. */
const MAX_PIXEL_RATIO = 2;

/** Frames between two checks of the texture memory. */
const MEMORY_CHECK_INTERVAL = 60;

export interface Display {
  /** Sets what draws the 3D scenes. */
  showScenes(drawer: SceneDrawer): void;
}

/** Shows the stage on the page and listens to input. Requires a browser. */
export async function openDisplay({
  parent,
  antialias = false,
  showMissing = false,
  scenePixels = () => MAX_PIXEL_RATIO,
}: DisplayOptions): Promise<Display> {
  // Contains canvas and text field. Rotated as a whole in portrait orientation.
  const frame = document.createElement("div");
  const canvas = document.createElement("canvas");
  frame.append(canvas);
  parent.append(frame);
  const { renderer, gl, resetLast } = await openRenderer(canvas, antialias);
  textures.showMissing = showMissing;

  const resize = () => fitToPage(parent, frame, canvas, renderer);
  new ResizeObserver(resize).observe(parent);
  // A turn by 180° keeps the size, but moves the cutout.
  screen.orientation?.addEventListener("change", resize);
  resize();
  listenToPointers(frame);
  drawStage(renderer, new KeyboardField(frame), scenePixels);

  const showScenes = (drawer: SceneDrawer) => {
    if (gl.isContextLost())
      return canvas.addEventListener("webglcontextrestored", () => showScenes(drawer), { once: true });
    drawer.attach(gl, canvas);
    resetLast();
    SceneLayer.drawer = drawer;
  };
  return { showScenes };
}

/** Draws the stage after each tick. */
function drawStage(renderer: WebGLRenderer, field: KeyboardField, scenePixels: () => number): void {
  const continueRehearsal = rehearse(renderer);
  const root = new Container();
  root.addChild(NodeDrawing.of(stage).view);
  ticks.add("draw", renderer, () => {
    SceneLayer.detail = Math.min(1, scenePixels() / pagePixels());
    field.update();
    if (stage.bgColor) renderer.background.color = stage.bgColor;
    const { all } = dirtyDrawings;
    dirtyDrawings.all = false;
    NodeDrawing.of(stage).update(all);
    root.scale.set(renderer.canvas.height / stage.height);
    const upcoming = textures.takeUpcoming();
    if (upcoming && textureMemory.reserve(upcoming, renderer)) renderer.texture.initSource(upcoming);
    continueRehearsal();
    Ticker.system.update();
    renderer.render(root);
    if (!(renderer.tick % MEMORY_CHECK_INTERVAL)) textureMemory.trim(renderer);
  });
}

const pagePixels = (): number => Math.min(window.devicePixelRatio || 1, MAX_PIXEL_RATIO);

function fitToPage(parent: HTMLElement, frame: HTMLElement, canvas: HTMLCanvasElement, renderer: WebGLRenderer): void {
  const { clientWidth, clientHeight } = parent;
  if (!clientWidth || !clientHeight) return;
  const upright = clientHeight > clientWidth;
  const [width, height] = upright ? [clientHeight, clientWidth] : [clientWidth, clientHeight];
  const turn = upright ? `translateX(${clientWidth}px) rotate(90deg)` : "none";
  frame.style.cssText =
    `position:absolute;left:0;top:0;width:${width}px;height:${height}px;overflow:hidden;` +
    `transform-origin:0 0;transform:${turn};touch-action:none;user-select:none;-webkit-user-select:none`;
  canvas.style.cssText = "display:block;width:100%;height:100%";
  const pixels = pagePixels();
  renderer.resize(Math.round(width * pixels), Math.round(height * pixels));
  stage.resize(clientWidth, clientHeight, readCutouts());
  sharpness.value = canvas.height / stage.height;
  dirtyDrawings.all = true;
}
