/*
 * Writes the camera shots of the game as model files: nodes for the camera and the figures,
 * glowing shapes, particles and one clip that plays by itself. Each writer lists a few camera
 * corners; `ride` turns them into dense position and rotation tracks, with `lookingAt` working out
 * the angles. Nodes must exist before the clip that moves them, and the file is written last. The
 * root's `autoplay` has to equal the name of the clip.
 */
import { Euler, MathUtils, Matrix4, Vector3 } from "three";
import { modelFolder } from "../modelFolder.ts";
import type { ParticleSettings } from "../../src/engine/space/ParticleSettings.ts";
import { interpolate } from "../gltf/interpolate.ts";
import { dimmed } from "../gltf/dimmed.ts";
import type { Point } from "../gltf/MeshBuilder.ts";
import { ModelFile, type Track } from "../gltf/ModelFile.ts";
import { beam, ring, sigil } from "./glowShapes.ts";
import { POWERS } from "./powers.ts";


/** Keyframes of a moving camera: position and target by seconds. `tilt`: roll in degrees. */
type Ride = readonly (readonly [time: number, from: Point, at: Point, tilt?: number])[];

/** Euler degrees that turn a camera at `from` towards `at`. */
function lookingAt(from: Point, at: Point, tilt: number): Point {
  // For three.js, `lookAt` on a matrix points -z from the first point to the second, which is the
  // direction a camera looks in.
  const matrix = new Matrix4().lookAt(new Vector3(...from), new Vector3(...at), new Vector3(0, 1, 0));
  // In the order YXZ the angles are heading, pitch and roll. With the world's y as up the roll
  // comes out as 0, so `tilt` can simply be added to z.
  const { x, y, z } = new Euler().setFromRotationMatrix(matrix, "YXZ");
  return [MathUtils.radToDeg(x), MathUtils.radToDeg(y), MathUtils.radToDeg(z) + tilt];
}

/** Smooth keyframes along a ride, four for each second. */
function ride(node: Track["node"], corners: Ride): Track[] {
  // Corners need ascending times from 0 and at least two entries, the last one later than 0;
  // otherwise there is no stretch to divide.
  const length = corners.at(-1)?.[0] ?? 0;
  // Rounded up, so keys are never more than a quarter of a second apart: 9 s give 36 steps and 37
  // keys, 1.6 s give 7 steps and 8 keys.
  const steps = Math.ceil(length * 4);
  const keys = Array.from({ length: steps + 1 }, (_, i) => {
    // Even division puts the last key on the end of the ride. Corners between may fall between two
    // keys, as 4.2 s does between 4 and 4.25.
    const time = (length * i) / steps;
    // Index of the corner that ends the current stretch. At time 0 the search finds corner 0,
    // which has none before it, hence the minimum of 1. In the hunter's intro, 3 s gives index 2,
    // the stretch from 2 to 4.2 s.
    const next = Math.max(
      1,
      corners.findIndex(([corner]) => corner >= time),
    );
    const [[t0, from0, at0, tilt0 = 0], [t1, from1, at1, tilt1 = 0]] = [corners[next - 1], corners[next]] as [Ride[number], Ride[number]];
    // Eases in and out, so the camera comes to rest at each corner. At 3 s between 2 and 4.2 s the
    // linear share of 0.45 becomes 0.43, and a tilt from 7 to -6 stands at about 1.4.
    const share = MathUtils.smoothstep(time, t0, t1);
    // Position and target move separately and the angles are worked out for each key afterwards,
    // which keeps the target in the middle of the view. Blending the angles of two corners would
    // let it drift.
    return { time, from: interpolate(from0, from1, share), at: interpolate(at0, at1, share), tilt: MathUtils.lerp(tilt0, tilt1, share) };
  });
  return [
    { node, path: "position", keys: keys.map(({ time, from }) => [time, from]) },
    { node, path: "rotation", keys: keys.map(({ time, from, at, tilt }) => [time, lookingAt(from, at, tilt)]) },
  ];
}

const CAMERA_SETTINGS = { fieldOfView: 50, near: 0.1, far: 200 };

/**
 * Writes the intro of a hunter, who rises in a whirl of shadow; the camera circles the hunter and ends at the face. The
 * game controls the winds.
 */
