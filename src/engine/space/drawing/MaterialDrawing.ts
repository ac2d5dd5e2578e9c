import {
  Color,
  DataTexture,
  type Material,
  MeshBasicMaterial,
  MeshLambertMaterial,
  MeshPhongMaterial,
  ShaderMaterial,
  SRGBColorSpace,
  type Texture,
} from "three";
import { type Material3D, RenderQueue } from "../Material3D.ts";
import type { MaterialPass } from "../MaterialPass.ts";
import { useGlowShader } from "./airLight.ts";
import { setDrawStates } from "./drawStates.ts";
import { useMetalShader } from "./metal.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { makeShaderPass } from "./shaderPass.ts";
import { useBakedDepthShader, useBakedLightShader, useFigureShader } from "./surfaceLight.ts";
import { useUnlitShader } from "./useUnlitShader.ts";

let texture: DataTexture | undefined;

/** Replaces missing textures. */
export function whiteTexture(): DataTexture {
  if (texture) return texture;
  texture = new DataTexture(new Uint8Array([255, 255, 255, 255]), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}

type BuiltIn = MeshBasicMaterial | MeshLambertMaterial | MeshPhongMaterial;

const drawings = new WeakMap<Material3D, MaterialDrawing>();

function makePass(
  source: Material3D,
  { shader }: MaterialPass,
  edgeLight: Color,
  relief: { value: Texture },
  cutaway: { value: number },
): Material {
  if (shader) return makeShaderPass(shader, source.uniforms);
  if (source.lighting === "air") return useGlowShader(new MeshBasicMaterial({ toneMapped: false }), cutaway);
  if (source.lighting === "none") {
    // What is drawn over everything doesn't fade near the camera.
    return useUnlitShader(
      new MeshBasicMaterial({ toneMapped: false }),
      source.blendDestination === "one" && source.depthTest !== "always",
      cutaway,
    );
  }
  if (source.lighting === "metal") return useMetalShader(new MeshPhongMaterial(), cutaway);
  return source.lighting === "baked"
    ? useBakedLightShader(new MeshLambertMaterial(), relief)
    : useFigureShader(new MeshPhongMaterial(), edgeLight, cutaway);
}

/** The library's materials for a `Material3D`, one for each pass. */
export class MaterialDrawing {
  private readonly passes: readonly Material[];
  private readonly edgeLight = new Color();
  private readonly relief: { value: Texture } = { value: whiteTexture() };
  private readonly cutaway = { value: 0 };
  /** Draws only the depth, so that the inside of a transparent body stays hidden. */
  private readonly depth = new MeshBasicMaterial({ colorWrite: false, transparent: true });
  /** `passes` with `depth` before the last one. */
  private readonly materialsWithDepth: readonly Material[];
  private isTransparent = false;
  private frame = -1;

  private constructor(private readonly source: Material3D) {
    this.passes = source.passes.map((pass) => makePass(source, pass, this.edgeLight, this.relief, this.cutaway));
    // Bodies of baked surfaces are cut away in the depth pass, too.
    if (source.lighting === "baked") useBakedDepthShader(this.depth);
    this.materialsWithDepth = [...this.passes.slice(0, -1), this.depth, ...this.passes.slice(-1)];
  }

  /** In drawing order. */
  get materials(): readonly Material[] {
    const { lighting, blend, depthWrite } = this.source;
    const needsDepth =
      lighting === "lit" ? this.isTransparent || blend : this.isTransparent && blend && depthWrite !== false;
    return needsDepth ? this.materialsWithDepth : this.passes;
  }

  static of(source: Material3D): MaterialDrawing {
    let drawing = drawings.get(source);
    if (!drawing) drawings.set(source, (drawing = new MaterialDrawing(source)));
    return drawing;
  }

  /** Applies changes of the material, once per frame. */
  update(frame: number): void {
    if (this.frame === frame) return;
    this.frame = frame;
    const { source } = this;
    setScreenColour(this.edgeLight, source.edgeLight);
    this.relief.value = source.reliefTexture ?? whiteTexture();
    this.cutaway.value = source.cutaway;
    // Transparent materials are drawn after the rest, except overlays below a further pass.
    this.isTransparent =
      source.renderQueue > RenderQueue.cutout || (source.blend === true && source.passes.length === 1);
    this.depth.transparent = this.isTransparent;
    this.depth.opacity = source.albedoColor.w;
    for (let i = 0; i < this.passes.length; i++) {
      const material = this.passes[i];
      setDrawStates(material, source, source.passes[i]);
      material.transparent = this.isTransparent;
      material.alphaTest = source.alphaTest;
      if (material instanceof ShaderMaterial) this.updateShader(material);
      else this.updateBuiltIn(material as BuiltIn);
    }
  }

  private updateShader({ uniforms }: ShaderMaterial): void {
    const { albedoColor, albedoTexture, albedoIntensity } = this.source;
    const { x, y, z, w } = albedoColor;
    uniforms.albedoColor.value.set(x * albedoIntensity, y * albedoIntensity, z * albedoIntensity, w);
    uniforms.albedoTexture.value = albedoTexture ?? whiteTexture();
    for (const name in this.source.uniforms) uniforms[name].value = this.source.uniforms[name];
  }

  private updateBuiltIn(material: BuiltIn): void {
    const { source } = this;
    setScreenColour(material.color, source.albedoColor).multiplyScalar(source.albedoIntensity);
    material.opacity = source.albedoColor.w;
    material.fog = source.blendDestination !== "one";
    setFeature(material, "vertexColors", source.vertexColors);
    setFeature(material, "map", source.albedoTexture ?? null);
    if (material instanceof MeshBasicMaterial) return;
    setScreenColour(material.emissive, source.emission);
    setFeature(material, "emissiveMap", source.emissionTexture ?? null);
    if (!(material instanceof MeshPhongMaterial)) return;
    setScreenColour(material.specular, source.specularColor);
    material.shininess = source.shininess;
  }
}

/** Sets a property whose presence changes the compiled shader. */
function setFeature<K extends string, T extends Texture | boolean | null>(
  material: Material & Record<K, T>,
  key: K,
  value: T,
): void {
  if (Boolean(material[key]) !== Boolean(value)) material.needsUpdate = true;
  (material as Record<K, T>)[key] = value;
}
