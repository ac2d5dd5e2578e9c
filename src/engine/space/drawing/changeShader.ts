/** Replaces parts of the library's shaders. Throws when one is missing, as may happen after an upgrade. */
export function changeShader(shader: string, changes: Readonly<Record<string, string>>): string {
  return Object.entries(changes).reduce((text, [from, to]) => {
    if (!text.includes(from)) throw new Error(`The 3D library's shader doesn't contain "${from}" any more.`);
    return text.replace(from, () => to);
  }, shader);
}
