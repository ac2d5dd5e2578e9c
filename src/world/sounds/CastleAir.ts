import { EventName } from "../../core/EventName.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SceneRow } from "../../core/tables/scene.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { cosmeticRandom } from "../../engine/time/cosmeticRandom.ts";
import type { Match } from "../Match.ts";

type Voice = SceneRow["air"][number];

/** ms between two sounds of one place, at least and at most. */
const SOONEST = 7000;
const LATEST = 26_000;
/** Metres from which a place is heard. */
const RANGE = 20;

/** What the castle does by itself: wind, water, old wood. */
export class CastleAir {
  constructor(match: Match, voices: readonly Voice[]) {
    for (const voice of voices) this.wait(voice, cosmeticRandom.next() * LATEST);
    match.listen(EventName.MOVESOUND_END, this, () => matchTimer.clearAll(this));
  }

  private wait(voice: Voice, ms: number): void {
    // Each place waits for itself.
    void matchTimer.wait(ms, this).then(() => this.sound(voice));
  }

  private sound(voice: Voice): void {
    const reach = (metres: number) => Math.max(0, 1 - metres / RANGE);
    const place = { position: new Vector3(...voice.position) };
    SoundMgr.instance.playSoundByName(voice.sound, 0, 1, 1, { place, reach, isVaried: true, isDucked: true });
    this.wait(voice, SOONEST + cosmeticRandom.next() * (LATEST - SOONEST));
  }
}
