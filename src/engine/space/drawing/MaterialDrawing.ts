import {
  Color,
  type Material,
  MeshBasicMaterial,
  MeshLambertMaterial,
  MeshPhongMaterial,
  ShaderMaterial,
  type Texture,
} from "three";
import { type Material3D, RenderQueue } from "../Material3D.ts";
import type { MaterialPass } from "../MaterialPass.ts";
import { hangInAir } from "./airLight.ts";
import { setDrawStates } from "./drawStates.ts";
import { mirrorHall } from "./metal.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { shineAlone } from "./shineAlone.ts";
import { makeShaderPass } from "./shaderPass.ts";
import { catchRimLight, takeBakedDepth, takeBakedLight } from "./surfaceLight.ts";
import { whiteTexture } from "./whiteTexture.ts";

type BuiltIn = MeshBasicMaterial | MeshLambertMaterial | MeshPhongMaterial;

const drawings = new WeakMap<Material3D, MaterialDrawing>();

function makePass(
  look: Material3D,
  { shader }: MaterialPass,
  edgeLight: Color,
  relief: { value: Texture },
  lens: { value: number },
): Material {
  if (shader) return makeShaderPass(shader, look.uniforms);
  if (look.lighting === "air") return hangInAir(new MeshBasicMaterial({ toneMapped: false }), lens);
  if (look.lighting === "none") {
    // What is drawn over everything hangs there.
    return shineAlone(
      new MeshBasicMaterial({ toneMapped: false }),
      look.blendDestination === "one" && look.depthTest !== "always",
      lens,
    );
  }
  if (look.lighting === "metal") return mirrorHall(new MeshPhongMaterial(), lens);
  return look.lighting === "baked"
    ? takeBakedLight(new MeshLambertMaterial(), relief)
    : catchRimLight(new MeshPhongMaterial(), edgeLight, lens);
}

/** The library's materials for one of ours, one for each pass. */
export class MaterialDrawing {
  private readonly passes: readonly Material[];
  private readonly edgeLight = new Color();
  private readonly relief: { value: Texture } = { value: whiteTexture() };
  private readonly lens = { value: 0 };
  /** Draws only depth, so that a faded body doesn't show its inside. */
  private readonly depth = new MeshBasicMaterial({ colorWrite: false, transparent: true });
  /** With that before the last pass. */
  private readonly veiled: readonly Material[];
  private late = false;
  private picture = -1;

  private constructor(private readonly look: Material3D) {
    this.passes = look.passes.map((pass) => makePass(look, pass, this.edgeLight, this.relief, this.lens));
    // Right before the last pass: what shines through others isn't to shine through its own body.
    if (look.lighting === "baked") takeBakedDepth(this.depth);
    this.veiled = [...this.passes.slice(0, -1), this.depth, ...this.passes.slice(-1)];
  }

  /** In drawing order. */
  get materials(): readonly Material[] {
    const { lighting, blend, depthWrite } = this.look;
    const isVeiled = lighting === "lit" ? this.late || blend : this.late && blend && depthWrite !== false;
    return isVeiled ? this.veiled : this.passes;
  }

  static of(look: Material3D): MaterialDrawing {
    let drawing = drawings.get(look);
    if (!drawing) drawings.set(look, (drawing = new MaterialDrawing(look)));
    return drawing;
  }

  /** Takes over what has changed, once for each picture. */
  update(picture: number): void {
    if (this.picture === picture) return;
    this.picture = picture;
    const { look } = this;
    setScreenColour(this.edgeLight, look.edgeLight);
    this.relief.value = look.reliefTexture ?? whiteTexture();
    this.lens.value = look.lens;
    // What lets something shine through is drawn after the rest; an overlay below a further pass can't wait.
    this.late = look.renderQueue > RenderQueue.cutout || (look.blend === true && look.passes.length === 1);
    this.depth.transparent = this.late;
    this.depth.opacity = look.albedoColor.w;
    for (let i = 0; i < this.passes.length; i++) {
      const material = this.passes[i];
      setDrawStates(material, look, look.passes[i]);
      material.transparent = this.late;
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

/** The library needs to know when a texture or the vertex colours come or go. */
function setFeature<K extends string, T extends Texture | boolean | null>(
  material: Material & Record<K, T>,
  key: K,
  value: T,
): void {
  if (Boolean(material[key]) !== Boolean(value)) material.needsUpdate = true;
  (material as Record<K, T>)[key] = value;
}
