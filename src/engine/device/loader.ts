import { reportError } from "../base/reportError.ts";
import { fetchBytes, MissingFile, type OnShare, SilentSite } from "./fetchBytes.ts";
import { loadProgress } from "./loadProgress.ts";

export type FileType = "json" | "atlas" | "image" | "sound" | "scene" | "prefab" | "material" | "texture";

export interface LoadItem {
  url: string;
  type: FileType;
  /** Lower comes first. */
  priority?: number;
}

/** Turns the bytes of one kind of file into what the game uses. */
export interface FileReader {
  /** One that fetches more by itself says with `onShare` how much of that has come. */
  read(bytes: ArrayBuffer, url: string, onShare: OnShare): unknown;
  /** Frees what `read` made. */
  release?(content: unknown, url: string): void;
}

interface LoadOptions {
  /** From 0 to 1, over the whole list. */
  onProgress?: (share: number) => void;
  /** Called once; true when every file arrived. */
  onDone?: (complete: boolean) => void;
}

const TRIES = 3;
/** One request may have been lost; when the second one isn't answered either, the network is gone. */
const SILENT_TRIES = 2;
/** ms before the next try */
const PAUSE = 300;

const json: FileReader = { read: (bytes) => JSON.parse(new TextDecoder().decode(bytes)) as unknown };
const readers = new Map<FileType, FileReader>([
  ["json", json],
  ["material", json],
]);
const contents = new Map<string, { type: FileType; content: unknown }>();
/** Files that aren't there, or can't be read. */
const broken = new Set<string>();
const coming = new Map<string, Promise<boolean>>();
const queue: { priority: number; start: (isWorthIt: boolean) => void }[] = [];
let active = 0;

/** Ends when it's this file's turn. False: those before it were never answered, so it won't be either. */
function turn(priority: number): Promise<boolean> {
  if (active++ < loader.limit) return Promise.resolve(true);
  return new Promise((start) => {
    const place = queue.findIndex((other) => other.priority > priority);
    queue.splice(place < 0 ? queue.length : place, 0, { priority, start });
  });
}

function passOn(): void {
  active--;
  queue.shift()?.start(true);
}

async function fetchAndRead({ url, type }: LoadItem): Promise<boolean> {
  const onShare = (share: number) => loadProgress.note(url, share);
  for (let tries = 1; ; tries++) {
    let came = false;
    try {
      const bytes = await loader.source(loader.formatUrl(url), onShare);
      came = true;
      const reader = readers.get(type);
      contents.set(url, { type, content: reader ? await reader.read(bytes, url, onShare) : bytes });
      broken.delete(url);
      return true;
    } catch (error) {
      const isSilent = error instanceof SilentSite;
      if (tries === (isSilent ? SILENT_TRIES : TRIES)) {
        if (isSilent) for (const { start } of queue.splice(0)) start(false);
        if (came || error instanceof MissingFile) broken.add(url);
        else broken.delete(url);
        reportError(`loader: ${url}`, error);
        return false;
      }
      await new Promise((resolve) => setTimeout(resolve, PAUSE * tries));
    }
  }
}

async function loadInTurn(item: LoadItem): Promise<boolean> {
  const isWorthIt = await turn(item.priority ?? 1);
  try {
    return isWorthIt && (await fetchAndRead(item));
  } finally {
    passOn();
  }
}

function once(item: LoadItem, load: (item: LoadItem) => Promise<boolean>): Promise<boolean> {
  if (contents.has(item.url)) return Promise.resolve(true);
  const running = coming.get(item.url);
  if (running) return running;
  const started = load(item).finally(() => {
    coming.delete(item.url);
    loadProgress.forget(item.url);
  });
  coming.set(item.url, started);
  return started;
}

/** Fetches files by their address, each once. A file that failed is simply absent. */
export const loader = {
  /** How many files come at the same time. */
  limit: 10,

  /** Where bytes come from: the site, or the disk in tools and tests. */
  source: fetchBytes,

  /** Turns an address into the one to fetch. */
  formatUrl: (url: string): string => url,

  setReader(type: FileType, reader: FileReader): void {
    readers.set(type, reader);
  },

  async load(items: LoadItem[], { onProgress, onDone }: LoadOptions = {}): Promise<boolean> {
    const progress = onProgress && loadProgress.watch(items, onProgress);
    const results = await Promise.all(
      items.map(async (item) => {
        const success = await once(item, loadInTurn);
        progress?.arrived(item);
        return success;
      }),
    );
    progress?.end();
    const complete = results.every(Boolean);
    onDone?.(complete);
    return complete;
  },

  /** For a reader whose file needs another one: doesn't wait for a turn, since its own file holds one. */
  loadWith(item: LoadItem): Promise<boolean> {
    return once(item, fetchAndRead);
  },

  isLoaded: (url: string): boolean => contents.has(url),

  /** It failed, and not for want of a network: the file isn't there, or can't be read. */
  isBroken: (url: string): boolean => broken.has(url),

  get<T>(url: string): T | undefined {
    return contents.get(url)?.content as T | undefined;
  },

  /** Puts in what was made elsewhere. */
  put(url: string, type: FileType, content: unknown): void {
    contents.set(url, { type, content });
  },

  release(url: string): void {
    const entry = contents.get(url);
    if (!entry) return;
    contents.delete(url);
    readers.get(entry.type)?.release?.(entry.content, url);
  },
};
