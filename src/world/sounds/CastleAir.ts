import { EventName } from "../../core/EventName.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SceneRow } from "../../core/tables/scene.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { cosmeticRandom } from "../../engine/time/cosmeticRandom.ts";
import type { Match } from "../Match.ts";

type Voice = SceneRow["air"][number];

/** Shortest time between two sounds of a place, in ms. */
const MIN_INTERVAL = 7000;
/** Longest time in ms. */
const MAX_INTERVAL = 26_000;
/** Distance from which a place is heard, in metres. */
const HEARING_DISTANCE = 20;

/** Sounds of the castle itself: wind, water and old wood. */
export class CastleAir {
  constructor(match: Match, voices: readonly Voice[]) {
    for (const voice of voices) this.wait(voice, cosmeticRandom.next() * MAX_INTERVAL);
    match.listen(EventName.MOVESOUND_END, this, () => matchTimer.clearAll(this));
  }

  private wait(voice: Voice, ms: number): void {
    // Each place has its own interval.
    void matchTimer.wait(ms, this).then(() => this.sound(voice));
  }

  private sound(voice: Voice): void {
    const reach = (metres: number) => Math.max(0, 1 - metres / HEARING_DISTANCE);
    const place = { position: new Vector3(...voice.position) };
    SoundMgr.instance.playSoundByName(voice.sound, 0, 1, 1, { place, reach, isVaried: true, isDucked: true });
    this.wait(voice, MIN_INTERVAL + cosmeticRandom.next() * (MAX_INTERVAL - MIN_INTERVAL));
  }
}
