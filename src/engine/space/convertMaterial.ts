import {
  Color,
  DoubleSide,
  type Material,
  MeshBasicMaterial,
  MeshStandardMaterial,
  SRGBColorSpace,
  type Vector3,
} from "three";
import { assign } from "../base/assign.ts";
import { hexColour } from "./hexColour.ts";
import { type Lighting, Material3D, RenderQueue } from "./Material3D.ts";

const onScreen = new Color();

function setColour(out: Pick<Vector3, "x" | "y" | "z">, linear: Color): void {
  linear.getRGB(onScreen, SRGBColorSpace);
  out.x = onScreen.r;
  out.y = onScreen.g;
  out.z = onScreen.b;
}

/** Converts a material of a model file. */
export function convertMaterial(source: Material): Material3D {
  const extras = source.userData as { light?: Lighting; add?: boolean; overlay?: boolean; edgeLight?: string };
  const material = new Material3D(extras.light ?? (source instanceof MeshBasicMaterial ? "none" : "lit"));
  material.name = source.name;
  material.renderMode = source.transparent ? "transparent" : source.alphaTest > 0 ? "cutout" : "opaque";
  if (source.alphaTest > 0) material.alphaTest = source.alphaTest;
  if (extras.add) material.blendDestination = "one";
  if (extras.edgeLight) material.edgeLight.copy(hexColour(extras.edgeLight));
  if (extras.overlay) assign(material, { depthTest: "always", renderQueue: RenderQueue.transparent + 1000 });
  material.cull = source.side === DoubleSide ? "none" : "back";
  material.vertexColors = source.vertexColors;
  material.albedoColor.w = source.opacity;
  if (source instanceof MeshStandardMaterial || source instanceof MeshBasicMaterial) {
    setColour(material.albedoColor, source.color);
    material.albedoTexture = source.map ?? undefined;
  }
  if (source instanceof MeshStandardMaterial) {
    setColour(material.emission, source.emissive);
    material.emissionTexture = source.emissiveMap ?? undefined;
    material.reliefTexture = source.normalMap ?? undefined;
    const smooth = 1 - source.roughness;
    material.specularColor.setScalar(smooth * 0.6);
    material.shininess = 4 + smooth * smooth * 120;
  }
  return material;
}
