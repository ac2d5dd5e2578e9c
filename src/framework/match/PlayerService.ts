/** The player's save. */
export type { UserData as PlayerService } from "../../account/UserData.ts";
