/*
 * Builds figure 1015, whose data covers stance, habit and a separate running pose, and whose shape
 * function adds the geometry to a Body. Shape makes the head, adds the paint swatches once, and
 * passes them on to the steps for clothes, hair, cap, whisk and cookies. Parts on the head are
 * measured from headSize or skullPoint, while clothes and whisk use coordinates written by hand.
 * Several parts share a swatch: the cherry's stalk has the paint of the shoes, and the whisk's
 * handle that of the cookies.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, checks, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * The skin colour is written a second time in swatchesOf, for the bare arms; the two must stay
 * equal.
 */
function addFace(body: Body): void {
  addHead(body, {
    skin: "#f6d2ba",
    wide: 0.46,
    browTilt: -10,
    nose: 0.045,
    eyes: "#8a4a8c",
    brows: "#9a5a7a",
    eyeSize: 1.02,
    eyeTilt: -2,
    lashes: true,
    blush: "rgba(240,100,110,0.5)",
    smile: 0.15,
    jaw: 0.2,
    lips: "#cc5a66",
    cheeks: 0.07,
    lids: 1.08,
    open: 0.5,
    noseWide: 1,
    mouthWide: 0.72,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The two columns of buttons lie at 0.44 and 0.56, equally far from the middle at 0.5. They end
  // at 0.7, which keeps them clear of the band that begins at 0.76.
  const dress = skin.add(
    140,
    110,
    plain("#b8476a"),
    folds(7, 0.14),
    neckline("#fbf3ea", "#fbf3ea", 0.2, 0.14),
    buttons(6, "#fbf3ea", 0.44, 0.26, 0.7, 3),
    buttons(6, "#fbf3ea", 0.56, 0.26, 0.7, 3),
    band(0.76, 0.84, "#5b2f3c"),
  );
  const tier = skin.add(150, 70, plain("#fbf3ea"), checks(20, 1, "#f0b6c4", 0.5), folds(10, 0.16), band(0.86, 1, "#b8476a"));
  const cream = skin.add(110, 80, plain("#fffaf0"), folds(9, 0.18));
  const hair = skin.add(80, 80, plain("#e79ab0"), strands(60, "#b8607c", "#ffd9e2"));
  const sleeve = skin.add(60, 70, plain("#fbf3ea"), folds(6, 0.2), band(0.9, 1, "#b8476a"));
  const arm = skin.add(50, 70, plain("#f6d2ba"), rounded(0.3, 0.2));
  const leg = skin.add(60, 60, plain("#fbf3ea"), checks(1, 7, "#b8476a", 0.4));
  const shoe = skin.add(40, 40, plain("#5b2f3c"));
  const tone = skin.add(24, 24, plain("#efc8b0"));
  const cherry = skin.add(24, 24, plain("#c8142c"));
  const steel = skin.add(24, 24, plain("#b9c2cc"));
  const cookie = skin.add(24, 24, plain("#b9793e"));
  return { dress, tier, cream, hair, sleeve, arm, leg, shoe, tone, cherry, steel, cookie };
}

type Swatches = ReturnType<typeof swatchesOf>;

/**
 * Inside this function the name dress means the swatch from the parameter, not the function
 * itself.
 */
function dress(body: Body, { dress, tier, sleeve, arm, leg, shoe, tone }: Swatches): void {
  addNeck(body, tone, 0.0473);
  addTrunk(body, { paint: dress, hips: [0.27, 0.22], waist: [0.235, 0.195], chest: [0.28, 0.215], shoulders: [0.3, 0.185], bust: 0.014 });
  // Two skirts, the long lower tier and the short upper one. The middle ring lies 0.03 above
  // halfway: for the lower tier at (0.9 + 0.56) / 2 + 0.03 = 0.76, with a width of 0.25 * 0.85 =
  // 0.2125. The upper hem, 0.215 wide at 0.75, therefore just clears the tier beneath; narrowing
  // it would sink it into the lower skirt.
  for (const [top, hem, wide] of [
    [0.9, 0.56, 0.25],
    [0.95, 0.75, 0.215],
  ] as const) {
    addSkirt(body, {
      paint: tier,
      folds: 10,
      waves: 0.08,
      rings: [
        [top, 0.1, 0.09],
        [(top + hem) / 2 + 0.03, wide * 0.85, wide * 0.82],
        [hem, wide, wide * 0.97],
      ],
    });
  }
  // The sleeve has three widths of its own and is set to reach 0.5 of the arm; the bare arm in
  // skin colour has five narrower ones.
  addLimbs(body, {
    sleeve,
    arm: [0.064, 0.075, 0.05],
    bare: { paint: arm, arm: [0.036, 0.034, 0.031, 0.031, 0.025], sleeveTo: 0.5 },
    hand: { paint: tone, size: 0.0365 },
    leg,
    thigh: [0.05, 0.064, 0.05, 0.05, 0.034],
    foot: { paint: shoe, size: 0.05, shaft: 0.02, shaftWidth: 0.038 },
  });
}

function addHair(body: Body, { hair }: Swatches): void {
  const { height } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 34, side: -10, back: -40, jags: -10, points: 7, thick: 0.13 });
  // Curls on both sides.
  for (const side of [1, -1]) {
    // Three curls a side, stepping down from 2 to -48. Each is smaller than the one above and sits
    // closer to the skull: the size falls from 0.15 to 0.132 to 0.114 of the head's height, the
    // distance from 0.26 to 0.22.
    for (const [i, up] of [2, -22, -48].entries()) {
      const at = skullPoint(body, side * (98 - i * 5), up, 0.26 - i * 0.02).toArray();
      addBall(body, hair, at, height * (0.15 - i * 0.018), ["Bip001 Head"], 7, 5);
    }
  }
}

