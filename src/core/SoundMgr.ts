import type { SoundChannel } from "../engine/device/SoundChannel.ts";
import type { SoundSettings } from "../engine/device/SoundSettings.ts";
import { sounds } from "../engine/device/sounds.ts";
import { storage } from "../engine/device/storage.ts";
import { timer } from "../engine/time/timer.ts";
import { cosmeticRandom } from "../engine/time/cosmeticRandom.ts";
import { CfgPath } from "./CfgPath.ts";
import { ConfigMgr } from "./ConfigMgr.ts";
import { EventName } from "./EventName.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { Music } from "./Music.ts";
import { soundAddress } from "./soundAddress.ts";

/** Key in local storage: "1" for on, "0" for off. */
const SETTING_KEY = "s_setSound";
/** Other addresses are empty rows. */
const SOUND_FILE = /\.(mp3|ogg)$/;

/** Names of music in the sound table. */
const MUSIC_NAMES: Readonly<Record<number, string>> = {
  [Music.Lobby]: "musicLobby",
  [Music.Hide]: "musicHide",
  [Music.Chase]: "musicChase",
  [Music.Hunt]: "musicHunt",
  [Music.Divination]: "musicDivination",
};

type SoundOptions = Pick<SoundSettings, "place" | "reach" | "speed" | "isVaried" | "ducksOthers" | "isDucked">;

/** Addresses of all files of a sound; none if it isn't in the table. */
function filesOf(name: string): string[] {
  const table = ConfigMgr.instance.getMap(CfgPath.soundGeneral);
  const row = table?.[name];
  if (!row) console.warn(table ? `no sound named "${name}"` : "the sound table isn't loaded");
  return [row?.value ?? []]
    .flat()
    .filter(Boolean)
    .map((file) => soundAddress(row!.soundPath, file));
}

/** Plays music and sounds by their names in the sound table. */
export class SoundMgr {
  static readonly instance = new SoundMgr();

  /** Whether music is playing. */
  isBGM = false;
  /** Type of the current or last music. */
  curType: number = Music.Lobby;
  /** Delayed sounds, with their addresses. */
  private delayed = new Map<object, string>();
  private isOpen = (storage.get(SETTING_KEY) ?? "1") === "1";

  constructor() {
    GlobalEvents.instance.on(EventName.SOUND_MGR_PLAY_BTN_CLICK, this, this.playBtnClick);
    GlobalEvents.instance.on(EventName.BACK_TO_FRONT, this, this.checkSound);
  }

  /** The player's sound setting. Turning it on doesn't start music. */
  get isOpenVoice(): boolean {
    return this.isOpen;
  }
  set isOpenVoice(open: boolean) {
    this.isOpen = open;
    storage.set(SETTING_KEY, open ? "1" : "0");
    if (open) return;
    this.stopBGM();
    sounds.stopAll();
  }

  /**
   * Fades to a piece of music, which resumes where it stopped. `loops`: number of plays; 0 for endless. Cancels delayed
   * sounds.
   */
  playBGM(type: number = Music.Lobby, loops = 0, delay = 10): void {
    if (!this.isOpen) return;
    timer.clearAll(this);
    this.cancelDelayed();
    timer.once(delay, this, this.startMusic, [type, loops]);
  }

  /** Fades in a second piece over the current one, to a volume from 0 to 1 within `ms`. May be called in each tick. */
  coverBGM(type: number, volume: number, ms = 1000): void {
    if (this.isOpen) sounds.coverMusic(filesOf(MUSIC_NAMES[type] ?? "")[0] ?? "", volume, ms / 1000);
  }

  /** Preloads music that will start during a scene. */
  readyBGM(type: number): void {
    if (this.isOpen) for (const url of filesOf(MUSIC_NAMES[type] ?? "")) sounds.ready(url);
  }

  /** Stops all music, including a second piece and a delayed start. */
  stopBGM(): void {
    timer.clear(this, this.startMusic);
    sounds.stopMusic();
    this.isBGM = false;
  }

  /** Restarts the music, which the store's application stops in the background. */
  checkSound(): void {
    if (this.isBGM) this.playBGM(this.curType);
  }

  /** Stops all sounds except music, including delayed ones. */
  stopEffects(): void {
    this.cancelDelayed();
    sounds.stopAll();
  }

  playBtnClick(): void {
    this.playSoundByName("clickGeneral");
  }

  /** Address of a sound, chosen randomly if there are several. Empty if it isn't in the table. */
  getFullUrlByName(name: string): string {
    const files = filesOf(name);
    return files[Math.floor(cosmeticRandom.next() * files.length)] ?? "";
  }

  /**
   * Plays a file. `loops`: number of plays; 0 until stopped. `volume`: 0 to 1. Returns the channel, unless the sound is
   * delayed.
   */
  playSound(path: string, delay = 0, loops = 1, volume = 1, options: SoundOptions = {}): SoundChannel | undefined {
    if (!SOUND_FILE.test(path) || !this.isOpen || !volume) return undefined;
    if (!delay) return sounds.playSound(path, { ...options, loops, volume });
    const play = {};
    this.delayed.set(play, path);
    void timer.wait(delay, play).then(() => {
      if (this.delayed.delete(play)) this.playSound(path, 0, loops, volume, options);
    });
    return undefined;
  }

  playSoundByName(
    name: string,
    delay = 0,
    loops = 1,
    volume = 1,
    options: SoundOptions = {},
  ): SoundChannel | undefined {
    return name ? this.playSound(this.getFullUrlByName(name), delay, loops, volume, options) : undefined;
  }

  /** Stops all files of a sound, including delayed ones. */
  stopSoundByName(name: string): void {
    if (name) for (const path of filesOf(name)) this.stopSound(path);
  }

  stopSound(path: string): void {
    if (path) sounds.stopSound(path);
    for (const [play, delayed] of this.delayed) if (delayed === path) this.delayed.delete(play);
  }

  private cancelDelayed(): void {
    for (const play of this.delayed.keys()) timer.clearAll(play);
    this.delayed.clear();
  }

  private startMusic(type: number, loops: number): void {
    if (!this.isOpen) return;
    sounds.playMusic(this.getFullUrlByName(MUSIC_NAMES[type] ?? ""), loops);
    this.isBGM = true;
    this.curType = type;
  }
}
