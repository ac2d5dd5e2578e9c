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
  look: Material3D,
  { shader }: MaterialPass,
  edgeLight: Color,
  relief: { value: Texture },
  cutaway: { value: number },
): Material {
  if (shader) return makeShaderPass(shader, look.uniforms);
  if (look.lighting === "air") return useGlowShader(new MeshBasicMaterial({ toneMapped: false }), cutaway);
  if (look.lighting === "none") {
    // What is drawn over everything doesn't fade near the camera.
    return useUnlitShader(
      new MeshBasicMaterial({ toneMapped: false }),
      look.blendDestination === "one" && look.depthTest !== "always",
      cutaway,
    );
  }
  if (look.lighting === "metal") return useMetalShader(new MeshPhongMaterial(), cutaway);
  return look.lighting === "baked"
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

  private constructor(private readonly look: Material3D) {
    this.passes = look.passes.map((pass) => makePass(look, pass, this.edgeLight, this.relief, this.cutaway));
    // Bodies of baked surfaces are cut away in the depth pass, too.
    if (look.lighting === "baked") useBakedDepthShader(this.depth);
    this.materialsWithDepth = [...this.passes.slice(0, -1), this.depth, ...this.passes.slice(-1)];
  }

  /** In drawing order. */
  get materials(): readonly Material[] {
    const { lighting, blend, depthWrite } = this.look;
    const needsDepth =
      lighting === "lit" ? this.isTransparent || blend : this.isTransparent && blend && depthWrite !== false;
    return needsDepth ? this.materialsWithDepth : this.passes;
  }

  static of(look: Material3D): MaterialDrawing {
    let drawing = drawings.get(look);
    if (!drawing) drawings.set(look, (drawing = new MaterialDrawing(look)));
    return drawing;
  }

  /** Applies changes of the material, once per frame. */
  update(frame: number): void {
    if (this.frame === frame) return;
    this.frame = frame;
    const { look } = this;
    setScreenColour(this.edgeLight, look.edgeLight);
    this.relief.value = look.reliefTexture ?? whiteTexture();
    this.cutaway.value = look.cutaway;
    // Transparent materials are drawn after the rest, except overlays below a further pass.
    this.isTransparent = look.renderQueue > RenderQueue.cutout || (look.blend === true && look.passes.length === 1);
    this.depth.transparent = this.isTransparent;
    this.depth.opacity = look.albedoColor.w;
    for (let i = 0; i < this.passes.length; i++) {
      const material = this.passes[i];
      setDrawStates(material, look, look.passes[i]);
      material.transparent = this.isTransparent;
      material.alphaTest = look.alphaTest;
      if (material instanceof ShaderMaterial) this.updateShader(material);
      else this.updateBuiltIn(material as BuiltIn);
    }
  }

  private updateShader({ uniforms }: ShaderMaterial): void {
    const { albedoColor, albedoTexture, albedoIntensity } = this.look;
    const { x, y, z, w } = albedoColor;
    uniforms.albedoColor.value.set(x * albedoIntensity, y * albedoIntensity, z * albedoIntensity, w);
    uniforms.albedoTexture.value = albedoTexture ?? whiteTexture();
    for (const name in this.look.uniforms) uniforms[name].value = this.look.uniforms[name];
  }

  private updateBuiltIn(material: BuiltIn): void {
    const { look } = this;
    setScreenColour(material.color, look.albedoColor).multiplyScalar(look.albedoIntensity);
    material.opacity = look.albedoColor.w;
    material.fog = look.blendDestination !== "one";
    setFeature(material, "vertexColors", look.vertexColors);
    setFeature(material, "map", look.albedoTexture ?? null);
    if (material instanceof MeshBasicMaterial) return;
    setScreenColour(material.emissive, look.emission);
    setFeature(material, "emissiveMap", look.emissionTexture ?? null);
    if (!(material instanceof MeshPhongMaterial)) return;
    setScreenColour(material.specular, look.specularColor);
    material.shininess = look.shininess;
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
