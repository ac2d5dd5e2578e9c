import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { sideOfLight } from "../play/sideOfLight.ts";
import { goesToFree } from "./goesToFree.ts";

/** ms after which who follows the light reads how far it is. */
const LONG = 4000;
/** Steps that nobody counts, and those from which on they are told by fives: prey runs to and fro. */
const NEXT_TO = 3;
const MANY = 8;
const FIVE = 5;

/** Who runs may get no nearer for a while. */
const runs = ({ stateSystem: { isUp, isMove, isHide, isControlMachine } }: GameEntity): boolean => isUp && isMove && !isHide && !isControlMachine;

/** What a beginner reads of the light that leads his hunter: where it is, to whom it leads, and how far. `age`: for how many ms it has shone. */
export function remarkOnLight(match: Match, vein: LeadingVein, age: number): string | undefined {
  const { prey } = match;
  const side = sideOfLight(match, vein);
  if (side) return `${vein.colour ? "蓝" : "紫"}光在你${side}，转过去`;
  const steps = vein.metres < MANY ? Math.round(vein.metres) : Math.round(vein.metres / FIVE) * FIVE;
  const isRescuer = !vein.colour && prey !== undefined && goesToFree(prey);
  if (steps < NEXT_TO || (age < LONG && !isRescuer)) return undefined;
  if (vein.colour) return `跟着蓝光去守大门，还有${steps}步`;
  if (isRescuer) return `有人去救同伴！跟着紫光追上去，还有${steps}步`;
  return prey && runs(prey) ? `猎物在跑！跟着紫光追，还有${steps}步` : `跟着紫光走，猎物还有${steps}步远`;
}
