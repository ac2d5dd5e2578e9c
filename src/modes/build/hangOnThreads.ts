import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Bones with threads, and the time at which each thread arrives, in ms. The clip `puppet_rise` pulls at it then. */
const THREADS = [
  ["Bip001 R Hand", 500],
  ["Bip001 L Foot", 850],
  ["Bip001 L Hand", 1400],
  ["Bip001 Head", 1900],
] as const;
/** Height from which a thread falls, in metres. */
const THREAD_HEIGHT = 5;
/** Duration of its fall in ms. */
const FALL_TIME = 500;
/** Distance to the camera below which threads are hidden, in metres. */
const MIN_CAMERA_DISTANCE = 1.8;

/** Shows threads that pull a puppet up, for `time` ms. */
export async function hangOnThreads(puppet: GameEntity, caller: object, time: number): Promise<void> {
  const {
    match: { mapMgr },
    transform,
  } = puppet;
  const threads = THREADS.map(([bone, tied]) => ({
    bone,
    tied,
    thread: mapMgr.showEffectByKey("ef_puppet_thread", transform.position.add(new Vector3(0, THREAD_HEIGHT * 2, 0))),
  }));
  for (const end = matchTimer.now + time; matchTimer.now < end;) {
    // The body may be drawn beside the character's position.
    const aside = drawnAside(puppet.animator);
    for (const { bone, tied, thread } of threads) {
      const left = (end - time + tied - matchTimer.now) / FALL_TIME;
      if (left >= 1) continue;
      const place = puppet.roleBone.getBone(bone).transform.position.add(aside);
      const eye = mapMgr.camera.transform.position;
      thread.active = Math.hypot(place.x - eye.x, place.z - eye.z) > MIN_CAMERA_DISTANCE;
      thread.transform.position = place.add(new Vector3(0, THREAD_HEIGHT * Math.max(0, left), 0));
    }
    await matchTimer.waitFrames(1, caller);
  }
  for (const { thread } of threads) mapMgr.fadeEffect(thread);
}
