import { readFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import { loader } from "../device/loader.ts";

const root = fileURLToPath(new URL("../../../", import.meta.url));

/** In Node, makes the loader read from the disk what the site serves. */
export function readFilesFromDisk(): void {
  loader.source = async (url) => {
    const path = url.startsWith("cfg/") ? url : `public/${url}`;
    const file = await readFile(root + path);
    return file.buffer.slice(file.byteOffset, file.byteOffset + file.byteLength);
  };
}
