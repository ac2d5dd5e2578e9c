/*
 * Models small props from tubes, spheres, lathes and boxes and writes one of them as a model with
 * a looping turn. A function in `THINGS` starts a fresh `MeshBuilder` at each call, and
 * `writeThing` takes such a mesh, hangs it under a root node and saves it. The builder keeps
 * state, so order matters: a colour holds for the shapes after it until the next one is set, and
 * `paint` changes the vertices that are already there, so parts that should keep their plain
 * colour come after it.
 */
import { Color, Matrix4 } from "three";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { placed } from "../gltf/placed.ts";
import { spin } from "../gltf/spin.ts";

/** Items that lie in the castle: about 40 cm high, standing on the origin, and turning. */

const IRON = "#55505c";
const BRASS = "#c8963c";
const SILVER = "#b8c0cc";
const WOOD = "#5a3a22";
/**
 * A `Color` and not a string as above, because `eye` blends towards it inside `paint`, where
 * colours are linear. It is shared, so it may only be read.
 */
const VEIN_COLOUR = new Color("#a02c3c");

/**
 * Runs from the bottom up, as `lathe` needs for outward faces. `flask` takes the last pair as the
 * neck's radius and the rim's height.
 */
type Outline = readonly (readonly [radius: number, height: number])[];

/** A hoop of wire round the y axis of `place`. */
function hoop(mesh: MeshBuilder, radius: number, thick: number, place = new Matrix4(), sides = 18): MeshBuilder {
  // One point more than `sides`: the last repeats the first, so the tube's two capped ends meet
  // and the hoop closes. With 18 sides the points are 20 degrees apart.
  const points = Array.from({ length: sides + 1 }, (_, i): Point => {
    const angle = (i / sides) * Math.PI * 2;
    return [Math.sin(angle) * radius, 0, Math.cos(angle) * radius];
  });
  return mesh.within(place, () =>
    mesh.tube(points, thick, 6),
  );
}

/** A corked flask whose liquid is brighter towards the top. */
function flask(liquid: string, glass: Outline): MeshBuilder {
  // `ROUND_FLASK` ends in [0.04, 0.34], so its neck is 0.04 and its top 0.34. The defaults serve
  // an empty outline.
  const [neck = 0.04, top = 0.3] = glass.at(-1) ?? [];
  // The added [0, 0] closes the base. The top stays open, and the cork sits in it.
  const mesh = new MeshBuilder().colour(liquid).lathe([[0, 0], ...glass], 14);
  // The factor grows from 0.6 at the base to 1.5 at the rim. This runs before the cork and the
  // brass hoop are added, which therefore keep even colours.
  mesh.paint((colour, position) => colour.multiplyScalar(0.6 + 0.9 * (position.y / top)));
  mesh.colour("#8a6a44").sphere([0, top + 0.01, 0], [neck * 0.95, 0.04, neck * 0.95], 10, 6);
  return hoop(mesh.colour(BRASS), neck * 1.1, 0.012, placed([0, top - 0.03, 0]), 12);
}

/**
 * Cylinders stand along y, so the turn of 90 degrees about x points them to the front, +z. The
 * layers follow each other there: case to 0.03, dial from 0.032 to 0.036, hands from 0.036 to
 * 0.044. A new part needs its own depth, or it vanishes in the layer before it.
 */
