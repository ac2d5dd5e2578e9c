/** Something that the player does for a while. All angles are in degrees. */
export interface Deed {
  /** Duration. */
  ms: number;
  /** Direction of the stick, clockwise from up. */
  stick?: number;
  /** Place to which the player walks instead, in metres. */
  to?: readonly [x: number, z: number];
  /** A thumb turns the view along the way. */
  turns?: boolean;
  /** Speed at which a finger turns the view to the right, a second. */
  finger?: number;
  /** The other character strikes the player. */
  blow?: boolean;
  /** The player strikes. */
  strikes?: boolean;
  /** Button that the player presses. */
  presses?: "setHideBtnClick" | "setExHideBtnClick" | "setInstallBtnClick" | "setTransferBtnClick";
  /** The other character comes out of its hide point. */
  comesOut?: boolean;
}

export interface CameraScene {
  side: "hider" | "catcher";
  storey?: 0 | 1;
  at: readonly [x: number, z: number];
  /** Direction of the view: 0 along +z, 90 along +x. */
  look: number;
  /** Place of a character of the other side. */
  other?: readonly [x: number, z: number];
  /** That character runs along the view, in a wavy line. */
  flees?: boolean;
  /** Distance at which that character runs after the player, in metres. */
  chases?: number;
  /** That character hides. */
  hides?: boolean;
  /** A single blow fells that character. */
  isWeak?: boolean;
  deeds: readonly Deed[];
}

