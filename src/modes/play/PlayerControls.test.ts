import { afterEach, expect, test } from "vitest";
import { keyboard } from "../../engine/device/keyboard.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerControls } from "./PlayerControls.ts";

const CODES = { W: 87, S: 83, A: 65, D: 68 } as const;

afterEach(() => Object.values(CODES).forEach(keyboard.release));

test.each([
  ["W", 180, 1],
  ["S", 0, 1],
  ["A", 270, 1],
  ["WD", 135, 1],
  ["AS", 315, 1],
  ["WSD", 90, 1],
  ["WS", -1, 0],
  ["", -1, 0],
])("keys %s push to %i degrees, with strength %i", async (keys, rockerDeg, rockerPer) => {
  const keyBoardInput = { rockerDeg: 0, rockerPer: 0 };
  const cameraRoot = new Node3D("rig");
  const hud = {
    addRockerControl: (onMove: (degrees: number, strength: number) => void) => onMove(-1, 0),
    removeRockerControl() {},
  };
  const match = { listen() {}, keyBoardInput, mapMgr: { cameraRoot }, gameViewMgr: hud };
  const controls = new PlayerControls(match as unknown as Match);
  Object.assign(controls, { hasKeys: true });
  for (const key of keys) keyboard.press(CODES[key as keyof typeof CODES]);
  controls.addRockerControl();
  await ticks.step(2);
  expect(keyBoardInput).toMatchObject({ rockerDeg, rockerPer });
  controls.removeRockerControl();
});
