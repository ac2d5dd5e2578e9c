import type { StandInName } from "../standIns/standIns.ts";
import { openTablesFromDisk } from "../openTablesFromDisk.ts";
import { orderMatches } from "../matches/orderMatches.ts";
import { playOnAllCores } from "../matches/playOnAllCores.ts";
import type { CameraReport } from "./CameraReport.ts";
import type { PictureOrder } from "./watchPicture.ts";

export type Side = "hider" | "catcher";

/** Plays matches of one side from a seed on, by turns as somebody good and as a beginner, and watches their pictures. */
export async function watchPictures(side: Side, first: number, count: number, threads: number, hand: PictureOrder["hand"] = "thumb"): Promise<CameraReport[]> {
  await openTablesFromDisk();
  const players: StandInName[] = [side, `${side}-beginner`];
  // Seeds that follow each other wear the same skin.
  const orders = Array.from({ length: count }, (_, i) => ({ ...orderMatches(1, first + i * 8, players[i % 2])[0], seed: first + i, hand }));
  return playOnAllCores("picture", orders, threads);
}
