import { openFileDatabase } from "./openFileDatabase.ts";
import { openSharedDatabase } from "./openSharedDatabase.ts";
import { PlayerStore } from "./PlayerStore.ts";

/** A file on this machine, or the address of a store that any number of servers share. */
export type StorePlace = { file: string } | { address: string };

/** Throws a sentence that says where accounts can't be kept, and why. Passwords in an address are no part of it. */
export async function openStore(place: StorePlace): Promise<PlayerStore> {
  try {
    return await PlayerStore.open("file" in place ? openFileDatabase(place.file) : openSharedDatabase(place.address));
  } catch (error) {
    const { message, code } = error as NodeJS.ErrnoException;
    const [where, advice] =
      "file" in place
        ? [place.file, "Set DATABASE_FILE to another file."]
        : ["the store of DATABASE_URL", "Is its address right?"];
    throw new Error(`Accounts can't be kept in ${where} (${message || code}). ${advice}`, { cause: error });
  }
}
