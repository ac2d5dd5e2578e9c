import { Folder } from "./Folder.ts";

/** Key → address. A file is named after its key unless `files` says otherwise. */
export function prefabPaths<Key extends string>(
  keys: readonly Key[],
  files: Partial<Record<Key, string>> = {},
): Readonly<Record<Key, string>> {
  const paths = keys.map((key) => [key, `${Folder.prefabs}${files[key] ?? key}.lh`]);
  return Object.fromEntries(paths) as Record<Key, string>;
}
