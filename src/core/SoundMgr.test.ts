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

test("of two pieces of music asked for at once only the second starts", async () => {
  manager.playBGM(1);
  manager.playBGM(2);
  await ticks.step(3);
  expect(playMusic).toHaveBeenCalledExactlyOnceWith("sound/hide.mp3", 0);
  expect(manager).toMatchObject({ isBGM: true, curType: 2 });
});

test("what was playing begins again when the game comes back to the front, and nothing else does", async () => {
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

test("music that is muted or stopped before it starts stays silent", async () => {
  manager.playBGM(1);
  manager.stopBGM();
  await ticks.step(3);
  manager.playBGM(1);
  manager.isOpenVoice = false;
  await ticks.step(3);
  expect(playMusic).not.toHaveBeenCalled();
  expect(manager.isBGM).toBe(false);
});

test("the switch outlives the page", () => {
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

test("plays one of several files, now or later, and nothing for unknown names", async () => {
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

test("a sound that waits still comes from its place, and no other one does", async () => {
  const place = { position: new Vector3() };
  manager.playSoundByName("steps", 100, 1, 1, { place });
  manager.playSoundByName("clickGeneral");
  await ticks.stepMs(150);
  expect(playSound.mock.calls.map(([, manner]) => manner?.place)).toEqual([undefined, place]);
});

test("in the store's application sounds are files of its own", () => {
  vi.stubGlobal("nativeRuntime", {});
  manager.playSoundByName("clickGeneral");
  expect(playSound).toHaveBeenCalledExactlyOnceWith("appSounds/click.ogg", ONCE);
  vi.unstubAllGlobals();
});

test("the click sound is heard while sound is on", () => {
  GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
  manager.isOpenVoice = false;
  GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
  expect(playSound).toHaveBeenCalledExactlyOnceWith("soundsP1/click.mp3", ONCE);
});

test("who stops a sound stops all of its files, and those that were to come", async () => {
  const stopSound = vi.spyOn(sounds, "stopSound");
  manager.playSoundByName("steps", 100, 0);
  manager.playSoundByName("clickGeneral", 100);
  manager.stopSoundByName("steps");
  expect(stopSound.mock.calls.flat()).toEqual(["soundsP2/a.mp3", "soundsP2/b.mp3"]);
  await ticks.stepMs(150);
  expect(playSound).toHaveBeenCalledExactlyOnceWith("soundsP1/click.mp3", ONCE);
});

test("sounds that wait while the music changes are dropped", async () => {
  manager.playSoundByName("clickGeneral", 100);
  manager.playBGM(2);
  manager.playSoundByName("steps", 100);
  await ticks.stepMs(150);
  expect(playSound).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("soundsP2/"), ONCE);
});