export async function writeBossBirth(): Promise<void> {
  const { hunger, shadow } = POWERS;
  const file = new ModelFile();
  const root = file.node("bossborn_ani", undefined, {}, { autoplay: "born" });
  const camera = file.node("camera", root, { position: [0, 1.2, 4] }, { camera: CAMERA_SETTINGS });
  file.node("slot", root);

  // A complete set of settings, on which the other winds build; each of them states just what
  // differs.
  const gust: ParticleSettings = {
    max: 70,
    rate: 40,
    burst: 0,
    duration: 2,
    loop: false,
    life: [0.8, 1.6],
    speed: [0.8, 2],
    direction: [0, 1, 0],
    spread: 6,
    gravity: 0,
    orbit: 300,
    size: [0.2, 0.04],
    colours: [shadow.heart, shadow.rim],
    alpha: [0, 0],
    peak: 0.8,
    blending: "add",
    picture: "soft",
    shape: "ring",
    extent: [2.6, 0, 2.6],
  };
  const wind = file.node("wind_glow", root, {}, { particles: gust });
  // The third entry is the blast: no steady rate, but 60 motes at once, thrown outwards without
  // orbit and slowed by drag.
  const winds: Partial<ParticleSettings>[] = [
    { picture: "smoke", blending: "normal", colours: ["#241430", "#050308"], size: [0.8, 2], peak: 0.7, rate: 16, max: 40, orbit: 120 },
    { picture: "spark", colours: [hunger.heart, hunger.rim], size: [0.16, 0.03], rate: 50, max: 100, orbit: 420, extent: [3.4, 0, 3.4] },
    {
      rate: 0,
      burst: 60,
      direction: "out",
      speed: [3, 7],
      drag: 0.7,
      orbit: 0,
      extent: [0.6, 1.6, 0.6],
      shape: "sphere",
      colours: ["#ffffff", hunger.rim],
      life: [0.4, 0.9],
    },
    {
      picture: "leaf",
      blending: "normal",
      colours: ["#0c0810", "#0c0810"],
      size: [0.14, 0.1],
      spin: 300,
      orbit: 360,
      speed: [1.5, 3],
      rate: 24,
      extent: [2, 0, 2],
    },
    { picture: "spark", colours: [shadow.heart, shadow.rim], size: [0.1, 0.02], speed: [1.5, 3.5], orbit: 90, extent: [1.5, 0, 1.5], stretch: 0.08 },
  ];
  // Names follow the position in the list, `wind1` to `wind5`, so inserting or reordering entries
  // renames the nodes. As children of `wind_glow` they share whatever is done to that node.
  winds.forEach((change, i) => file.node(`wind${i + 1}`, wind, { position: [0, 0.1, 0] }, { particles: { ...gust, ...change } }));

  const light = file.lightMaterial("glow");
  const circle = file.mesh(file.node("circle", root, { position: [0, 0.05, 0] }), sigil(hunger.rim, 1.9, 7), light);
  // A dark figure against the light.
  const pillar = file.mesh(file.node("pillar", root, { position: [0, 0, -1.3] }), beam(shadow.rim, 1.3, 5, 1.9), light);
  // All tracks run to 9 s, so each has a defined end. The circle turns in steps of 120 degrees at
  // most: interpolated as quaternions, a step beyond 180 would go the shorter way round. The
  // pillar thins to nothing by 5 s in width and depth but keeps its height, and it stands at z =
  // -1.3, behind the hunter as the camera sees it.
  file.clip("born", [
    ...ride(camera, [
      [0, [1.9, 0.5, 3.4], [0, 0.3, 0]],
      // From beside the figure: seen from the floor, an apron would hide it.
      [2, [1.7, 1.1, 2.5], [0, 1.45, 0], 7],
      [4.2, [-1.1, 1.35, 2.5], [0, 1.65, 0], -6],
      [6, [-0.3, 1.65, 2.6], [0, 1.7, 0], -3],
      [9, [0.1, 1.9, 2.1], [0, 1.68, 0]],
    ]),
    {
      node: circle,
      path: "scale",
      keys: [
        [0, [0.05, 1, 0.05]],
        [1.6, [1, 1, 1]],
        [6, [1.1, 1, 1.1]],
        [7.5, [0, 0, 0]],
        [9, [0, 0, 0]],
      ],
    },
    {
      node: circle,
      path: "rotation",
      keys: [
        [0, [0, 0, 0]],
        [2.2, [0, 120, 0]],
        [4.5, [0, 240, 0]],
        [6.5, [0, 360, 0]],
        [9, [0, 400, 0]],
      ],
    },
    {
      node: pillar,
      path: "scale",
      keys: [
        [0, [0, 0, 0]],
        [1.6, [0.1, 0.2, 0.1]],
        [2.2, [1, 1, 1]],
        [4, [0.8, 1, 0.8]],
        [5, [0, 1, 0]],
        [9, [0, 1, 0]],
      ],
    },
  ]);
  await file.write(`${modelFolder}/bossborn_ani.lh`);
}

/**
 * Writes the opening: four hiders enter through the gate; the camera retreats before them, then passes them towards the
 * gate, which is sealed after 7.5 s.
 */
