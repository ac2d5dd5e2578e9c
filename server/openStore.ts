import { openFileDatabase } from "./openFileDatabase.ts";
import { openSharedDatabase } from "./openSharedDatabase.ts";
import { PlayerStore } from "./PlayerStore.ts";

/** A file on this machine, or the address of a database. */
export type StorePlace = { file: string } | { address: string };

/** Opens the store. Throws a readable error without the password of the address. */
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