function clock(): MeshBuilder {
  const mesh = new MeshBuilder().colour(BRASS).within(placed([0, 0.2, -0.03], [90, 0, 0]), (it) => it.cylinder(0.17, 0.06, 20));
  mesh.colour("#efe6cc").within(placed([0, 0.2, 0.032], [90, 0, 0]), () => mesh.cylinder(0.14, 0.004, 20));
  mesh.colour("#201810").box([0, 0.25, 0.04], [0.014, 0.1, 0.008]).box([0.035, 0.2, 0.04], [0.08, 0.014, 0.008]);
  for (let hour = 0; hour < 12; hour += 1) {
    // Sine for x and cosine for y begin at the top and go clockwise as seen from the front: hour 3
    // gives x = 0.12 and y = 0.2.
    const turn = (hour * Math.PI) / 6;
    mesh.box([Math.sin(turn) * 0.12, 0.2 + Math.cos(turn) * 0.12, 0.038], [0.012, 0.012, 0.006]);
  }
  // The upright ring's wire reaches down to 0.42 - 0.045 - 0.012 = 0.363, a little into the case,
  // whose top is at 0.37.
  return hoop(mesh.colour(BRASS), 0.045, 0.012, placed([0, 0.42, 0], [90, 0, 0]), 12);
}

function mask(): MeshBuilder {
  const mesh = new MeshBuilder().colour("#e8e2d2").sphere([0, 0.2, 0], [0.14, 0.2, 0.07], 16, 12);
  // The eyes are dark bodies and not holes. The face's surface lies near z = 0.063 there, and they
  // reach 0.08.
  mesh.colour("#0c0810").sphere([-0.055, 0.24, 0.05], [0.036, 0.022, 0.03], 10, 6).sphere([0.055, 0.24, 0.05], [0.036, 0.022, 0.03], 10, 6);
  mesh.colour("#8a1c2a").sphere([0, 0.1, 0.055], [0.045, 0.012, 0.02], 10, 6);
  mesh
    .colour("#6a3a9a")
    .tube(
      [
        [-0.055, 0.21, 0.07],
        [-0.05, 0.13, 0.064],
      ],
      [0.008, 0.002],
      5,
    )
    .tube(
      [
        [0.055, 0.21, 0.07],
        [0.05, 0.13, 0.064],
      ],
      [0.008, 0.002],
      5,
    );
  return mesh.colour(BRASS).tube(
    [
      [-0.14, 0.26, 0],
      [0, 0.41, 0.02],
      [0.14, 0.26, 0],
    ],
    [0.012, 0.02, 0.012],
    6,
  );
}

function amulet(): MeshBuilder {
  const mesh = hoop(new MeshBuilder().colour(BRASS), 0.13, 0.018, placed([0, 0.18, 0], [90, 0, 0]));
  mesh.colour("#ffe9a0").sphere([0, 0.18, 0], [0.07, 0.09, 0.04], 8, 4);
  for (let ray = 0; ray < 8; ray += 1) {
    const turn = (ray * Math.PI) / 4;
    // A ray starts on the hoop's own radius, 0.13, so no gap shows between them, and thins out
    // towards 0.2.
    const [x, y] = [Math.sin(turn), Math.cos(turn)];
    mesh.colour(BRASS).tube(
      [
        [x * 0.13, 0.18 + y * 0.13, 0],
        [x * 0.2, 0.18 + y * 0.2, 0],
      ],
      [0.014, 0.002],
      5,
    );
  }
  return mesh.colour("#8a7040").tube(
    [
      [-0.04, 0.38, 0],
      [-0.1, 0.46, -0.02],
      [0.1, 0.46, -0.02],
      [0.04, 0.38, 0],
    ],
    [0.006, 0.006, 0.006, 0.006],
    5,
  );
}

function dagger(): MeshBuilder {
  const blade: Point[] = [
    [0, 0.06, 0],
    [0.035, 0.16, 0],
    [-0.02, 0.25, 0],
    [0.03, 0.34, 0],
  ];
  // The points are listed from the tip upwards but the radii from the hilt downwards, hence the
  // reversal: 0.034 belongs to y = 0.34 and 0.002 to the tip at y = 0.06.
  const mesh = new MeshBuilder().colour("#fff2a8").tube([...blade].reverse(), [0.034, 0.03, 0.026, 0.002], 4);
  mesh.colour(BRASS).tube(
    [
      [-0.09, 0.36, 0],
      [0, 0.34, 0],
      [0.09, 0.36, 0],
    ],
    [0.012, 0.02, 0.012],
    6,
  );
  return mesh
    .colour("#4a2a6a")
    .tube(
      [
        [0, 0.34, 0],
        [0, 0.45, 0],
      ],
      [0.018, 0.016],
      8,
    )
    .colour("#a070ff")
    .sphere([0, 0.47, 0], 0.026, 8, 6);
}