function putOnCap(body: Body, { cream, shoe, cherry }: Swatches): void {
  const { height, middle } = headSize(body);
  // Pairs of height and radius from the top down. The radius grows and shrinks by turns, 0.36,
  // 0.43, 0.45, 0.42, 0.46, which makes the piled folds, before it narrows to 0.3 at the lower
  // edge.
  addHat(body, {
    paint: cream,
    lean: [0.08, -0.06],
    profile: [
      [1.0, 0],
      [0.99, 0.2],
      [0.92, 0.36],
      [0.82, 0.36],
      [0.77, 0.43],
      [0.68, 0.45],
      [0.6, 0.42],
      [0.55, 0.46],
      [0.44, 0.45],
      [0.36, 0.4],
      [0.3, 0.42],
      [0.3, 0.3],
    ],
  });
  // The centre lies above the cap's top, which is at 1.0 in the profile, and is moved sideways by
  // the same 0.08 as the cap's lean. If the lean changes, move the cherry and its stalk too.
  addBall(body, cherry, [height * 0.08, middle.y + height * 1.08, middle.z - 0.02], 0.042, ["Bip001 Head"], 9, 7);
  // The stalk starts 0.1 of a head height above the cherry's centre, in the same x and z, so it
  // rises out of the ball; then it bends sideways.
  addLock(body, {
    paint: shoe,
    bones: ["Bip001 Head"],
    flat: 1,
    columns: 4,
    rows: 6,
    through: [
      [height * 0.08, middle.y + height * 1.18, middle.z - 0.02],
      [0.05, middle.y + height * 1.32, middle.z - 0.02],
      [0.09, middle.y + height * 1.4, middle.z - 0.03],
    ],
    wide: [0.004, 0.004, 0.005],
    blunt: true,
  });
}

/** The whisk across her back. */
function addWhisk(body: Body, { steel, cookie }: Swatches): void {
  // The handle ends at [-0.02, 1.08], where the wires begin. Handle and wires name the same single
  // bone, so the whisk moves as one stiff piece.
  addLock(body, {
    paint: cookie,
    bones: ["Bip001 Spine1"],
    flat: 1,
    through: [
      [-0.16, 0.88, -0.14],
      [-0.02, 1.08, -0.15],
    ],
    wide: [0.016, 0.014],
    blunt: true,
  });
  // The direction of the handle as a unit vector: it runs by 0.14 and 0.2 over a length of about
  // 0.244. Turn the handle and these numbers must follow, or the wires will no longer line up with
  // it.
  const [dx, dy] = [0.57, 0.82];
  // Four closed loops, 45 degrees apart. Half a turn is enough, because each loop bulges on both
  // sides of the axis.
  for (let i = 0; i < 4; i += 1) {
    const angle = (i / 4) * Math.PI;
    // A point on a circle of radius 0.062 round the whisk's axis; [dy, -dx] is the sideways
    // direction square to the handle. At angle 0 the two signs give about [0.141, 1.205] and
    // [0.039, 1.275]; at 90 degrees they differ only in z.
    const bow = (sign: number): [number, number, number] => [
      0.09 + dy * Math.cos(angle) * 0.062 * sign,
      1.24 - dx * Math.cos(angle) * 0.062 * sign,
      -0.16 + Math.sin(angle) * 0.062 * sign,
    ];
    // Each wire goes from the handle out over one side to the tip and back over the other, ending
    // where it began.
    addLock(body, {
      paint: steel,
      bones: ["Bip001 Spine1"],
      flat: 1,
      columns: 3,
      rows: 8,
      through: [[-0.02, 1.08, -0.155], bow(1), [0.15, 1.325, -0.165], bow(-1), [-0.02, 1.08, -0.155]],
      wide: [0.005, 0.005, 0.005, 0.005, 0.005],
    });
  }
}

