import {
  Color,
  type Material,
  MeshBasicMaterial,
  MeshLambertMaterial,
  MeshPhongMaterial,
  ShaderLib,
  type WebGLRenderer,
} from "three";
import { expect, test } from "vitest";
import { useGlowShader } from "./airLight.ts";
import { changeShader } from "./changeShader.ts";
import { useMetalShader } from "./metal.ts";
import { useUnlitShader } from "./useUnlitShader.ts";
import { useFigureShader, useBakedDepthShader, useBakedLightShader } from "./surfaceLight.ts";
import "./toneMapping.ts";
import { whiteTexture } from "./MaterialDrawing.ts";

const materials: readonly [keyof typeof ShaderLib, Material][] = [
  ["lambert", useBakedLightShader(new MeshLambertMaterial(), { value: whiteTexture() })],
  ["basic", useBakedDepthShader(new MeshBasicMaterial())],
  ["phong", useFigureShader(new MeshPhongMaterial(), new Color())],
  ["phong", useMetalShader(new MeshPhongMaterial())],
  ["basic", useGlowShader(new MeshBasicMaterial())],
  ["basic", useUnlitShader(new MeshBasicMaterial(), true)],
];

test("the library's shaders still contain all parts that ours replace", () => {
  for (const [kind, material] of materials) {
    const { uniforms, vertexShader, fragmentShader } = ShaderLib[kind];
    const shader = { uniforms: { ...uniforms }, vertexShader, fragmentShader, skinning: true };
    material.onBeforeCompile(shader as unknown as Parameters<Material["onBeforeCompile"]>[0], {} as WebGLRenderer);
    expect(shader.fragmentShader, material.customProgramCacheKey()).not.toBe(fragmentShader);
  }
  expect(() => changeShader("void main() {}", { "#include <gone>": "" })).toThrow("#include <gone>");
});