function doll(): MeshBuilder {
  const mesh = new MeshBuilder()
    .colour("#a98a5c")
    .sphere([0, 0.15, 0], [0.08, 0.11, 0.06], 10, 7)
    .sphere([0, 0.33, 0], [0.09, 0.09, 0.08], 10, 7);
  // -1 and 1 mirror arm, leg and eye in the plane x = 0.
  for (const side of [-1, 1]) {
    mesh
      .colour("#9a7c50")
      .tube(
        [
          [side * 0.06, 0.22, 0],
          [side * 0.16, 0.17, 0.02],
        ],
        [0.03, 0.026],
        6,
      )
      .tube(
        [
          [side * 0.04, 0.08, 0],
          [side * 0.06, 0, 0.05],
        ],
        [0.034, 0.03],
        6,
      );
    mesh.colour("#16100c").sphere([side * 0.035, 0.35, 0.07], [0.018, 0.018, 0.01], 8, 5);
  }
  // The band crosses the neck, where the body, up to 0.26, and the head, from 0.24, run into each
  // other.
  return mesh.colour("#7a2430").box([0, 0.235, 0], [0.13, 0.025, 0.12]);
}

/** An eye without a lid, held by claws. It seems to look back from every side. */
function eye(): MeshBuilder {
  const middle = 0.22;
  const mesh = new MeshBuilder().colour("#e8dccb").sphere([0, middle, 0], 0.125, 18, 12);
  // Red grows with the distance from the z axis: none up to 0.075, 0.3 at 0.1 and 0.6 at the
  // outline, 0.125. Iris, pupil and glint are added later and stay untinted.
  mesh.paint((colour, { x, y }) => colour.lerp(VEIN_COLOUR, Math.max(0, Math.hypot(x, y - middle) - 0.075) * 12));
  mesh.colour("#e0a020").sphere([0, middle, 0.058], 0.08, 18, 10);
  // Reaches z = 0.144, just in front of the iris, which ends at 0.138. A smaller depth would sink
  // it.
  mesh.colour("#0a0610").sphere([0, middle, 0.104], [0.016, 0.055, 0.04], 10, 8);
  mesh.colour("#ffffff").sphere([0.03, middle + 0.035, 0.118], 0.014, 6, 4);
  for (let claw = 0; claw < 5; claw += 1) {
    const turn = (claw / 5) * Math.PI * 2;
    // The minus sign puts claw 0 at the back. Claws 2 and 3 then stand at 144 and 216 degrees, and
    // the pupil looks out between them.
    const at = (radius: number, y: number): Point => [Math.sin(turn) * radius, y, -Math.cos(turn) * radius];
    mesh.colour(BRASS).tube([at(0.02, 0.03), at(0.11, 0.07), at(0.145, 0.16), at(0.125, 0.23)], [0.02, 0.018, 0.014, 0.003], 6);
  }
  // The foot is still brass from the last claw. It narrows from 0.08 to 0.05 and covers the claws'
  // lower ends.
  return mesh.cylinder(0.08, 0.03, 10, 0.05);
}