/** Situations that are hard for a camera. */
export const cameraScenes: Readonly<Record<string, CameraScene>> = {
  hiding: {
    side: "hider",
    at: [-28.5, 21.4],
    look: 0,
    deeds: [
      { ms: 400, to: [-28.5, 23] },
      { ms: 2500, presses: "setHideBtnClick" },
      { ms: 1500, presses: "setExHideBtnClick" },
      { ms: 1000, stick: 0 },
    ],
  },
  working: {
    side: "hider",
    at: [-37.6, 8.6],
    look: 0,
    deeds: [
      { ms: 400, to: [-37.6, 10.1] },
      { ms: 4000, presses: "setInstallBtnClick" },
    ],
  },
  open: {
    side: "hider",
    at: [0, 8],
    look: 0,
    deeds: [
      { ms: 1500, stick: 0 },
      { ms: 700, stick: 90 },
    ],
  },
  backToWall: {
    side: "hider",
    at: [-5.5, 13],
    look: 90,
    deeds: [{ ms: 1400, stick: 180 }, { ms: 1000 }, { ms: 800, finger: 40 }, { ms: 800, finger: -80 }],
  },
  backToWallCatcher: {
    side: "catcher",
    at: [-5.5, 13],
    look: 90,
    deeds: [{ ms: 1400, stick: 180 }, { ms: 1000 }, { ms: 800, finger: 40 }, { ms: 800, finger: -80 }],
  },
  chased: {
    side: "hider",
    at: [-14, 3],
    look: 60,
    other: [-15.5, 2],
    chases: 1.7,
    deeds: [
      { ms: 1500, to: [-8.8, 6] },
      { ms: 1700, to: [-7, 13] },
      { ms: 1500, to: [-1, 15] },
      { ms: 1500, to: [-1, 7] },
    ],
  },
  chasedAfar: {
    side: "hider",
    at: [-14, 3],
    look: 60,
    other: [-17, 1.4],
    chases: 3.4,
    deeds: [
      { ms: 1500, to: [-8.8, 6] },
      { ms: 1700, to: [-7, 13] },
      { ms: 1500, to: [-1, 15] },
      { ms: 1500, to: [-1, 7] },
    ],
  },
  turnsBack: {
    side: "hider",
    at: [0, 14],
    look: 0,
    other: [0, 18],
    chases: 2.2,
    deeds: [{ ms: 400 }, { ms: 2400, stick: 180 }],
  },
  sideways: { side: "hider", at: [3, 3], look: 0, deeds: [{ ms: 3500, stick: -60 }] },
  corner: { side: "hider", at: [-27, 12], look: 135, deeds: [{ ms: 1500, stick: 180 }, { ms: 1200 }] },
  doorStraight: { side: "hider", at: [-12, 6], look: 90, deeds: [{ ms: 2000, to: [-4, 6], turns: true }] },
  doorAngle: {
    side: "hider",
    at: [-13, 2.5],
    look: 45,
    deeds: [
      { ms: 1100, to: [-8.8, 6], turns: true },
      { ms: 1700, to: [-7, 13], turns: true },
    ],
  },
  doorBack: {
    side: "hider",
    at: [-5, 9],
    look: 225,
    deeds: [
      { ms: 1100, to: [-9, 6.1], turns: true },
      { ms: 1700, to: [-12, 0.5], turns: true },
    ],
  },
  doorAngleCatcher: {
    side: "catcher",
    at: [-13, 2.5],
    look: 45,
    deeds: [
      { ms: 1000, to: [-8.8, 6], turns: true },
      { ms: 1400, to: [-7, 13], turns: true },
    ],
  },
  falls: {
    side: "hider",
    at: [0, 8],
    look: 0,
    other: [1.2, 9.5],
    deeds: [
      { ms: 300 },
      { ms: 1500, blow: true },
      { ms: 1500, blow: true },
      { ms: 1500, blow: true },
      { ms: 4000, stick: 0 },
    ],
  },
  blow: {
    side: "hider",
    at: [-8.1, 13],
    look: 180,
    other: [-6.2, 12],
    deeds: [
      { ms: 300, stick: 0 },
      { ms: 2400, blow: true },
    ],
  },
  blowFromBehind: {
    side: "hider",
    at: [0, 8],
    look: 0,
    other: [0.3, 6.6],
    deeds: [{ ms: 200 }, { ms: 1200, blow: true }, { ms: 1500, stick: 0 }],
  },
  crypt: {
    side: "hider",
    at: [-30, 36],
    look: 315,
    deeds: [{ ms: 2600, to: [-38.5, 43], turns: true }, { ms: 700, stick: 180 }, { ms: 600 }],
  },
  preyRuns: { side: "catcher", at: [0, 3], look: 0, other: [0.3, 8], flees: true, deeds: [{ ms: 3000, stick: 0 }] },
  wardrobe: {
    side: "catcher",
    at: [-26, 19],
    look: 330,
    deeds: [{ ms: 1300, to: [-28.5, 22.6], turns: true }, { ms: 1200 }],
  },
  beforeWardrobe: {
    side: "catcher",
    at: [-27, 18.5],
    look: 340,
    other: [-28.5, 23.5],
    hides: true,
    deeds: [{ ms: 1100, to: [-28.2, 21.8] }, { ms: 600 }],
  },
  besideWardrobe: {
    side: "catcher",
    at: [-24, 22.3],
    look: 270,
    other: [-28.5, 23.5],
    hides: true,
    deeds: [{ ms: 900, to: [-26.7, 22.9] }, { ms: 1700 }, { ms: 700, strikes: true }, { ms: 1200, comesOut: true }],
  },
  strikesInDoor: {
    side: "catcher",
    at: [-34.6, 11.6],
    look: 5,
    other: [-33.7, 16.6],
    deeds: [{ ms: 850, to: [-34.2, 15.1] }, { ms: 1200, strikes: true }, { ms: 500 }],
  },
  stairsDown: {
    side: "hider",
    storey: 1,
    at: [-39.35, 16],
    look: 0,
    deeds: [
      { ms: 4200, to: [-39.35, 30.4], turns: true },
      { ms: 900, to: [-36.6, 30.8], turns: true },
      { ms: 1800, to: [-36, 23], turns: true },
    ],
  },
  stairsUpCatcher: {
    side: "catcher",
    at: [-35, 27],
    look: 315,
    deeds: [
      { ms: 1300, to: [-38.6, 30.4], turns: true },
      { ms: 3400, to: [-39.35, 17], turns: true },
      { ms: 900, to: [-36, 16.4], turns: true },
    ],
  },
  preyBehindPillar: {
    side: "catcher",
    at: [-5.2, 5.3],
    look: 200,
    other: [-5.9, 2.4],
    deeds: [{ ms: 500 }, { ms: 800, strikes: true }],
  },
  insidePrey: {
    side: "catcher",
    at: [0, 5],
    look: 0,
    other: [0.35, 5.2],
    deeds: [{ ms: 200 }, { ms: 1800, strikes: true }],
  },
  prey: { side: "catcher", at: [0, 5], look: 0, other: [0, 7.2], deeds: [{ ms: 1600, stick: 0 }] },
  puppet: {
    side: "catcher",
    at: [0, 4.6],
    look: 0,
    other: [0, 7],
    isWeak: true,
    deeds: [
      { ms: 3700, strikes: true },
      { ms: 9000, presses: "setTransferBtnClick" },
    ],
  },
  puppetAtWall: {
    side: "catcher",
    at: [-6.4, 13],
    look: 270,
    other: [-8.4, 13],
    isWeak: true,
    deeds: [
      { ms: 3700, strikes: true },
      { ms: 9000, presses: "setTransferBtnClick" },
    ],
  },
};
