import { loader } from "../../engine/device/loader.ts";

/** Objects that the shells of mini-game channels define on the window. */
export interface MiniGameAdapter {
  /** Prefix for the addresses of all files. */
  rootPath: string;
  /** Folders on the content server. */
  folders: string[];
  /** Whether `folders` is used; some shells always use it. */
  usesFolders?: boolean;
  /** Whether a file is on the content server. */
  inFolders?: (url: string) => boolean;
}

type Channel = "Oskel" | "Brastow" | "Quellin" | "Taldra";
const adapterOf = (channel: Channel): MiniGameAdapter | undefined =>
  (globalThis as { miniGameAdapters?: Partial<Record<Channel, MiniGameAdapter>> }).miniGameAdapters?.[channel];
const present = (channels: Channel[]) => channels.map(adapterOf).filter((adapter) => adapter !== undefined);

/** Whether the address contains one of the folders as a whole segment after the base. */
function inFolders(url: string, base: string, folders: readonly string[]): boolean {
  const start = url.startsWith(base) ? base.length : 0;
  return folders.some((folder) => {
    const at = url.indexOf(folder, start);
    if (at < 0 || (at > 0 && url[at - 1] !== "/")) return false;
    return folder.endsWith("/") || url[at + folder.length] === "/";
  });
}

function addBase(base: string): void {
  const format = loader.formatUrl;
  loader.formatUrl = (url) => {
    const address = format(url);
    return address.includes("://") ? address : base + address;
  };
}

/** Loads large folders of mini-game packages from a content server. `base` ends in "/". */
export const cdn = {
  initCDNFiles(base: string, folders: readonly string[]): void {
    if (!present(["Oskel", "Brastow", "Quellin", "Taldra"]).length) return;
    const format = loader.formatUrl;
    loader.formatUrl = (url) => {
      const address = format(url);
      const end = address.indexOf("/");
      return end > 0 && folders.includes(address.slice(0, end)) ? base + address : address;
    };
  },

  /** Lets the shell of the channel choose the addresses. @agreed */
  initAdapterFolders(base: string, folders: readonly string[]): void {
    const always = adapterOf("Oskel") !== undefined;
    const adapters = present(always ? ["Oskel", "Brastow"] : ["Quellin", "Taldra"]);
    if (!adapters.length) return;
    for (const adapter of adapters) {
      adapter.rootPath = base;
      adapter.folders = [...folders];
      if (always) continue;
      adapter.usesFolders = true;
      adapter.inFolders = (url) => inFolders(url, base, folders);
    }
    addBase(base);
  },
};
