import type { Node } from "@gltf-transform/core";
import { modelFolder } from "../modelFolder.ts";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { pictures } from "./pictures.ts";


/** A little beyond the near plane, and large enough for every screen. */
const OVERLAY = { distance: 0.3, width: 1.1, height: 0.62 };

/** The camera that follows the player, with the pictures that buffs and hiding lay over its view. */
export async function writeCameraRig(): Promise<void> {
  const file = new ModelFile();
  const camera = file.node("camera", file.node("roleCamera"), {}, { camera: { fieldOfView: 60, near: 0.05, far: 300 } });
  const board = (node: Node, picture: keyof typeof pictures): void => {
    const look = file.material(picture, { picture: pictures[picture](), alpha: "blend", extras: { light: "none", overlay: true } });
    const { width, height, distance } = OVERLAY;
    const [x, y] = [width / 2, height / 2];
    file.mesh(node, new MeshBuilder().face([-x, -y, -distance], [x, -y, -distance], [x, y, -distance], [-x, y, -distance]), look);
  };
  board(file.node("mask", camera, {}, { off: true }), "hidden");
  board(file.node("Mask", file.node("invisible", camera, {}, { off: true })), "invisible");
  board(file.node("perceive", camera, {}, { off: true }), "perceive");
  board(file.node("board", file.node("screen", camera, {}, { off: true })), "blinded");
  await file.write(`${modelFolder}/roleCamera.lh`);
}

/** One pair of glowing footprints, heading for -z. */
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
