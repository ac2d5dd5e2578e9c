import { Container, Ticker, type WebGLRenderer } from "pixi.js";
import { ticks } from "../../time/ticks.ts";
import type { SceneDrawer } from "../SceneDrawer.ts";
import { stage } from "../stage.ts";
import { KeyboardField } from "./KeyboardField.ts";
import { listenToPointers } from "./listenToPointers.ts";
import { NodeDrawing } from "./NodeDrawing.ts";
import { openRenderer } from "./openRenderer.ts";
import { pictureRoom } from "./pictureRoom.ts";
import { readCutouts } from "./readCutouts.ts";
import { rehearse } from "./rehearse.ts";
import { SceneLayer } from "./SceneLayer.ts";
import { sharpness } from "./sharpness.ts";
import { staleDrawings } from "./staleDrawings.ts";
import { textures } from "./textures.ts";

interface DisplayOptions {
  /** Fills this element. */
  parent: HTMLElement;
  antialias?: boolean;
  /** Shows frames in place of pictures that aren't loaded. */
  showMissing?: boolean;
  /** How many pixels along a side 3D scenes draw for each of the page. What lies over them stays as sharp as the screen. */
  scenePixels?: () => number;
}

/** How many pixels of the screen one of the page may have along a side. More can't be seen, and cost much. */
const MOST_PIXELS = 2;

/** Pictures of the stage between two looks at the room that pictures take. */
const CHECKED = 60;

export interface Display {
  /** From now on this draws the 3D scenes. */
  showScenes(drawer: SceneDrawer): void;
}

/** Shows the stage on the page and listens to its touches. Needs a browser. */
export async function openDisplay({
  parent,
  antialias = false,
  showMissing = false,
  scenePixels = () => MOST_PIXELS,
}: DisplayOptions): Promise<Display> {
  // Holds canvas and text field; turned as a whole on a phone that is held upright.
  const frame = document.createElement("div");
  const canvas = document.createElement("canvas");
  frame.append(canvas);
  parent.append(frame);
  const { renderer, gl, resetLast } = await openRenderer(canvas, antialias);
  textures.showMissing = showMissing;

  const fit = () => fitToPage(parent, frame, canvas, renderer);
  new ResizeObserver(fit).observe(parent);
  // Turned the other way round, a phone keeps its size, but not the side of its cut-out.
  screen.orientation?.addEventListener("change", fit);
  fit();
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

/** In each tick, from now on. */
function drawStage(renderer: WebGLRenderer, field: KeyboardField, scenePixels: () => number): void {
  const goOnRehearsing = rehearse(renderer);
  const root = new Container();
  root.addChild(NodeDrawing.of(stage).view);
  ticks.add("draw", renderer, () => {
    SceneLayer.detail = Math.min(1, scenePixels() / pagePixels());
    field.update();
    if (stage.bgColor) renderer.background.color = stage.bgColor;
    const { all } = staleDrawings;
    staleDrawings.all = false;
    NodeDrawing.of(stage).update(all);
    root.scale.set(renderer.canvas.height / stage.height);
    const soon = textures.takeSoon();
    if (soon && pictureRoom.makeFor(soon, renderer)) renderer.texture.initSource(soon);
    goOnRehearsing();
    Ticker.system.update();
    renderer.render(root);
    if (!(renderer.tick % CHECKED)) pictureRoom.keep(renderer);
  });
}

const pagePixels = (): number => Math.min(window.devicePixelRatio || 1, MOST_PIXELS);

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
  staleDrawings.all = true;
}
