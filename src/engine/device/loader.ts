import { reportError } from "../base/reportError.ts";
import { fetchBytes, MissingFile, type OnShare, SilentSite } from "./fetchBytes.ts";
import { loadProgress } from "./loadProgress.ts";

export type FileType = "json" | "atlas" | "image" | "sound" | "scene" | "prefab" | "material" | "texture";

export interface LoadItem {
  url: string;
  type: FileType;
  /** Lower numbers load first. Default: 1 */
  priority?: number;
}

/** Converts the bytes of one file type for the game. */
export interface FileReader {
  /** Readers that fetch more files report the progress with `onShare`. */
  read(bytes: ArrayBuffer, url: string, onShare: OnShare): unknown;
  /** Frees what `read` made. */
  release?(content: unknown, url: string): void;
}

interface LoadOptions {
  /** Receives the loaded share of the list, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** Called once; `complete` when every file was loaded. */
  onDone?: (complete: boolean) => void;
}

const MAX_TRIES = 3;
/** Tries without any answer: after the second the network is taken for lost. */
const MAX_SILENT_TRIES = 2;
/** Delay before the second try, in ms. Grows with each try. */
const RETRY_DELAY = 300;

const json: FileReader = { read: (bytes) => JSON.parse(new TextDecoder().decode(bytes)) as unknown };
const readers = new Map<FileType, FileReader>([
  ["json", json],
  ["material", json],
]);
const contents = new Map<string, { type: FileType; content: unknown }>();
/** Files that are missing or can't be read. */
const broken = new Set<string>();
const loading = new Map<string, Promise<boolean>>();
const queue: { priority: number; start: (isOnline: boolean) => void }[] = [];
let active = 0;

/** Resolves when the file may load; to false when the network was lost meanwhile. */
function turn(priority: number): Promise<boolean> {
  if (active++ < loader.limit) return Promise.resolve(true);
  return new Promise((start) => {
    const place = queue.findIndex((other) => other.priority > priority);
    queue.splice(place < 0 ? queue.length : place, 0, { priority, start });
  });
}

function endTurn(): void {
  active--;
  queue.shift()?.start(true);
}

async function fetchAndRead({ url, type }: LoadItem): Promise<boolean> {
  const onShare = (share: number) => loadProgress.note(url, share);
  for (let tries = 1; ; tries++) {
    let hasBytes = false;
    try {
      const bytes = await loader.source(loader.formatUrl(url), onShare);
      hasBytes = true;
      const reader = readers.get(type);
      contents.set(url, { type, content: reader ? await reader.read(bytes, url, onShare) : bytes });
      broken.delete(url);
      return true;
    } catch (error) {
      const isSilent = error instanceof SilentSite;
      if (tries === (isSilent ? MAX_SILENT_TRIES : MAX_TRIES)) {
        if (isSilent) for (const { start } of queue.splice(0)) start(false);
        if (hasBytes || error instanceof MissingFile) broken.add(url);
        else broken.delete(url);
        reportError(`loader: ${url}`, error);
        return false;
      }
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY * tries));
    }
  }
}

async function loadInTurn(item: LoadItem): Promise<boolean> {
  const isOnline = await turn(item.priority ?? 1);
  try {
    return isOnline && (await fetchAndRead(item));
  } finally {
    endTurn();
  }
}

function once(item: LoadItem, load: (item: LoadItem) => Promise<boolean>): Promise<boolean> {
  if (contents.has(item.url)) return Promise.resolve(true);
  const running = loading.get(item.url);
  if (running) return running;
  const started = load(item).finally(() => {
    loading.delete(item.url);
    loadProgress.forget(item.url);
  });
  loading.set(item.url, started);
  return started;
}

/** Loads files by address, each once. Failed files are absent. */
export const loader = {
  /** Number of files that load at once. */
  limit: 10,

  /** Fetches bytes: from the site, or from the disk in tools and tests. */
  source: fetchBytes,

  /** Converts an address before it is fetched. */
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

  /** For readers that need another file: loads it at once, since the reader's own file holds a turn. */
  loadWith(item: LoadItem): Promise<boolean> {
    return once(item, fetchAndRead);
  },

  isLoaded: (url: string): boolean => contents.has(url),

  /** Whether loading failed because the file is missing or unreadable, not for the network. */
  isBroken: (url: string): boolean => broken.has(url),

  get<T>(url: string): T | undefined {
    return contents.get(url)?.content as T | undefined;
  },

  /** Adds content that wasn't loaded. */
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