/** A hand mirror with something violet moving inside. */
function mirror(): MeshBuilder {
  const [middle, width, height] = [0.3, 0.12, 0.16];
  // The silver back ends at z = 0.002 and the violet glass bulges to 0.012, so silver shows behind
  // and violet in front.
  const mesh = new MeshBuilder().colour(SILVER).sphere([0, middle, -0.012], [width, height, 0.014], 20, 6);
  mesh.colour("#5a3aa8").sphere([0, middle, 0], [width * 0.9, height * 0.9, 0.012], 20, 8);
  for (const x of [-0.045, 0.005]) mesh.colour("#c8b0ff").tube([[x, 0.25, 0.009], [x + 0.05, 0.36, 0.009]], [0.006, 0.006], 5);
  // An ellipse needs two radii, which `hoop` does not offer. Point 24 repeats point 0 to close the
  // frame.
  const frame = Array.from({ length: 25 }, (_, i): Point => {
    const turn = (i / 24) * Math.PI * 2;
    return [Math.sin(turn) * width, middle + Math.cos(turn) * height, 0];
  });
  mesh.colour(BRASS).tube(frame, 0.015, 6);
  mesh.tube([[0, 0.15, 0], [0, 0.08, 0], [0, 0.01, 0]], [0.014, 0.024, 0.018], 8);
  for (const side of [-1, 1]) {
    mesh.tube([[0, 0.135, 0], [side * 0.06, 0.15, 0], [side * 0.11, 0.2, 0]], [0.014, 0.014, 0.003], 6);
  }
  return mesh.colour("#a070ff").sphere([0, middle + height + 0.015, 0.004], 0.024, 8, 6);
}

function lantern(): MeshBuilder {
  const mesh = new MeshBuilder().colour(IRON).cylinder(0.12, 0.03, 6);
  mesh.colour("#ffb04a").sphere([0, 0.14, 0], [0.05, 0.09, 0.05], 10, 8);
  for (let i = 0; i < 6; i += 1) {
    // The same angles as the corners of a six-sided `lathe`, so the bars stand at the corners of
    // base and roof. Both of those have six sides too; change the three together.
    const [x, z] = [Math.sin((i * Math.PI) / 3) * 0.1, Math.cos((i * Math.PI) / 3) * 0.1];
    mesh.colour(IRON).tube(
      [
        [x, 0.02, z],
        [x, 0.26, z],
      ],
      [0.009, 0.009],
      5,
    );
  }
  mesh.within(placed([0, 0.26, 0]), () =>
    mesh.lathe(
      [
        [0, 0],
        [0.13, 0],
        [0.05, 0.08],
        [0, 0.1],
      ],
      6,
      true,
    ),
  );
  return hoop(mesh, 0.045, 0.009, placed([0, 0.4, 0], [90, 0, 0]), 12);
}

function horn(): MeshBuilder {
  const bend: Point[] = [
    [-0.16, 0.36, 0],
    [-0.1, 0.22, 0],
    [0.02, 0.14, 0],
    [0.16, 0.18, 0],
    [0.21, 0.26, 0],
  ];
  // One radius for each point of `bend`, from the mouthpiece to the bell.
  const mesh = new MeshBuilder().colour("#4a9ac8").tube(bend, [0.015, 0.03, 0.05, 0.075, 0.1], 12);
  // The tilts lay each hoop across the tube. The bell's last stretch leans about 32 degrees from
  // upright, and the hoop's axis 28.
  hoop(mesh.colour(SILVER), 0.1, 0.014, placed([0.21, 0.26, 0], [0, 0, -28]));
  return hoop(mesh, 0.052, 0.01, placed([0.02, 0.14, 0], [0, 0, 80]), 12);
}

