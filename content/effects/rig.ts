import type { Node } from "@gltf-transform/core";
import { modelFolder } from "../modelFolder.ts";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { pictures } from "./pictures.ts";

/**
 * Distance and size of the pictures before the camera, in metres. They lie just beyond the near plane and cover every
 * screen.
 */
const OVERLAY = { distance: 0.3, width: 1.1, height: 0.62 };

/** Parts of the view that the doors of a hide point cover: left, top, right and bottom as shares. */
const DOOR_AREAS = [[0, 0, 0.16, 1], [0.84, 0, 1, 1], [0.16, 0, 0.84, 0.08], [0.16, 0.94, 0.84, 1]] as const;
/** Copies of the doors, one on the other: each one is drawn with at most half its opacity. */
const DOOR_LAYERS = 3;

/** Doors that fill a field of view of 90 degrees; `CameraMask` fits them to the screen. */
function hidePointDoors(): MeshBuilder {
  const { distance } = OVERLAY;
  const mesh = new MeshBuilder();
  for (let i = 0; i < DOOR_LAYERS; i += 1) {
    for (const [left, top, right, bottom] of DOOR_AREAS) {
      mesh.pictureArea = [left, top, right - left, bottom - top];
      const [x0, x1, y0, y1] = [left * 2 - 1, right * 2 - 1, 1 - bottom * 2, 1 - top * 2].map((share) => share * distance);
      mesh.face([x0, y0, -distance], [x1, y0, -distance], [x1, y1, -distance], [x0, y1, -distance]);
    }
  }
  return mesh;
}

/** Writes the camera that follows the player, with the overlays for buffs and for hiding. */
export async function writeCameraRig(): Promise<void> {
  const file = new ModelFile();
  const camera = file.node("camera", file.node("roleCamera"), {}, { camera: { fieldOfView: 60, near: 0.05, far: 300 } });
  const { width, height, distance } = OVERLAY;
  const [x, y] = [width / 2, height / 2];
  const whole = new MeshBuilder().face([-x, -y, -distance], [x, -y, -distance], [x, y, -distance], [-x, y, -distance]);
  const board = (node: Node, picture: keyof typeof pictures, shape = whole): void => {
    const look = file.material(picture, { picture: pictures[picture](), alpha: "blend", extras: { light: "none", overlay: true } });
    file.mesh(node, shape, look);
  };
  board(file.node("mask", camera, {}, { off: true }), "hidden", hidePointDoors());
  board(file.node("Mask", file.node("invisible", camera, {}, { off: true })), "invisible");
  board(file.node("perceive", camera, {}, { off: true }), "perceive");
  board(file.node("board", file.node("screen", camera, {}, { off: true })), "blinded");
  await file.write(`${modelFolder}/roleCamera.lh`);
}

/** Writes a pair of glowing footprints that head for -z. */
export async function writeFootprint(): Promise<void> {
  const file = new ModelFile();
  const look = file.material("footprint", {
    picture: pictures.footprint(),
    colour: [0.45, 0.8, 1, 1],
    alpha: "blend",
    extras: { light: "none", add: true },
  });
  const [x, z] = [0.24, 0.32];
  file.mesh(file.node("footprint"), new MeshBuilder().face([-x, 0, z], [x, 0, z], [x, 0, -z], [-x, 0, -z]), look);
  await file.write(`${modelFolder}/footprint.lh`);
}
