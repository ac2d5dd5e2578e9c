import { beforeAll, expect, test, vi } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { services } from "../core/services.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import type { SoundChannel } from "../engine/device/SoundChannel.ts";
import { Node3D } from "../engine/space/Node3D.ts";
import { ticks } from "../engine/time/ticks.ts";
import { SoundSystem } from "./SoundSystem.ts";

beforeAll(openRoom);

test("footsteps alternate, and get quieter with the distance", async () => {
  const channels: { name: string; volume: number; url: string; stop(): void }[] = [];
  const player = vi.spyOn(SoundMgr.instance, "playSoundByName").mockImplementation((name) => {
    channels.push({ name, volume: 1, url: name, stop() {} });
    return channels.at(-1) as unknown as SoundChannel;
  });
  const [walker] = addHiders(1);
  const steps = new SoundSystem(walker);
  steps.setTargets(new Node3D("ears"));
  steps.addSound("steps", ["left", "right"]);
  await ticks.stepMs(10_000);
  expect(channels.map(({ name }) => name)).toEqual(["left", "right", "left"]);
  walker.transform.position = { x: 15, y: 0, z: 0 };
  await ticks.stepMs(20);
  expect(channels[2].volume).toBe(0.5);
  steps.stopAll();
  await ticks.stepMs(5000);
  expect(channels.length).toBe(3);
  player.mockRestore();
});

test("the messaging channel plays them on its own player, unless the player turned sound off", async () => {
  const player = { src: "", autoplay: false, volume: 1, play: vi.fn(), stop: vi.fn() };
  vi.stubGlobal("ql", { createInnerAudioContext: () => player });
  services.platform.isQuellin = true;
  const [walker] = addHiders(1);
  const steps = new SoundSystem(walker);
  steps.addSound("steps", ["monsterFootstep1", "monsterFootstep2"], 4000, true);
  const first = player.src;
  await ticks.stepMs(5100);
  expect([first, player.src]).toEqual([expect.stringMatching(/\.mp3$/), expect.not.stringContaining(first)]);
  SoundMgr.instance.isOpenVoice = false;
  await ticks.stepMs(10_000);
  expect(player.play).toHaveBeenCalledTimes(2);
  steps.stopAll();
  expect(player.stop).toHaveBeenCalled();
  SoundMgr.instance.isOpenVoice = true;
  services.platform.isQuellin = false;
  vi.unstubAllGlobals();
});
