import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";
import type { DrawnCastle } from "./DrawnCastle.ts";

/** Metres from the camera up to which a wall is close, and above the feet at which it is looked for. */
const CLOSE = 5;
const HEIGHT = 1.4;
/** Degrees beside the middle of the picture at which that is done. */
const ACROSS = [-47, -40, -32, -23, -12, 0, 12, 23, 32, 40, 47];
const MIDDLE = [-17, -12, -6, 0, 6, 12, 17];
/** Shares of the width that say that there is a wall, and that there is a room. */
const WALL = 0.6;
const ROOM = 0.4;
/** Degrees to one side up to which a room counts as beside it. */
const BESIDE = [-15, 15, -30, 30, -45, 45];

const RADIANS = Math.PI / 180;

/** The share of the picture's width that close walls fill, or would, if it were turned by so many degrees. `close`: metres. */
export function wallShare({ roleEntity, mapMgr: { camera } }: Match, castle: DrawnCastle, turn = 0, columns = ACROSS, close = CLOSE): number {
  const { position: eye, forward } = camera.transform;
  const height = roleEntity.transform.position.y + HEIGHT;
  const heading = Math.atan2(forward.x, forward.z) + turn * RADIANS;
  const near = columns.filter((side) => {
    const round = heading + side * RADIANS;
    return castle.between(eye, new Vector3(eye.x + Math.sin(round) * close, height, eye.z + Math.cos(round) * close)) !== undefined;
  });
  return near.length / columns.length;
}

/** Whether a wall fills the middle of the picture, though a room is open beside it: who runs through a door sees the room between its frames. */
export function facesWall(match: Match, castle: DrawnCastle): boolean {
  const isWalled = wallShare(match, castle) > WALL && wallShare(match, castle, 0, MIDDLE) > WALL;
  return isWalled && BESIDE.some((turn) => wallShare(match, castle, turn) < ROOM);
}
