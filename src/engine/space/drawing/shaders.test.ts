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
import { hangInAir } from "./airLight.ts";
import { changeShader } from "./changeShader.ts";
import { mirrorHall } from "./metal.ts";
import { shineAlone } from "./shineAlone.ts";
import { catchRimLight, takeBakedDepth, takeBakedLight } from "./surfaceLight.ts";
import "./toneMapping.ts";
import { whiteTexture } from "./whiteTexture.ts";

const looks: readonly [keyof typeof ShaderLib, Material][] = [
  ["lambert", takeBakedLight(new MeshLambertMaterial(), { value: whiteTexture() })],
  ["basic", takeBakedDepth(new MeshBasicMaterial())],
  ["phong", catchRimLight(new MeshPhongMaterial(), new Color())],
  ["phong", mirrorHall(new MeshPhongMaterial())],
  ["basic", hangInAir(new MeshBasicMaterial())],
  ["basic", shineAlone(new MeshBasicMaterial(), true)],
];

test("the 3D library's shaders still have all texts that our light replaces", () => {
  for (const [kind, look] of looks) {
    const { uniforms, vertexShader, fragmentShader } = ShaderLib[kind];
    const shader = { uniforms: { ...uniforms }, vertexShader, fragmentShader, skinning: true };
    look.onBeforeCompile(shader as unknown as Parameters<Material["onBeforeCompile"]>[0], {} as WebGLRenderer);
    expect(shader.fragmentShader, look.customProgramCacheKey()).not.toBe(fragmentShader);
  }
  expect(() => changeShader("void main() {}", { "#include <gone>": "" })).toThrow("#include <gone>");
});
