import { watchPicture } from "../camera/watchPicture.ts";
import { chargeCatcher } from "./chargeCatcher.ts";
import { playMatch } from "./playMatch.ts";

/** Tasks for worker threads: functions from an order to a report. */
export const tasks = { match: playMatch, charge: chargeCatcher, picture: watchPicture } as const;
export type Task = keyof typeof tasks;
export type Order<T extends Task> = Parameters<(typeof tasks)[T]>[0];
export type Report<T extends Task> = Awaited<ReturnType<(typeof tasks)[T]>>;
