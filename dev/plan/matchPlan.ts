import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { Exhibit } from "../exhibits/Exhibit.ts";
import { orderMatches } from "../matches/orderMatches.ts";
import { startOrder } from "../matches/startOrder.ts";
import { openTables } from "../openTables.ts";
import type { StandInName } from "../standIns/standIns.ts";
import { drawPlan, planSize } from "./drawPlan.ts";

/** Pixels a metre. */
const SCALE = 8;

/** A match from above, with the current action of each character: `/dev/?seed=3&player=hider-beginner#match/plan`. */
export const matchPlan: Exhibit = {
  name: "match/plan",
  async show() {
    const query = new URLSearchParams(location.search);
    await openTables();
    const [order] = orderMatches(1, Number(query.get("seed") ?? 1), (query.get("player") ?? "hider") as StandInName);
    const { match, standIn, end } = await startOrder(order);

    const canvas = document.createElement("canvas");
    Object.assign(canvas, { width: planSize.width * SCALE, height: planSize.height * SCALE });
    canvas.style.cssText = "position: absolute; inset: 0; margin: auto; width: 100%;";
    document.getElementById("stage")!.append(canvas);
    const pen = canvas.getContext("2d")!;
    pen.scale(SCALE, SCALE);
    matchTimer.frameLoop(1, canvas, () => {
      standIn.play();
      drawPlan(pen, match);
    });
    return () => {
      canvas.remove();
      end();
    };
  },
};