function addCookies(body: Body, { cookie }: Swatches): void {
  // A thin belt round the waist, from which the three cookies hang. The outer two are set back to
  // 0.108 - 0.0175 = 0.0905, following the curve of the body.
  addRoll(body, cookie, [0, 0.985, 0], [0.1, 0.086], 0.012, ["Bip001 Spine"]);
  for (const x of [-0.07, 0, 0.07])
    addBall(body, cookie, [x, 0.94, 0.108 - Math.abs(x) * 0.25], [0.026, 0.026, 0.01], ["Bip001 Pelvis"], 8, 4);
}

/** Olivia the pastry cook: a cap like whipped cream with a cherry on top, a whisk as long as her arm. */
export const HIDER_1015: Figure = {
  id: 1015,
  kind: "hider",
  size: 0.93,
  build: { head: 0.365, shoulder: 0.138, torso: 0.4 },
  // Flaps with both hands.
  gait: { period: 0.66, bounce: 0.11, lift: 0.34, arms: 0.2, flare: 0.18, waddle: 7 },
  stance: {
    handL: [0.07, 1.12, 0.2],
    handR: [-0.07, 1.12, 0.2],
    elbowL: [1, -0.7, -0.1],
    elbowR: [-1, -0.7, -0.1],
    gripL: 40,
    gripR: 40,
    hips: [-0.037, -0.028, 0],
    hipsTurn: [0, 0, -6.8],
    spine: [2, 0, 6.8],
    head: [-8, -8, 13.75],
    footL: [0.0, 0, 0.05],
    footTurnL: [0, -10, 0],
    footTurnR: [0, 8, 0],
    kneeL: [-0.15, 0, 1],
    kneeR: [0.1, 0, 1],
  },
  habit: [
    // Claps on tiptoe.
    [0.25, { hips: [0, -0.05, 0], handL: [0.2, 1.2, 0.2], handR: [-0.2, 1.2, 0.2], gripL: 4, gripR: 4 }],
    [0.45, { hips: [0, 0.03, 0.02], handL: [0.02, 1.22, 0.22], handR: [-0.02, 1.22, 0.22], footTurnL: [34, -10, 0], footTurnR: [34, 8, 0], head: [-14, 0, -8] }],
    [0.65, { handL: [0.12, 1.22, 0.21], handR: [-0.12, 1.22, 0.21], hips: [0, -0.01, 0], footTurnL: [8, -10, 0], footTurnR: [8, 8, 0] }],
    [0.85, { hips: [0, 0.03, 0.02], handL: [0.02, 1.22, 0.22], handR: [-0.02, 1.22, 0.22], footTurnL: [34, -10, 0], footTurnR: [34, 8, 0], head: [-14, 0, 10] }],
    [1.05, { handL: [0.12, 1.22, 0.21], handR: [-0.12, 1.22, 0.21], hips: [0, -0.01, 0], footTurnL: [8, -10, 0], footTurnR: [8, 8, 0] }],
    [1.25, { hips: [0, 0.03, 0.02], handL: [0.02, 1.22, 0.22], handR: [-0.02, 1.22, 0.22], gripL: 4, gripR: 4, footTurnL: [34, -10, 0], footTurnR: [34, 8, 0] }],
    [1.9, { hips: [0, -0.02, 0], handL: [0.05, 1.2, 0.16], handR: [-0.05, 1.2, 0.16], footTurnL: [0, -10, 0], footTurnR: [0, 8, 0], head: [-8, 0, 12], gripL: 40, gripR: 40 }],
  ],
  running: {
    handL: [0.28, 1.26, 0.14],
    handR: [-0.28, 1.26, 0.14],
    elbowL: [1, -0.5, -0.3],
    elbowR: [-1, -0.5, -0.3],
    gripL: 5,
    gripR: 5,
  },
  shape: (body) => {
    addFace(body);
    // Made once, before the five steps that draw on it.
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHair(body, swatches);
    putOnCap(body, swatches);
    addWhisk(body, swatches);
    addCookies(body, swatches);
  },
};
