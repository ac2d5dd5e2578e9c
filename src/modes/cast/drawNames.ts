import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Draws of another name in place of one that somebody has. */
const TRIES = 50;

/** Names of computer players: who shares one looks like a fault. */
export function drawNames(count: number): string[] {
  const draw = (missing: number) => ConfigMgr.instance.getRandomNicknameArr(missing);
  const names = new Set(draw(count));
  for (let tries = 0; names.size < count && tries < TRIES; tries++) for (const name of draw(1)) names.add(name);
  return [...names];
}
