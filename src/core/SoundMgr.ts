import type { SoundChannel } from "../engine/device/SoundChannel.ts";
import type { SoundManner } from "../engine/device/SoundManner.ts";
import { sounds } from "../engine/device/sounds.ts";
import { storage } from "../engine/device/storage.ts";
import { timer } from "../engine/time/timer.ts";
import { whim } from "../engine/time/whim.ts";
import { CfgPath } from "./CfgPath.ts";
import { ConfigMgr } from "./ConfigMgr.ts";
import { EventName } from "./EventName.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { Music } from "./Music.ts";
import { soundAddress } from "./soundAddress.ts";

/** Key in local storage: "1" for on, "0" for off. */
const SWITCH = "s_setSound";
/** What isn't a file of these kinds is an empty row. */
const SOUND = /\.(mp3|ogg)$/;

/** Names in the sound table. */
const MUSIC: Readonly<Record<number, string>> = {
  [Music.Lobby]: "musicLobby",
  [Music.Hide]: "musicHide",
  [Music.Chase]: "musicChase",
  [Music.Hunt]: "musicHunt",
  [Music.Divination]: "musicDivination",
};

type Way = Pick<SoundManner, "place" | "reach" | "speed" | "isAlive" | "isTelling" | "yields">;

/** The addresses of all files of a sound; none when the table has none. */
function filesOf(name: string): string[] {
  const table = ConfigMgr.instance.getMap(CfgPath.soundGeneral);
  const row = table?.[name];
  if (!row) console.warn(table ? `no sound named "${name}"` : "the sound table isn't loaded");
  return [row?.value ?? []]
    .flat()
    .filter(Boolean)
    .map((file) => soundAddress(row!.soundPath, file));
}

/** Plays music and sounds by their name in the sound table. */
export class SoundMgr {
  static readonly instance = new SoundMgr();

  /** Music that was started here is playing. */
  isBGM = false;
  /** The music type that was started last. */
  curType: number = Music.Lobby;
  /** Plays that wait for their delay: the path of each. */
  private waiting = new Map<object, string>();
  private isOpen = (storage.get(SWITCH) ?? "1") === "1";

  constructor() {
    GlobalEvents.instance.on(EventName.SOUND_MGR_PLAY_BTN_CLICK, this, this.playBtnClick);
    GlobalEvents.instance.on(EventName.BACK_TO_FRONT, this, this.checkSound);
  }

  /** The player's sound switch. Switching on starts nothing by itself. */
  get isOpenVoice(): boolean {
    return this.isOpen;
  }
  set isOpenVoice(open: boolean) {
    this.isOpen = open;
    storage.set(SWITCH, open ? "1" : "0");
    if (open) return;
    this.stopBGM();
    sounds.stopAll();
  }

  /**
   * Fades into a piece, where it was left; one that plays already simply goes on. `loops` 0: without end.
   * Sounds that still wait for their delay are dropped.
   */
  playBGM(type: number = Music.Lobby, loops = 0, delay = 10): void {
    if (!this.isOpen) return;
    timer.clearAll(this);
    this.dropWaiting();
    timer.once(delay, this, this.startMusic, [type, loops]);
  }

  /**
   * A second piece over the first one, which steps back for it: `volume` 0 to 1, reached after so many ms. It goes on where
   * it was left, and may be asked for in each tick.
   */
  coverBGM(type: number, volume: number, ms = 1000): void {
    if (this.isOpen) sounds.coverMusic(filesOf(MUSIC[type] ?? "")[0] ?? "", volume, ms / 1000);
  }

  /** For music that will begin in the middle of a scene. */
  readyBGM(type: number): void {
    if (this.isOpen) for (const url of filesOf(MUSIC[type] ?? "")) sounds.ready(url);
  }

  /** Also what lies over it, and what was to begin. */
  stopBGM(): void {
    timer.clear(this, this.startMusic);
    sounds.stopMusic();
    this.isBGM = false;
  }

  /** The store's application goes silent behind others: what was playing begins again. */
  checkSound(): void {
    if (this.isBGM) this.playBGM(this.curType);
  }

  /** Everything but the music, and what still waits. */
  stopEffects(): void {
    this.dropWaiting();
    sounds.stopAll();
  }

  playBtnClick(): void {
    this.playSoundByName("clickGeneral");
  }

  /** The file of a sound, one of several by chance; empty when the table has none. */
  getFullUrlByName(name: string): string {
    const files = filesOf(name);
    return files[Math.floor(whim.next() * files.length)] ?? "";
  }

  /**
   * `loops` 0: until stopped. `volume`: 0 to 1; what can't be heard isn't played. `way`: how it gets to the player. Without a
   * delay the channel is returned.
   */
  playSound(path: string, delay = 0, loops = 1, volume = 1, way: Way = {}): SoundChannel | undefined {
    if (!SOUND.test(path) || !this.isOpen || !volume) return undefined;
    if (!delay) return sounds.playSound(path, { ...way, loops, volume });
    const play = {};
    this.waiting.set(play, path);
    void timer.wait(delay, play).then(() => {
      if (this.waiting.delete(play)) this.playSound(path, 0, loops, volume, way);
    });
    return undefined;
  }

  playSoundByName(name: string, delay = 0, loops = 1, volume = 1, way: Way = {}): SoundChannel | undefined {
    return name ? this.playSound(this.getFullUrlByName(name), delay, loops, volume, way) : undefined;
  }

  /** Whichever of its files were played, and those that still wait. */
  stopSoundByName(name: string): void {
    if (name) for (const path of filesOf(name)) this.stopSound(path);
  }

  stopSound(path: string): void {
    if (path) sounds.stopSound(path);
    for (const [play, waiting] of this.waiting) if (waiting === path) this.waiting.delete(play);
  }

  private dropWaiting(): void {
    for (const play of this.waiting.keys()) timer.clearAll(play);
    this.waiting.clear();
  }

  private startMusic(type: number, loops: number): void {
    if (!this.isOpen) return;
    sounds.playMusic(this.getFullUrlByName(MUSIC[type] ?? ""), loops);
    this.isBGM = true;
    this.curType = type;
  }
}
