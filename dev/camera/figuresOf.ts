import type { Figure } from "../../scripts/bench.ts";
import type { CameraReport, Fault, Share } from "./CameraReport.ts";

const TICKS = 60;

/** What the aims of the player's picture are compared with. `side`: "hider" or "catcher". */
export function figuresOf(side: string, reports: readonly CameraReport[]): Figure[] {
  const add = (fault: Fault): Share => {
    const shares = reports.map((report) => report.shares[fault]);
    const sum = (key: "sum" | "of") => shares.reduce((all, share) => all + share[key], 0);
    return { sum: sum("sum"), of: sum("of") || 1, longest: Math.max(...shares.map(({ longest }) => longest)) };
  };
  const wrong = (fault: Fault): number => (100 * add(fault).sum) / add(fault).of;
  const figure = (name: string, value: number, unit: string, aim: string): Figure => ({
    name: `${side}: ${name}`,
    value,
    unit,
    aim,
  });
  const rite = figure(
    "who becomes a puppet before the hunter is seen whole",
    100 - wrong("victim unseen"),
    "% of the time",
    "over 80",
  );
  return [
    figure("head and shoulders are seen", 100 - wrong("unseen"), "% of the time", "over 97"),
    figure(
      "head and shoulders are seen for 3 s after a hit",
      100 - wrong("unseen after a hit"),
      "% of the time",
      "over 95",
    ),
    figure("the camera is nearer than 0.8 m", wrong("near"), "% of the time", "under 0.5"),
    figure("longest time at once for which it is so near", add("near").longest / TICKS, "s", "at most 0.5"),
    figure("the camera is behind or inside a wall", wrong("behind a wall"), "% of the time", "0"),
    figure("it looks down by more than 35 degrees", wrong("steep"), "% of the time", "0"),
    figure(
      "the player's body jumps by a tenth of the picture",
      (60 * TICKS * add("jump").sum) / add("jump").of,
      "times a minute",
      "under 1",
    ),
    figure("a foe within 8 m ahead is in the picture", 100 - wrong("foe unseen"), "% of the time", "over 95"),
    ...(side === "catcher" ? [rite] : []),
    figure("something nearer than 1.5 m fills a third of the picture", wrong("crowded"), "% of the time", "under 1"),
    figure("the player's head is inside a wall", wrong("head in a wall"), "% of the time", "0"),
    figure("a hand or weapon is, but for blows", wrong("hand in a wall"), "% of the time", "under 1"),
    figure(
      "script of the camera, after a minute of play",
      Math.max(...reports.map(({ cost }) => cost)),
      "ms a tick",
      "under 0.05",
    ),
  ];
}
