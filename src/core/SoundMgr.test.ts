import { beforeEach, expect, test, vi } from "vitest";
import { loader } from "../engine/device/loader.ts";
import { sounds } from "../engine/device/sounds.ts";
import { storage } from "../engine/device/storage.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { ticks } from "../engine/time/ticks.ts";
import { CfgPath } from "./CfgPath.ts";
import { ConfigMgr } from "./ConfigMgr.ts";
import { EventName } from "./EventName.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { SoundMgr } from "./SoundMgr.ts";

const manager = SoundMgr.instance;
const playMusic = vi.spyOn(sounds, "playMusic");
const playSound = vi.spyOn(sounds, "playSound");
const ONCE = { loops: 1, volume: 1 };

loader.put(CfgPath.soundGeneral, "json", {
  musicLobby: { value: "lobby.mp3", soundPath: "sound" },
  musicHide: { value: "hide.mp3", soundPath: "sound" },
  clickGeneral: { value: "click.mp3", soundPath: "soundsP1" },
  steps: { value: ["a.mp3", "b.mp3"], soundPath: "soundsP2" },
  silent: { value: "", soundPath: "soundsP2" },
});
ConfigMgr.instance.init();

beforeEach(() => {
  manager.isOpenVoice = true;
  playMusic.mockClear();
  playSound.mockClear();
});

test("of two successive pieces of music only the second one starts", async () => {
  manager.playBGM(1);
  manager.playBGM(2);
  await ticks.step(3);
  expect(playMusic).toHaveBeenCalledExactlyOnceWith("sound/hide.mp3", 0);
  expect(manager).toMatchObject({ isBGM: true, curType: 2 });
});

test("the current music restarts when the game returns to the front", async () => {
  const comeBack = async () => {
    GlobalEvents.instance.event(EventName.BACK_TO_FRONT);
    await ticks.step(3);
  };
  manager.stopBGM();
  await comeBack();
  expect(playMusic).not.toHaveBeenCalled();
  manager.playBGM(2);
  await ticks.step(3);
  await comeBack();
  expect(playMusic.mock.calls).toEqual([
    ["sound/hide.mp3", 0],
    ["sound/hide.mp3", 0],
  ]);
});

test("music that is muted or stopped before its start isn't played", async () => {
  manager.playBGM(1);
  manager.stopBGM();
  await ticks.step(3);
  manager.playBGM(1);
  manager.isOpenVoice = false;
  await ticks.step(3);
  expect(playMusic).not.toHaveBeenCalled();
  expect(manager.isBGM).toBe(false);
});

test("the sound setting is saved", () => {
  const atNextStart = () => {
    const other = new SoundMgr();
    GlobalEvents.instance.offAllCaller(other);
    return other.isOpenVoice;
  };
  manager.isOpenVoice = false;
  expect(atNextStart()).toBe(false);
  storage.remove("s_setSound");
  expect(atNextStart()).toBe(true);
});

test("plays a random file of a sound, also after a delay, and nothing for unknown names", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  manager.playSoundByName("steps");
  manager.playSoundByName("clickGeneral", 100, 3);
  for (const name of ["", "silent", "nobody"]) expect(manager.playSoundByName(name)).toBeUndefined();
  expect(playSound).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^soundsP2\/[ab]\.mp3$/), ONCE);
  await ticks.stepMs(150);
  expect(playSound).toHaveBeenLastCalledWith("soundsP1/click.mp3", { loops: 3, volume: 1 });
  manager.playSoundByName("clickGeneral", 100, 1, 0.4);
  manager.playSoundByName("clickGeneral", 100, 1, 0);
  await ticks.stepMs(150);
  expect(playSound.mock.calls.slice(2)).toEqual([["soundsP1/click.mp3", { loops: 1, volume: 0.4 }]]);
});

test("a delayed sound keeps its position", async () => {
  const place = { position: new Vector3() };
  manager.playSoundByName("steps", 100, 1, 1, { place });
  manager.playSoundByName("clickGeneral");
  await ticks.stepMs(150);
  expect(playSound.mock.calls.map(([, manner]) => manner?.place)).toEqual([undefined, place]);
});

test("inside the store's application sounds have other files", () => {
  vi.stubGlobal("nativeRuntime", {});
  manager.playSoundByName("clickGeneral");
  expect(playSound).toHaveBeenCalledExactlyOnceWith("appSounds/click.ogg", ONCE);
  vi.unstubAllGlobals();
});

test("the click sound depends on the sound setting", () => {
  GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
  manager.isOpenVoice = false;
  GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
  expect(playSound).toHaveBeenCalledExactlyOnceWith("soundsP1/click.mp3", ONCE);
});

test("stopping a sound stops all its files, including delayed ones", async () => {
  const stopSound = vi.spyOn(sounds, "stopSound");
  manager.playSoundByName("steps", 100, 0);
  manager.playSoundByName("clickGeneral", 100);
  manager.stopSoundByName("steps");
  expect(stopSound.mock.calls.flat()).toEqual(["soundsP2/a.mp3", "soundsP2/b.mp3"]);
  await ticks.stepMs(150);
  expect(playSound).toHaveBeenCalledExactlyOnceWith("soundsP1/click.mp3", ONCE);
});

test("a change of music cancels delayed sounds", async () => {
  manager.playSoundByName("clickGeneral", 100);
  manager.playBGM(2);
  manager.playSoundByName("steps", 100);
  await ticks.stepMs(150);
  expect(playSound).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("soundsP2/"), ONCE);
});
