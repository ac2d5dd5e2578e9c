import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Number of tries to replace duplicate names. */
const MAX_TRIES = 50;

/** Different names for computer players. */
export function drawNames(count: number): string[] {
  const draw = (missing: number) => ConfigMgr.instance.getRandomNicknameArr(missing);
  const names = new Set(draw(count));
  for (let tries = 0; names.size < count && tries < MAX_TRIES; tries++) for (const name of draw(1)) names.add(name);
  return [...names];
}
