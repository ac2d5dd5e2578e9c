import { Folder } from "./Folder.ts";

/** Addresses of prefabs by key. `files`: names that differ from the key. */
export function prefabPaths<Key extends string>(
  keys: readonly Key[],
  files: Partial<Record<Key, string>> = {},
): Readonly<Record<Key, string>> {
  const paths = keys.map((key) => [key, `${Folder.prefabs}${files[key] ?? key}.lh`]);
  return Object.fromEntries(paths) as Record<Key, string>;
}
