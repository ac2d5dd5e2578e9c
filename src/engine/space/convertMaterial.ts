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
  const look = new Material3D(extras.light ?? (source instanceof MeshBasicMaterial ? "none" : "lit"));
  look.name = source.name;
  look.renderMode = source.transparent ? "transparent" : source.alphaTest > 0 ? "cutout" : "opaque";
  if (source.alphaTest > 0) look.alphaTest = source.alphaTest;
  if (extras.add) look.blendDestination = "one";
  if (extras.edgeLight) look.edgeLight.copy(hexColour(extras.edgeLight));
  if (extras.overlay) assign(look, { depthTest: "always", renderQueue: RenderQueue.transparent + 1000 });
  look.cull = source.side === DoubleSide ? "none" : "back";
  look.vertexColors = source.vertexColors;
  look.albedoColor.w = source.opacity;
  if (source instanceof MeshStandardMaterial || source instanceof MeshBasicMaterial) {
    setColour(look.albedoColor, source.color);
    look.albedoTexture = source.map ?? undefined;
  }
  if (source instanceof MeshStandardMaterial) {
    setColour(look.emission, source.emissive);
    look.emissionTexture = source.emissiveMap ?? undefined;
    look.reliefTexture = source.normalMap ?? undefined;
    const smooth = 1 - source.roughness;
    look.specularColor.setScalar(smooth * 0.6);
    look.shininess = 4 + smooth * smooth * 120;
  }
  return look;
}
