import type { OnShare } from "./fetchBytes.ts";
import type { FileType, LoadItem } from "./loader.ts";

/** Typical size of a file by type, in units of 10 kB. */
const WEIGHTS: Partial<Record<FileType, number>> = { atlas: 75, scene: 100, prefab: 20, image: 8 };

const weightOf = ({ type }: LoadItem) => WEIGHTS[type] ?? 1;

/** Loaded share of each file on its way. */
const shares = new Map<string, number>();
const watchers = new Set<() => void>();

/** Progress of the loader's files. */
export const loadProgress = {
  note(url: string, share: number): void {
    shares.set(url, share);
    for (const watcher of watchers) watcher();
  },

  forget(url: string): void {
    shares.delete(url);
  },

  /** Reports the progress of a list of files. It never decreases. */
  watch(items: readonly LoadItem[], onProgress: OnShare) {
    const total = items.reduce((sum, item) => sum + weightOf(item), 0);
    const here = new Set<LoadItem>();
    const shareOf = (item: LoadItem) => (here.has(item) ? 1 : (shares.get(item.url) ?? 0));
    let furthest = 0;
    const report = () => {
      const sum = items.reduce((got, item) => got + weightOf(item) * shareOf(item), 0);
      furthest = Math.max(furthest, total ? sum / total : 1);
      onProgress(furthest);
    };
    watchers.add(report);
    if (!total) report();
    return {
      arrived(item: LoadItem): void {
        here.add(item);
        report();
      },
      end: () => void watchers.delete(report),
    };
  },
};
