import { Color, Fog, type Scene, SRGBColorSpace, WebGLRenderer, WebGLRenderTarget } from "three";
import type { SceneDrawer, Viewport } from "../../stage/SceneDrawer.ts";
import type { Camera3D } from "../Camera3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import { EffectChain } from "./EffectChain.ts";
import { GroundShadows } from "./GroundShadows.ts";
import { setShownFigures } from "./cutaway.ts";
import { ParticleDrawing } from "./ParticleDrawing.ts";
import { showsRelief } from "./relief.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { ShownScene } from "./ShownScene.ts";
import { SwingDrawing } from "./SwingDrawing.ts";
import { ThrownShadows } from "./ThrownShadows.ts";
import { setToneMapping } from "./toneMapping.ts";

/** A method that the library's types lack. */
interface FramebufferSetter {
  setRenderTargetFramebuffer(target: WebGLRenderTarget, framebuffer: WebGLFramebuffer | null): void;
}

const colour = new Color();

function updateFog(picture: Scene, { fogColor, fogStart, fogRange }: Scene3D): void {
  if (!fogRange) {
    picture.fog = null;
    return;
  }
  // Reused: a new object would make the library check all materials.
  const fog = picture.fog instanceof Fog ? picture.fog : (picture.fog = new Fog(0));
  setScreenColour(fog.color, fogColor);
  fog.near = fogStart;
  fog.far = fogStart + fogRange;
}

/** Draws 3D scenes into the framebuffer of the stage. */
export class SceneRenderer implements SceneDrawer {
  private gl!: WebGL2RenderingContext;
  private renderer!: WebGLRenderer & FramebufferSetter;
  private effects!: EffectChain;
  /** Represents the framebuffer that the stage draws to. */
  // oxlint-disable-next-line house/known-properties
  private readonly target = Object.assign(new WebGLRenderTarget(1, 1, { colorSpace: SRGBColorSpace }), {
    isXRRenderTarget: true,
  });
  private readonly shown = new WeakMap<Scene3D, ShownScene>();
  private readonly shadows = new GroundShadows();
  private readonly thrownShadows = new ThrownShadows();
  private readonly particles = new ParticleDrawing();
  private readonly swings = new SwingDrawing();
  private pictures = 0;

  /** `isWeak`: whether the device is too slow for glow, relief and thrown shadows. */
  constructor(private readonly isWeak: () => boolean = () => false) {}

  /** `renderer`: for tools that use another one. */
  attach(
    gl: WebGL2RenderingContext,
    canvas: HTMLCanvasElement,
    renderer = new WebGLRenderer({ canvas, context: gl }),
  ): void {
    this.gl = gl;
    this.renderer = renderer as WebGLRenderer & FramebufferSetter;
    this.renderer.autoClear = false;
    setToneMapping(this.renderer);
    this.effects = new EffectChain(this.renderer);
  }

  render(scene: Scene3D, camera: Camera3D | undefined, { x, y, width, height, detail }: Viewport): void {
    const activeCamera = camera ?? scene.activeCamera;
    if (!activeCamera || width < 1 || height < 1) return;
    const bound = this.gl.getParameter(this.gl.DRAW_FRAMEBUFFER_BINDING) as WebGLFramebuffer | null;
    this.renderer.resetState();
    this.renderer.setRenderTargetFramebuffer(this.target, bound);
    // Textures start with the top row, the canvas with the bottom row.
    this.target.viewport.set(x, bound ? y : this.gl.drawingBufferHeight - y - height, width, height);
    this.target.scissor.copy(this.target.viewport);
    this.target.scissorTest = true;
    const isWeak = this.isWeak();
    showsRelief.value = !isWeak;
    setShownFigures(activeCamera);
    const { grade } = scene;
    const picture = this.prepare(scene, activeCamera, width / height, grade !== undefined && !isWeak);
    const usesEffects = bound !== null || activeCamera.effects.length > 0 || grade !== undefined;
    if (usesEffects) this.effects.resize(Math.ceil(width * detail), Math.ceil(height * detail));
    this.draw(picture, activeCamera, usesEffects ? this.effects.picture : this.target, usesEffects);
    if (usesEffects) this.effects.finish(activeCamera.effects, this.target, bound !== null, grade, !isWeak);
  }

  /** Updates what the library draws. `throwShadows`: requires a stencil buffer. */
  private prepare(scene: Scene3D, camera: Camera3D, aspect: number, throwShadows: boolean): Scene {
    this.pictures += 1;
    camera.object.aspect = aspect;
    camera.object.updateProjectionMatrix();
    const activeCamera = camera.transform;
    const { rotationEuler } = activeCamera;
    for (const { node, upright } of scene.billboards) {
      node.transform.rotationEuler = upright ? { x: 0, y: rotationEuler.y, z: 0 } : rotationEuler;
    }
    let shown = this.shown.get(scene);
    if (!shown) this.shown.set(scene, (shown = new ShownScene(scene)));
    shown.update(camera, this.pictures);
    this.shadows.update(scene, shown.sight);
    this.thrownShadows.update(scene, activeCamera.position, shown.sight, throwShadows);
    this.particles.update(shown.emitters.items, camera);
    this.swings.update(scene.swings);
    const { picture } = shown;
    picture.children.push(
      this.shadows.discs,
      ...this.thrownShadows.visible,
      ...this.particles.visible,
      ...this.swings.visible,
    );
    updateFog(picture, scene);
    return picture;
  }

  private draw(picture: Scene, camera: Camera3D, target: WebGLRenderTarget, clear: boolean): void {
    const { clearFlag, clearColor } = camera;
    const covers = clearFlag === "colour";
    this.renderer.setRenderTarget(target);
    this.renderer.setClearColor(setScreenColour(colour, clearColor), covers ? 1 : 0);
    this.renderer.clear(clear || covers, true, clear);
    this.renderer.render(picture, camera.object);
  }
}
