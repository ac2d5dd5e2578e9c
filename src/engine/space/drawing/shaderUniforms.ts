import type { IUniform } from "three";

/** Wraps values for the library's shader materials. */
export function shaderUniforms(values: Readonly<Record<string, unknown>>): Record<string, IUniform> {
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }]));
}
