import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import ts from "typescript";

export interface RecipeNotes {
  /** Below `content/`, as all paths here. */
  program: string;
  /** Folders of files that belong to it, though nothing names them one by one. */
  folders?: readonly string[];
  /** Recipes whose results it reads. */
  sources?: readonly string[];
  /** Tests don't ask for it to be made anew with each change: it takes half an hour, or what not every machine has. */
  isCostly?: boolean;
}

const CODE = /\.[jt]s$/;
/** How a program names what it reads, or hands to a worker. */
const NEIGHBOUR = /(?<!writeFile\()new URL\("([^"]+\.\w+)", import\.meta\.url\)/g;
const compilerOptions = { module: ts.ModuleKind.ESNext, target: ts.ScriptTarget.ESNext, removeComments: true, verbatimModuleSyntax: true };

/** What a file says. Comments, types and line breaks change no result. */
function gist(path: string): string {
  if (!CODE.test(path)) return readFileSync(path, "base64");
  return ts.transpileModule(readFileSync(path, "utf8"), { compilerOptions, fileName: path }).outputText;
}

/** The files below `content/` on which a program stands: those that it imports or reads. */
function neighbours(path: string, text: string): string[] {
  const named = ts.preProcessFile(text).importedFiles.flatMap(({ fileName }) => (fileName.startsWith(".") ? [fileName] : []));
  const read = Array.from(text.matchAll(NEIGHBOUR), ([, file]) => file);
  return [...named, ...read].map((file) => join(dirname(path), file)).filter((file) => file.startsWith("content/"));
}

/**
 * How some of the game's files are made: a program and all that it is built from. When they have been made, a digest of
 * that is written down in `content/made/`: it tells later whether they are older than their recipe.
 */
export class Recipe {
  private readonly note: string;

  constructor(
    readonly name: string,
    readonly notes: RecipeNotes,
  ) {
    this.note = `content/made/${name}.txt`;
  }

  /** Whether the results were made from what the recipe says now. */
  get isCurrent(): boolean {
    return existsSync(this.note) && readFileSync(this.note, "utf8").trim() === this.digest();
  }

  /** Its results have been made. `digest`: what the recipe was when that began. */
  keep(digest: string): void {
    writeFileSync(this.note, `${digest}\n`);
  }

  /** What it reads has changed, so its results are out of date. */
  forget(): void {
    rmSync(this.note, { force: true });
  }

  digest(): string {
    const { program, folders = [] } = this.notes;
    const gists = new Map<string, string>();
    const add = (path: string): void => {
      if (gists.has(path)) return;
      const text = gist(path);
      gists.set(path, text);
      if (CODE.test(path)) neighbours(path, text).forEach(add);
    };
    add(`content/${program}`);
    for (const folder of folders) for (const file of readdirSync(`content/${folder}`)) add(`content/${folder}/${file}`);
    const hash = createHash("sha256");
    for (const path of [...gists.keys()].toSorted()) hash.update(`${path}\n${gists.get(path)}\n`);
    return hash.digest("hex").slice(0, 16);
  }
}
