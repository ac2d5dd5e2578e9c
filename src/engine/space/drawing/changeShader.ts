/** Replaces texts of the library's shaders by ours. Throws when one of them isn't there: an upgrade may rename it, and the castle would go dark. */
export function changeShader(shader: string, changes: Readonly<Record<string, string>>): string {
  return Object.entries(changes).reduce((text, [from, to]) => {
    if (!text.includes(from))
      throw new Error(`The 3D library's shader has no "${from}" any more, which is to be replaced.`);
    return text.replace(from, () => to);
  }, shader);
}
