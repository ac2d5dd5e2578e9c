import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { dice } from "../../../noise.ts";
import type { SurfaceName } from "../../../castle/surfaces/surfaces.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { litWindow } from "./litWindow.ts";

const UP: Point = [0, 1, 0];
const STONE = "#a09aa8";
const SLATE = "#4a4660";

export interface Tower {
  at: readonly [number, number];
  radius: number;
  /** Heights of its foot, of its wall and of its roof; without a roof it has teeth. */
  foot?: number;
  height: number;
  roof?: number;
  sides?: number;
  surface?: SurfaceName;
  windows?: readonly number[];
}

/** A round tower, with small windows at some heights on the side from which one looks. */
export function tower(
  zone: Zone,
  { at: [x, z], radius, foot = 0, height, roof, sides = 18, surface = "ashlar", windows = [] }: Tower,
): void {
  const { mesh } = zone;
  const wide = 2 * radius * Math.tan(Math.PI / sides);
  const ring = (from: number, tall: number, reach: number, wear: SurfaceName, tint: string): void => {
    mesh.wear(wear, tint);
    const side = 2 * reach * Math.tan(Math.PI / sides);
    for (let i = 0; i < sides; i += 1) {
      mesh.within(placed([x, from, z], [0, (i / sides) * 360, 0]), () =>
        mesh.sheet([-side / 2, 0, reach], [1, 0, 0], UP, side, tall, [i * side, from]),
      );
    }
  };
  ring(foot, height, radius, surface, STONE);
  ring(foot + height - 0.9, 0.9, radius + 0.35, surface, STONE);
  mesh.wear("ashlar", "#6a6474").within(placed([x, foot + height - 0.9, z]), (it) =>
    it.lathe(
      [
        [radius, -0.5],
        [radius + 0.35, 0],
      ],
      sides,
    ),
  );
  if (roof) {
    const edge = radius + 0.75;
    mesh.wear("brick", SLATE);
    for (let i = 0; i < sides; i += 1) {
      const [a, b] = [(i / sides) * Math.PI * 2, ((i + 1) / sides) * Math.PI * 2];
      const at = (angle: number, share: number): Point => [
        x + Math.sin(angle) * edge * share,
        foot + height + roof * (1 - share) ** 1.15 - 0.1,
        z + Math.cos(angle) * edge * share,
      ];
      for (let step = 0; step < 5; step += 1) {
        const [low, high] = [1 - step / 5, 1 - (step + 1) / 5];
        if (high > 0) mesh.face(at(a, low), at(b, low), at(b, high), at(a, high));
        else mesh.face(at(a, low), at(b, low), at(a, 0));
      }
    }
    mesh.wear("plain", "#6a5a3a").tube(
      [
        [x, foot + height + roof - 0.3, z],
        [x, foot + height + roof + 1.4, z],
      ],
      [0.06, 0.02],
      5,
    );
  } else {
    mesh.wear("ashlar", STONE);
    for (let i = 0; i < sides; i += 2)
      mesh.within(placed([x, foot + height, z], [0, (i / sides) * 360, 0]), (it) =>
        it.box([0, 0.5, radius + 0.1], [wide * 1.05, 1, 0.5], "-y"),
      );
    mesh.within(placed([x, foot + height - 0.1, z]), (it) =>
      it.lathe(
        [
          [radius + 0.2, 0],
          [0, 0.01],
        ],
        sides,
      ),
    );
  }
  windows.forEach((y, i) => {
    const turn = (dice(Math.round(x * 7), i, 3) - 0.5) * 50;
    const angle = (turn * Math.PI) / 180;
    litWindow(
      zone,
      [x + Math.sin(angle) * (radius + 0.1), foot + y, z + Math.cos(angle) * (radius + 0.1)],
      radius * 0.28,
      radius * 0.62,
      turn,
      dice(i, Math.round(x), 5) > 0.3 ? 1 : 0,
    );
  });
}
