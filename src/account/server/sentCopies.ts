import { AppConfig } from "../../core/AppConfig.ts";
import { md5 } from "../../engine/cipher/md5.ts";
import { storage } from "../../engine/device/storage.ts";

/** A module on its way to the server. */
export interface SentModule {
  module: string;
  /** JSON text. */
  data: string;
}

/** Of the copies sent before one that has arrived, so many may still be on their way. */
const MOST_BEHIND = 20;

const keyOf = (module: string) => `${AppConfig.uniStorageHead}_SENT_${module}`;
const read = (module: string) => storage.get(keyOf(module))?.split(" ") ?? [];

function write(module: string, digests: readonly string[]): void {
  if (digests.length) storage.set(keyOf(module), digests.join(" "));
  else storage.remove(keyOf(module));
}

/**
 * Digests of the copies that this device has sent without hearing of their arrival. Each may reach the server at any
 * time and gets its version only there, but the device holds all that is in it, and what came after.
 */
export const sentCopies = {
  add({ module, data }: SentModule): void {
    write(module, [...read(module), md5(data)]);
  },

  /** The server has it, and has told its version. Another one with the same content may still be on its way. */
  arrived({ module, data }: SentModule): void {
    const digests = read(module);
    const place = digests.indexOf(md5(data));
    write(module, digests.filter((_, index) => index !== place).slice(-MOST_BEHIND));
  },

  has: ({ module, data }: SentModule): boolean => read(module).includes(md5(data)),

  forget: (module: string): void => storage.remove(keyOf(module)),
};
