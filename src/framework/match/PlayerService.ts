/** The player's save, as a match reads and changes it. */
export type { UserData as PlayerService } from "../../account/UserData.ts";
