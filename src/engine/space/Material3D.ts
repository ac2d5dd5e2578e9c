import { Vector3, Vector4 } from "three";
import { assign } from "../base/assign.ts";
import type { BlendFactor, CullMode, DepthTest, DrawStates } from "./DrawStates.ts";
import type { MaterialPass } from "./MaterialPass.ts";
import type { UniformValue } from "./ScreenEffect3D.ts";
import type { Texture3D } from "./Texture3D.ts";

export type RenderMode = "opaque" | "cutout" | "transparent";
/**
 * "baked": the vertex colours contain the light; "none": unlit; "air": glows and shafts of light; "metal": reflects a
 * hall by candlelight.
 */
export type Lighting = "lit" | "metal" | "baked" | "none" | "air";

/** Lower queues are drawn first. */
export const RenderQueue = { opaque: 2000, cutout: 2450, transparent: 3000 } as const;

/**
 * A material that meshes may share. Colours are RGB from 0 to 1, as on a screen. Its draw states override
 * those of the passes.
 */
export class Material3D implements DrawStates {
  name = "";
  albedoTexture: Texture3D | undefined;
  /** `w` is the opacity, used in the mode "transparent". */
  albedoColor = new Vector4(1, 1, 1, 1);
  albedoIntensity = 1;
  /** Phong exponent: large for narrow highlights. */
  shininess = 30;
  specularColor = new Vector3();
  /** Relief of baked surfaces. Green: height; blue: how well they reflect lamps. */
  reliefTexture: Texture3D | undefined;
  emission = new Vector3();
  emissionTexture: Texture3D | undefined;
  /** Rim light on figures, which is visible in dark rooms. */
  edgeLight = new Vector3();
  /**
   * How transparent it becomes in front of the figures in `Camera3D.shown`, from 0 to 1. Figures and baked surfaces use
   * their opacity instead.
   */
  cutaway = 0;
  /** Whether the colours of the vertices count. */
  vertexColors = false;
  /** Pixels of less opacity aren't drawn. */
  alphaTest = 0;
  renderQueue: number = RenderQueue.opaque;

  depthTest: DepthTest | undefined;
  depthWrite: boolean | undefined;
  cull: CullMode | undefined;
  blend: boolean | undefined;
  blendSource: BlendFactor | undefined;
  blendDestination: BlendFactor | undefined;

  /** Values for the shaders of the passes. All names must exist when the material is first drawn. */
  uniforms: Record<string, UniformValue> = {};

  private mode: RenderMode = "opaque";

  constructor(
    readonly lighting: Lighting = "lit",
    /** Drawn one after another. */
    readonly passes: readonly MaterialPass[] = [{}],
  ) {}

  get renderMode(): RenderMode {
    return this.mode;
  }

  /** Also sets the queue, the alpha test, depth writing and blending. */
  set renderMode(mode: RenderMode) {
    this.mode = mode;
    this.renderQueue = RenderQueue[mode];
    this.alphaTest = mode === "cutout" ? 0.5 : 0;
    this.depthWrite = mode !== "transparent";
    this.blend = mode === "transparent";
  }

  /** Copies textures, colours and shininess, but not passes and draw states. */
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
