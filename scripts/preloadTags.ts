import { readFileSync } from "node:fs";
import type { HtmlTagDescriptor, IndexHtmlTransformContext } from "vite";
import { ImagePath } from "../src/core/ImagePath.ts";

/** Pictures that the screen with the progress bar names. */
const loadingPictures = (): string[] =>
  Array.from(readFileSync("src/ui/view/LoadingViewUI.ts", "utf8").matchAll(/"(loading\/[\w.]+)"/g), ([, path]) => path);

/**
 * Lets the browser fetch what the start needs while it is still busy with the script. Not before that has come:
 * they would take the line from it.
 */
export function preloadTags(_html: string, { chunk }: IndexHtmlTransformContext): HtmlTagDescriptor[] {
  if (!chunk) return [];
  const files = new Set([...loadingPictures(), "cfg/tables.json", ...Object.values(ImagePath)]);
  const fetchAhead = `function fetchAhead() {
  const files = ${JSON.stringify([...files])};
  const how = { rel: "preload", as: "fetch", crossOrigin: "", fetchPriority: "low" };
  for (const file of files) document.head.append(Object.assign(document.createElement("link"), how, { href: "/" + file }));
}`;
  const script = { rel: "modulepreload", href: `/${chunk.fileName}`, crossorigin: true, onload: "fetchAhead()" };
  return [
    { tag: "script", children: fetchAhead, injectTo: "head-prepend" },
    { tag: "link", attrs: script, injectTo: "head" },
  ];
}
