import { AppConfig } from "../../core/AppConfig.ts";
import { md5 } from "../../engine/cipher/md5.ts";
import { storage } from "../../engine/device/storage.ts";

/** A module in an upload. */
export interface SentModule {
  module: string;
  /** JSON text. */
  data: string;
}

/** Number of earlier uploads that may still be pending when a later one is confirmed. */
const MAX_PENDING = 20;

const keyOf = (module: string) => `${AppConfig.uniStorageHead}_SENT_${module}`;
const read = (module: string) => storage.get(keyOf(module))?.split(" ") ?? [];

function write(module: string, digests: readonly string[]): void {
  if (digests.length) storage.set(keyOf(module), digests.join(" "));
  else storage.remove(keyOf(module));
}

/**
 * Digests of uploads that weren't confirmed. They may still reach the server and get a new version there, but contain
 * nothing that this device doesn't have.
 */
export const sentCopies = {
  add({ module, data }: SentModule): void {
    write(module, [...read(module), md5(data)]);
  },

  /** Removes one confirmed upload. Equal ones may still be pending. */
  arrived({ module, data }: SentModule): void {
    const digests = read(module);
    const place = digests.indexOf(md5(data));
    write(module, digests.filter((_, index) => index !== place).slice(-MAX_PENDING));
  },

  has: ({ module, data }: SentModule): boolean => read(module).includes(md5(data)),

  forget: (module: string): void => storage.remove(keyOf(module)),
};
