import type { StandInName } from "../standIns/standIns.ts";
import { openTablesFromDisk } from "../openTablesFromDisk.ts";
import { orderMatches } from "../matches/orderMatches.ts";
import { playOnAllCores } from "../matches/playOnAllCores.ts";
import type { CameraReport } from "./CameraReport.ts";
import type { PictureOrder } from "./watchPicture.ts";

export type Side = "hider" | "catcher";

/** Orders matches from a seed on, played by an expert and a beginner in turn. The tables must have been loaded. */
export function orderPictures(
  side: Side,
  first: number,
  count: number,
  hand: PictureOrder["hand"] = "thumb",
): PictureOrder[] {
  const players: StandInName[] = [side, `${side}-beginner`];
  // Neighbouring seeds have the same skin.
  return Array.from({ length: count }, (_, i) => ({
    ...orderMatches(1, first + i * 8, players[i % 2])[0],
    seed: first + i,
    hand,
  }));
}

/** Plays matches, and reports the faults of their pictures. */
export async function watchPictures(
  side: Side,
  first: number,
  count: number,
  threads: number,
  hand?: PictureOrder["hand"],
): Promise<CameraReport[]> {
  await openTablesFromDisk();
  return playOnAllCores("picture", orderPictures(side, first, count, hand), threads);
}