function hourglass(): MeshBuilder {
  const mesh = new MeshBuilder().colour("#bfe8d0").within(placed([0, 0.03, 0]), (it) =>
    it.lathe(
      [
        [0, 0],
        [0.085, 0.01],
        [0.08, 0.09],
        [0.016, 0.165],
        [0.08, 0.24],
        [0.085, 0.32],
        [0, 0.33],
      ],
      14,
    ),
  );
  // Slightly wider than the glass, 0.088 against 0.085, so the filling shows on the outside.
  mesh.colour("#3fb98a").sphere([0, 0.06, 0], [0.088, 0.05, 0.088], 12, 6);
  // The plates fill 0 to 0.03 and 0.36 to 0.39, and the glass fits exactly between them. The posts
  // run from 0.02 to 0.37 and so sink into both.
  for (const y of [0, 0.36]) mesh.colour(WOOD).within(placed([0, y, 0]), () => mesh.cylinder(0.13, 0.03, 8));
  for (let i = 0; i < 4; i += 1) {
    // 0.8 radians, about 46 degrees, moves the posts to the diagonals.
    const [x, z] = [Math.sin((i * Math.PI) / 2 + 0.8) * 0.108, Math.cos((i * Math.PI) / 2 + 0.8) * 0.108];
    mesh.colour(BRASS).tube(
      [
        [x, 0.02, z],
        [x, 0.37, z],
      ],
      [0.011, 0.011],
      6,
    );
  }
  return mesh;
}

function chain(): MeshBuilder {
  const mesh = new MeshBuilder();
  for (let i = 0; i < 9; i += 1) {
    const turn = i * 0.7;
    // A link sits 0.7 radians further round and 0.036 higher than the one before. Nine links rise
    // from 0.05 to 0.338 in a little less than one round. The tilt alternates between 20 and 75
    // degrees, so that neighbours cross.
    const place = placed([Math.sin(turn) * 0.12, 0.05 + i * 0.036, Math.cos(turn) * 0.12], [i % 2 ? 75 : 20, (turn * 180) / Math.PI, 30]);
    // Links 0, 3 and 6 are violet, the others iron.
    hoop(mesh.colour(i % 3 ? IRON : "#a070ff"), 0.05, 0.013, place, 10);
  }
  return mesh;
}

const ROUND_FLASK: Outline = [
  [0.07, 0],
  [0.13, 0.05],
  [0.14, 0.12],
  [0.1, 0.2],
  [0.042, 0.25],
  [0.04, 0.34],
];
const TALL_FLASK: Outline = [
  [0.08, 0],
  [0.085, 0.02],
  [0.085, 0.2],
  [0.04, 0.27],
  [0.036, 0.36],
];
const WIDE_FLASK: Outline = [
  [0.15, 0],
  [0.155, 0.02],
  [0.06, 0.2],
  [0.042, 0.26],
  [0.042, 0.34],
];
const DROP_FLASK: Outline = [
  [0.03, 0],
  [0.1, 0.05],
  [0.115, 0.11],
  [0.07, 0.21],
  [0.034, 0.29],
  [0.034, 0.36],
];

/** Shapes by file name. */
export const THINGS: Record<string, () => MeshBuilder> = {
  prop30101: () => flask("#c82a3a", ROUND_FLASK),
  prop30102: () => flask("#6ac8e8", TALL_FLASK),
  i_3003: () => flask("#8a4ad0", WIDE_FLASK),
  prop30105: () => flask("#3a4a8a", DROP_FLASK),
  prop30201: clock,
  prop30202: mask,
  i_3010: amulet,
  i_2005: dagger,
  prop30205: eye,
  prop30206: doll,
  prop30207: mirror,
  prop30301: lantern,
  prop30302: horn,
  prop30303: hourglass,
  i_1004: chain,
};

export async function writeThing(name: string, body: MeshBuilder): Promise<void> {
  const file = new ModelFile();
  const look = file.material("thing", { roughness: 0.4, glow: [0.06, 0.05, 0.07] });
  // `autoplay` must name the clip made below. The clip turns the child node, so the root's own
  // rotation stays untouched.
  const root = file.node(name, undefined, {}, { autoplay: "turn" });
  const node = file.mesh(file.node("thing", root), body, look);
  file.clip("turn", [{ node, path: "rotation", keys: spin(6) }], { loop: true });
  // The path is relative, so the process must run in the project's root folder.
  await file.write(`public/scene/Conventional/${name}.lh`);
}
