import type { Figure } from "../../scripts/bench.ts";
import type { CameraReport, Fault, Share } from "./CameraReport.ts";

const TICKS = 60;

/** What the aims of the player's picture are compared with; those without one are up to who turns the view. `side`: "hider" or "catcher". */
export function figuresOf(side: string, reports: readonly CameraReport[]): Figure[] {
  const add = (fault: Fault): Share => {
    const shares = reports.map((report) => report.shares[fault]);
    const sum = (key: "sum" | "of") => shares.reduce((all, share) => all + share[key], 0);
    return { sum: sum("sum"), of: sum("of") || 1, longest: Math.max(...shares.map(({ longest }) => longest)) };
  };
  const wrong = (fault: Fault): number => (100 * add(fault).sum) / add(fault).of;
  const figure = (name: string, value: number, unit: string, aim?: string): Figure => ({ name: `${side}: ${name}`, value, unit, aim });
  const fight = [
    figure("in a fight both are whole in the free middle of the picture", 100 - wrong("fight unseen"), "% of the time"),
    figure("half of its prey is behind its own back, glassy or not", wrong("behind own back"), "% of the time"),
    figure("the camera looks on through a door, and walls fill nearly half of the picture", wrong("fight behind a wall"), "% of the time"),
    figure("who becomes its puppet is seen whole", 100 - wrong("victim unseen"), "% of the time"),
    figure("a wall fills the picture meanwhile", wrong("victim before a wall"), "% of the time"),
  ];
  return [
    figure("head and shoulders are seen", 100 - wrong("unseen"), "% of the time", "over 98"),
    figure("the same for 3 s after a hit", 100 - wrong("unseen after a hit"), "% of the time", "over 95"),
    figure("who struck, or was struck, is in the picture 0.5 s later", 100 - wrong("other unseen at a blow"), "% of the time"),
    figure("the camera is nearer than 0.8 m", wrong("near"), "% of the time", "under 0.5"),
    figure("longest time at once of that", add("near").longest / TICKS, "s", "at most 0.5"),
    figure("the camera is behind or inside a wall", wrong("behind a wall"), "% of the time", "0"),
    figure("it looks down by more than 35 degrees", wrong("steep"), "% of the time", "0"),
    figure("the player's body jumps by a tenth of the picture", (60 * TICKS * add("jump").sum) / add("jump").of, "times a minute", "under 1"),
    figure("who hunts or is hunted within 8 m ahead is in the picture", 100 - wrong("foe unseen"), "% of the time", "over 90"),
    ...(side === "catcher" ? fight : []),
    figure("something nearer than 1.5 m fills a third of the picture", wrong("crowded"), "% of the time", "under 3"),
    figure("a wall fills the middle of the picture, though a room is open beside it", wrong("faces a wall"), "% of the time", "under 3"),
    figure("the view swings to and fro by itself", wrong("sways"), "% of the time", "under 1"),
    figure("the player's head is inside a wall", wrong("head in a wall"), "% of the time", "0"),
    figure("a hand or weapon is, but for blows", wrong("hand in a wall"), "% of the time", "under 1"),
    figure("script of the camera, after a minute of play", Math.max(...reports.map(({ cost }) => cost)), "ms a tick", "under 0.05"),
  ];
}
