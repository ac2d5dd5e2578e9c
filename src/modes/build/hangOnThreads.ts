import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Bones that are tied, and after how many ms: each thread is there when the clip `puppet_rise` first pulls at it. */
const TIES = [
  ["Bip001 R Hand", 500],
  ["Bip001 L Foot", 850],
  ["Bip001 L Hand", 1400],
  ["Bip001 Head", 1900],
] as const;
/** Metres from which a thread comes down, and ms that it takes. */
const HIGH = 5;
const FALL = 500;
/** Metres from the camera within which one would be a white bar across the picture. */
const LENS = 1.8;

/** Threads out of the dark pull somebody up; after `time` ms they are gone. */
export async function hangOnThreads(puppet: GameEntity, caller: object, time: number): Promise<void> {
  const {
    match: { mapMgr },
    transform,
  } = puppet;
  const threads = TIES.map(([bone, tied]) => ({
    bone,
    tied,
    thread: mapMgr.showEffectByKey("ef_puppet_thread", transform.position.add(new Vector3(0, HIGH * 2, 0))),
  }));
  for (const end = matchTimer.now + time; matchTimer.now < end;) {
    // Near walls it is drawn beside its place.
    const aside = drawnAside(puppet.animator);
    for (const { bone, tied, thread } of threads) {
      const left = (end - time + tied - matchTimer.now) / FALL;
      if (left >= 1) continue;
      const place = puppet.roleBone.getBone(bone).transform.position.add(aside);
      const eye = mapMgr.camera.transform.position;
      thread.active = Math.hypot(place.x - eye.x, place.z - eye.z) > LENS;
      thread.transform.position = place.add(new Vector3(0, HIGH * Math.max(0, left), 0));
    }
    await matchTimer.waitFrames(1, caller);
  }
  for (const { thread } of threads) mapMgr.fadeEffect(thread);
}
