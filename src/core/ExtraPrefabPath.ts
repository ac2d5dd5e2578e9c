/** Further prefabs that every match loads: none so far. */
export const ExtraPrefabPath: Readonly<Record<string, string>> = {};