export async function writeOpening(): Promise<void> {
  const file = new ModelFile();
  const root = file.node("start_shot", undefined, {}, { autoplay: "walk_in" });
  // Metres that each hider walks along z in the first 5 s, about 0.7 m/s.
  const WALK = 3.4;
  // Where the hiders stop, as x and z; the order decides their node names, `role_01` to `role_04`.
  const places = [
    [0, 5],
    [-1, 4.4],
    [1.05, 4.2],
    [-1.9, 3.7],
  ] as const;
  // They start closer together and fan out: the last one goes from x = -1.33, z = 0.3 to x = -1.9,
  // z = 3.7. The key at 11 s holds the place until the camera's ride ends.
  const walks = places.map(([x, z], i): Track => {
    const node = file.node(`role_0${i + 1}`, root, { position: [x, 0, z - WALK] });
    return {
      node,
      path: "position",
      keys: [
        [0, [x * 0.7, 0, z - WALK]],
        [5, [x, 0, z]],
        [11, [x, 0, z]],
      ],
    };
  });
  const slot = file.node("cam_slot", root);
  const camera = file.node("camera", slot, { position: [0, 1.3, 6] }, { camera: CAMERA_SETTINGS });
  // The camera stays ahead of the foremost hider, 2.6 m at the start and 3.6 m at 5 s. Between 7.3
  // and 8.4 s its target jumps back to z = -1, so the gate is coming into view when it is sealed.
  file.clip("walk_in", [
    ...walks,
    ...ride(camera, [
      // From an angle at which no hider covers another.
      [0, [-0.35, 0.5, 4.2], [-0.2, 1.5, -1]],
      [5, [-0.45, 1.3, 8.6], [-0.4, 1.1, 4.4]],
      [7.3, [-0.5, 1.5, 8.9], [-0.4, 1.3, 3]],
      [8.4, [-0.3, 1.8, 8.2], [0, 1.9, -1]],
      [11, [0, 2.6, 6.6], [0, 2, -1]],
    ]),
  ]);
  await file.write(`${modelFolder}/start_shot.lh`);
}

/** Writes the shot of the gate whose seal breaks, seen over the heads of the waiting hiders. */
export async function writeGateShot(): Promise<void> {
  const { holy } = POWERS;
  /** Time at which the seal breaks, in seconds. */
  const BREAK_TIME = 0.4;
  const file = new ModelFile();
  const root = file.node("end_shot", undefined, {}, { autoplay: "end_cam" });
  const camera = file.node("camera", root, { position: [0, 1.6, 8] }, { camera: CAMERA_SETTINGS });
  const light = file.lightMaterial("glow");
  // Turned by 90 degrees about x, so that the ring stands upright and faces the camera. Its colour
  // is dimmed strongly because the wave grows across much of the view.
  const wave = file.mesh(file.node("wave", root, { position: [0, 1.9, -0.4], rotation: [90, 0, 0] }), ring(dimmed(holy.heart, 0.12), 0.72, 1, 0.75), light);
  // The shards fly mainly towards +z, where the camera stands. Their delay is the same constant
  // that starts the wave, so both move together when it changes.
  file.node(
    "shards",
    root,
    { position: [0, 1.8, -0.3] },
    {
      particles: {
        max: 90,
        rate: 0,
        burst: 90,
        delay: BREAK_TIME,
        duration: 0.1,
        loop: false,
        life: [0.6, 1.4],
        speed: [2, 6],
        direction: [0, 0.2, 1],
        spread: 60,
        gravity: 5,
        size: [0.16, 0.03],
        colours: [holy.heart, holy.rim],
        alpha: [1, 0],
        blending: "add",
        picture: "spark",
        shape: "box",
        extent: [2.4, 3, 0.2],
      } satisfies ParticleSettings,
    },
  );
  // The wave stays at scale 0 until the break, grows to 7 and is gone at 1.55 s, just before the
  // ride ends. Key times must ascend, so the break has to come before 1.4 s.
  file.clip("end_cam", [
    ...ride(camera, [
      [0, [1.5, 3.1, 8.2], [0, 1.9, -1]],
      [1.6, [0.2, 2.5, 5.6], [0, 2, -1]],
    ]),
    {
      node: wave,
      path: "scale",
      keys: [
        [0, [0, 0, 0]],
        [BREAK_TIME, [0, 0, 0]],
        [BREAK_TIME + 0.1, [1, 1, 1]],
        [1.5, [7, 7, 7]],
        [1.55, [0, 0, 0]],
      ],
    },
  ]);
  await file.write(`${modelFolder}/end_shot.lh`);
}

/** Writes the shot that moves slowly towards the hunter's face, for new players. */
export async function writeLookAtBoss(): Promise<void> {
  const file = new ModelFile();
  const root = file.node("lookAtBoss", undefined, {}, { autoplay: "creep" });
  const camera = file.node("camera", root, { position: [0, 1.7, 3.2] }, { camera: CAMERA_SETTINGS });
  // A single stretch, so the camera starts and stops gently without resting on the way. It closes
  // in from about 3.8 m to 2.3 m while the target rises from the chest to the face.
  file.clip(
    "creep",
    ride(camera, [
      [0, [1.1, 0.6, 3.6], [0, 1.2, 0]],
      [5, [0.1, 1.7, 2.3], [0, 1.75, 0]],
    ]),
  );
  await file.write(`${modelFolder}/lookAtBoss.lh`);
}
