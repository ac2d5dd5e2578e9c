import { readFileSync } from "node:fs";
import type { HtmlTagDescriptor, IndexHtmlTransformContext } from "vite";
import { ImagePath } from "../src/core/ImagePath.ts";

/** Pictures of the loading screen. */
const loadingPictures = (): string[] =>
  Array.from(readFileSync("src/ui/view/LoadingViewUI.ts", "utf8").matchAll(/"(loading\/[\w.]+)"/g), ([, path]) => path);

type Bundle = NonNullable<IndexHtmlTransformContext["bundle"]>;

/** Script files that the page loads later, without those it loads at once. */
function castleFiles(bundle: Bundle, page: string): string[] {
  const withImports = (name: string, found = new Set<string>()): Set<string> => {
    const file = bundle[name];
    if (found.has(name) || file?.type !== "chunk") return found;
    found.add(name);
    for (const needed of file.imports) withImports(needed, found);
    return found;
  };
  const castle = Object.values(bundle).find(
    (file) => file.type === "chunk" && file.facadeModuleId?.endsWith("/src/openCastle.ts"),
  );
  if (!castle) throw new Error("`openCastle.ts` has no chunk of its own");
  const here = withImports(page);
  return [...withImports(castle.fileName)].filter((name) => !here.has(name));
}

/**
 * Preloads files for the start while the browser runs the first script. They start after that script, to leave it the
 * bandwidth.
 */
export function preloadTags(_html: string, { chunk, bundle }: IndexHtmlTransformContext): HtmlTagDescriptor[] {
  if (!chunk || !bundle) return [];
  const files = new Set([...loadingPictures(), "cfg/tables.json", ...Object.values(ImagePath)]);
  const fetchAhead = `function fetchAhead() {
  const files = ${JSON.stringify([...files])};
  const how = { rel: "preload", as: "fetch", crossOrigin: "", fetchPriority: "low" };
  for (const file of files) document.head.append(Object.assign(document.createElement("link"), how, { href: "/" + file }));
}`;
  // Before the script's own tag, since Firefox warns about modules that are already loading.
  const script = { rel: "modulepreload", href: `/${chunk.fileName}`, crossorigin: true, onload: "fetchAhead()" };
  const castle = JSON.stringify(castleFiles(bundle, chunk.fileName));
  return [
    { tag: "script", attrs: { type: "application/json", id: "castle-files" }, children: castle, injectTo: "head" },
    { tag: "script", children: fetchAhead, injectTo: "head-prepend" },
    { tag: "link", attrs: script, injectTo: "head-prepend" },
  ];
}
