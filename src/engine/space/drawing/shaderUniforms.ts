import type { IUniform } from "three";

/** Values by name, as the library's shaders take them. */
export function shaderUniforms(values: Readonly<Record<string, unknown>>): Record<string, IUniform> {
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }]));
}
