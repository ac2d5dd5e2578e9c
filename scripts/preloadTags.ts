import { readFileSync } from "node:fs";
import type { HtmlTagDescriptor, IndexHtmlTransformContext } from "vite";
import { ImagePath } from "../src/core/ImagePath.ts";

/** Pictures that the screen with the progress bar names. */
const loadingPictures = (): string[] =>
  Array.from(readFileSync("src/ui/view/LoadingViewUI.ts", "utf8").matchAll(/"(loading\/[\w.]+)"/g), ([, path]) => path);

type Bundle = NonNullable<IndexHtmlTransformContext["bundle"]>;

/** The script that the page asks for later, and what only that needs. */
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
  if (!castle) throw new Error("the castle's script is missing");
  const here = withImports(page);
  return [...withImports(castle.fileName)].filter((name) => !here.has(name));
}

/**
 * Lets the browser fetch what the start needs while it is still busy with the script. Not before that has come:
 * they would take the line from it.
 */
export function preloadTags(_html: string, { chunk, bundle }: IndexHtmlTransformContext): HtmlTagDescriptor[] {
  if (!chunk || !bundle) return [];
  const files = new Set([...loadingPictures(), "cfg/tables.json", ...Object.values(ImagePath)]);
  const fetchAhead = `function fetchAhead() {
  const files = ${JSON.stringify([...files])};
  const how = { rel: "preload", as: "fetch", crossOrigin: "", fetchPriority: "low" };
  for (const file of files) document.head.append(Object.assign(document.createElement("link"), how, { href: "/" + file }));
}`;
  // Before the script's own tag: Firefox takes a module that is asked for already for a mistake.
  const script = { rel: "modulepreload", href: `/${chunk.fileName}`, crossorigin: true, onload: "fetchAhead()" };
  const castle = JSON.stringify(castleFiles(bundle, chunk.fileName));
  return [
    { tag: "script", attrs: { type: "application/json", id: "castle-files" }, children: castle, injectTo: "head" },
    { tag: "script", children: fetchAhead, injectTo: "head-prepend" },
    { tag: "link", attrs: script, injectTo: "head-prepend" },
  ];
}
