import { Vector3, Vector4 } from "three";
import { assign } from "../base/assign.ts";
import type { BlendFactor, CullMode, DepthTest, DrawStates } from "./DrawStates.ts";
import type { MaterialPass } from "./MaterialPass.ts";
import type { UniformValue } from "./ScreenEffect3D.ts";
import type { Texture3D } from "./Texture3D.ts";

export type RenderMode = "opaque" | "cutout" | "transparent";
/**
 * "baked": the vertex colours hold the finished light; "none": it shines by itself; "air": glows and shafts of light;
 * "metal": it mirrors a hall by candlelight.
 */
export type Lighting = "lit" | "metal" | "baked" | "none" | "air";

/** Lower queues are drawn first. */
export const RenderQueue = { opaque: 2000, cutout: 2450, transparent: 3000 } as const;

/**
 * The look of a surface; several meshes may share one. Colours are as on a screen, 0 to 1, and may be changed in
 * place at any time. Draw states set here win over those of the passes.
 */
export class Material3D implements DrawStates {
  name = "";
  albedoTexture: Texture3D | undefined;
  /** `w` is the opacity: it shows in the mode "transparent". */
  albedoColor = new Vector4(1, 1, 1, 1);
  albedoIntensity = 1;
  /** Small for broad highlights, large for narrow ones. */
  shininess = 30;
  specularColor = new Vector3();
  /** Of baked surfaces. Green: how far they stand out; blue: how well they mirror lamps. */
  reliefTexture: Texture3D | undefined;
  emission = new Vector3();
  emissionTexture: Texture3D | undefined;
  /** Light that catches on the edges of a figure, however dark the room is. */
  edgeLight = new Vector3();
  /** How much it lets one see of the figures behind it, from 0 to 1: see `Camera3D.shown`. Figures and baked surfaces have their opacity for that. */
  lens = 0;
  /** Multiplies by the mesh' own colours. */
  vertexColors = false;
  /** Pixels of less opacity are left out. */
  alphaTest = 0;
  renderQueue: number = RenderQueue.opaque;

  depthTest: DepthTest | undefined;
  depthWrite: boolean | undefined;
  cull: CullMode | undefined;
  blend: boolean | undefined;
  blendSource: BlendFactor | undefined;
  blendDestination: BlendFactor | undefined;

  /** Values for the shaders of the passes. Each name must be here when the material is first drawn. */
  uniforms: Record<string, UniformValue> = {};

  private mode: RenderMode = "opaque";

  constructor(
    readonly lighting: Lighting = "lit",
    /** Drawn one after the other. */
    readonly passes: readonly MaterialPass[] = [{}],
  ) {}

  get renderMode(): RenderMode {
    return this.mode;
  }

  /** Sets the queue, the alpha test, depth writing and blending at once. */
  set renderMode(mode: RenderMode) {
    this.mode = mode;
    this.renderQueue = RenderQueue[mode];
    this.alphaTest = mode === "cutout" ? 0.5 : 0;
    this.depthWrite = mode !== "transparent";
    this.blend = mode === "transparent";
  }

  /** Takes over texture, colours and shine, not the passes or draw states. */
  copyLook(other: Material3D): this {
    this.albedoTexture = other.albedoTexture;
    this.albedoColor.copy(other.albedoColor);
    this.albedoIntensity = other.albedoIntensity;
    this.reliefTexture = other.reliefTexture;
    this.shininess = other.shininess;
    this.specularColor.copy(other.specularColor);
    this.emission.copy(other.emission);
    this.emissionTexture = other.emissionTexture;
    this.edgeLight.copy(other.edgeLight);
    this.vertexColors = other.vertexColors;
    return this;
  }

  clone(): Material3D {
    const copy = new Material3D(this.lighting, this.passes).copyLook(this);
    const { name, alphaTest, renderQueue, depthTest, depthWrite, cull, blend, blendSource, blendDestination } = this;
    assign(copy, { name, alphaTest, renderQueue, depthTest, depthWrite, cull, blend, blendSource, blendDestination });
    copy.mode = this.mode;
    copy.uniforms = { ...this.uniforms };
    return copy;
  }
}
