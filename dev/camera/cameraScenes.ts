/** What a player does for a while. */
export interface Deed {
  ms: number;
  /** Where the thumb pushes the stick, in degrees clockwise from up the picture. */
  stick?: number;
  /** Walks to this place instead, as a thumb would steer: metres. */
  to?: readonly [x: number, z: number];
  /** Turns the view as people do to where they walk. */
  turns?: boolean;
  /** Degrees a second by which a finger turns the view to the right. */
  finger?: number;
  /** Is struck by who stands there. */
  blow?: boolean;
  /** Strikes. */
  strikes?: boolean;
  /** Presses a button. */
  presses?: "setHideBtnClick" | "setExHideBtnClick" | "setInstallBtnClick" | "setTransferBtnClick";
  /** Who hides there comes out. */
  comesOut?: boolean;
}

export interface CameraScene {
  side: "hider" | "catcher";
  storey?: 0 | 1;
  at: readonly [x: number, z: number];
  /** Where the view looks: 0 along +z, 90 along +x. */
  look: number;
  /** Somebody of the other side stands there. */
  other?: readonly [x: number, z: number];
  /** That one runs along with the view, a little to and fro. */
  flees?: boolean;
  /** That one runs after the player: so many metres behind. */
  chases?: number;
  /** That one hides there. */
  hides?: boolean;
  /** One blow fells that one. */
  isWeak?: boolean;
  deeds: readonly Deed[];
}

/** Typical places in which a camera may lose whom it follows. */
export const cameraScenes: Readonly<Record<string, CameraScene>> = {
  fightAtDoor: { side: "catcher", at: [-6.5, 17], look: 0, other: [-8.6, 23.9], deeds: [{ ms: 1100, to: [-7, 21.6], turns: true }, { ms: 700, strikes: true }, { ms: 500, to: [-7.6, 22.9] }, { ms: 700, strikes: true }, { ms: 300, to: [-7, 22] }, { ms: 700, strikes: true }] },
  bannerAtDoor: { side: "catcher", at: [-25.2, 18.6], look: 180, other: [-24.2, 15.2], deeds: [{ ms: 500, to: [-25, 16.1], turns: true }, { ms: 900, strikes: true }, { ms: 500, to: [-25.5, 15.5] }, { ms: 900, strikes: true }] },
  hiding: { side: "hider", at: [-28.5, 21.4], look: 0, deeds: [{ ms: 400, to: [-28.5, 23] }, { ms: 2500, presses: "setHideBtnClick" }, { ms: 1500, presses: "setExHideBtnClick" }, { ms: 1000, stick: 0 }] },
  working: { side: "hider", at: [-37.6, 8.6], look: 0, deeds: [{ ms: 400, to: [-37.6, 10.1] }, { ms: 4000, presses: "setInstallBtnClick" }] },
  open: { side: "hider", at: [0, 8], look: 0, deeds: [{ ms: 1500, stick: 0 }, { ms: 700, stick: 90 }] },
  backToWall: { side: "hider", at: [-5.5, 13], look: 90, deeds: [{ ms: 1400, stick: 180 }, { ms: 1000 }, { ms: 800, finger: 40 }, { ms: 800, finger: -80 }] },
  backToWallCatcher: { side: "catcher", at: [-5.5, 13], look: 90, deeds: [{ ms: 1400, stick: 180 }, { ms: 1000 }, { ms: 800, finger: 40 }, { ms: 800, finger: -80 }] },
  besideWall: { side: "hider", at: [-7, 13], look: 0, deeds: [{ ms: 1600, stick: 200 }, { ms: 800, stick: 180 }, { ms: 600, stick: 90 }] },
  flee: { side: "hider", at: [-26, 2], look: 200, deeds: [{ ms: 900, stick: 180 }, { ms: 2000, to: [-15, 3], turns: true }] },
  chased: { side: "hider", at: [-14, 3], look: 60, other: [-15.5, 2], chases: 1.7, deeds: [{ ms: 1500, to: [-8.8, 6] }, { ms: 1700, to: [-7, 13] }, { ms: 1500, to: [-1, 15] }, { ms: 1500, to: [-1, 7] }] },
  chasedAfar: { side: "hider", at: [-14, 3], look: 60, other: [-17, 1.4], chases: 3.4, deeds: [{ ms: 1500, to: [-8.8, 6] }, { ms: 1700, to: [-7, 13] }, { ms: 1500, to: [-1, 15] }, { ms: 1500, to: [-1, 7] }] },
  turnsBack: { side: "hider", at: [0, 14], look: 0, other: [0, 18], chases: 2.2, deeds: [{ ms: 400 }, { ms: 2400, stick: 180 }] },
  turnsAside: { side: "hider", at: [-1, 9], look: 0, deeds: [{ ms: 600, stick: 0 }, { ms: 300, stick: -90 }, { ms: 300, stick: -65 }, { ms: 300, stick: -40 }, { ms: 900, stick: 0 }] },
  sideways: { side: "hider", at: [3, 3], look: 0, deeds: [{ ms: 3500, stick: -60 }] },
  awayFromWall: { side: "hider", at: [-6.5, 13], look: 90, deeds: [{ ms: 700, stick: 180 }, { ms: 1200 }, { ms: 1800, stick: 0 }] },
  colonnade: { side: "hider", at: [-4.2, 4], look: 20, deeds: [{ ms: 3500, to: [-6.6, 20], turns: true }] },
  wallTurn: { side: "hider", at: [-8.1, 13], look: 90, deeds: [{ ms: 600 }, { ms: 1200, finger: 60 }, { ms: 1800, finger: -70 }] },
  corner: { side: "hider", at: [-27, 12], look: 135, deeds: [{ ms: 1500, stick: 180 }, { ms: 1200 }] },
  doorStraight: { side: "hider", at: [-12, 6], look: 90, deeds: [{ ms: 2000, to: [-4, 6], turns: true }] },
  doorAngle: { side: "hider", at: [-13, 2.5], look: 45, deeds: [{ ms: 1100, to: [-8.8, 6], turns: true }, { ms: 1700, to: [-7, 13], turns: true }] },
  doorAside: { side: "hider", at: [-12, 6], look: 90, deeds: [{ ms: 900, to: [-8.6, 6.4] }, { ms: 500, to: [-7.4, 8] }, { ms: 1500, to: [-7, 14] }] },
  doorBack: { side: "hider", at: [-5, 9], look: 225, deeds: [{ ms: 1100, to: [-9, 6.1], turns: true }, { ms: 1700, to: [-12, 0.5], turns: true }] },
  doorRound: { side: "hider", at: [14.6, 28.6], look: 55, deeds: [{ ms: 800, to: [13, 32.4] }, { ms: 900, to: [9.8, 32.4] }] },
  doorAngleCatcher: { side: "catcher", at: [-13, 2.5], look: 45, deeds: [{ ms: 1000, to: [-8.8, 6], turns: true }, { ms: 1400, to: [-7, 13], turns: true }] },
  doorNarrow: { side: "catcher", at: [-32, 13], look: 340, deeds: [{ ms: 900, to: [-34, 15.3], turns: true }, { ms: 1700, to: [-31, 19], turns: true }] },
  doorToCrypt: { side: "catcher", at: [-22.5, 28.5], look: 310, deeds: [{ ms: 1100, to: [-26.8, 32], turns: true }, { ms: 1400, to: [-30, 37], turns: true }] },
  blow: { side: "hider", at: [-8.1, 13], look: 180, other: [-6.2, 12], deeds: [{ ms: 300, stick: 0 }, { ms: 2400, blow: true }] },
  blowFromBehind: { side: "hider", at: [0, 8], look: 0, other: [0.3, 6.6], deeds: [{ ms: 200 }, { ms: 1200, blow: true }, { ms: 1500, stick: 0 }] },
  crypt: { side: "hider", at: [-30, 36], look: 315, deeds: [{ ms: 2600, to: [-38.5, 43], turns: true }, { ms: 700, stick: 180 }, { ms: 600 }] },
  cryptCatcher: { side: "catcher", at: [-30, 36], look: 315, deeds: [{ ms: 2600, to: [-38.5, 43], turns: true }, { ms: 700, stick: 180 }, { ms: 600 }] },
  preyRuns: { side: "catcher", at: [0, 3], look: 0, other: [0.3, 8], flees: true, deeds: [{ ms: 3000, stick: 0 }] },
  wardrobe: { side: "catcher", at: [-26, 19], look: 330, deeds: [{ ms: 1300, to: [-28.5, 22.6], turns: true }, { ms: 1200 }] },
  outOfWardrobe: { side: "hider", at: [-39.3, 13.7], look: 180, deeds: [{ ms: 900, stick: 90 }, { ms: 900, stick: 50 }, { ms: 900, stick: 0 }] },
  besideWardrobe: { side: "catcher", at: [-24, 22.3], look: 270, other: [-28.5, 23.5], hides: true, deeds: [{ ms: 900, to: [-26.7, 22.9] }, { ms: 1700 }, { ms: 700, strikes: true }, { ms: 1200, comesOut: true }] },
  strikesInDoor: { side: "catcher", at: [-34.6, 11.6], look: 5, other: [-33.7, 16.6], deeds: [{ ms: 850, to: [-34.2, 15.1] }, { ms: 1200, strikes: true }, { ms: 500 }] },
  curtainAside: { side: "catcher", at: [9.8, 42.4], look: 270, other: [6.6, 45.2], hides: true, deeds: [{ ms: 800, to: [5.9, 42.4] }, { ms: 800, stick: -90 }, { ms: 300 }, { ms: 700, strikes: true }] },
  boothInCorner: { side: "hider", at: [8, 44.5], look: 60, deeds: [{ ms: 3000, finger: -25 }]  },
  pastTree: { side: "catcher", at: [10.6, 36.4], look: 165, other: [12.6, 32.6], deeds: [{ ms: 600, to: [11.3, 33.9], turns: true }, { ms: 500, to: [12.4, 31.8], turns: true }, { ms: 700, to: [13, 29.6], turns: true }] },
  belowCage: { side: "catcher", at: [-23.4, 37.6], look: 175, other: [-23, 35], flees: true, deeds: [{ ms: 1700, to: [-23.2, 31], turns: true }] },
  pastTrophies: { side: "catcher", storey: 1, at: [18.6, 24.4], look: 300, deeds: [{ ms: 900, to: [16, 27.4], turns: true }, { ms: 900, to: [19, 28.6], turns: true }, { ms: 900, finger: 80 }] },
  pastGrail: { side: "catcher", at: [0.6, 17.6], look: 0, deeds: [{ ms: 300, finger: 2 }, { ms: 1500, finger: 60 }] },
  pastCrystal: { side: "catcher", at: [-36.4, 13.4], look: 190, deeds: [{ ms: 1800, to: [-36.9, 6] }] },
  betweenTombs: { side: "hider", at: [-27.6, 45], look: 0, other: [-27.4, 43.4], deeds: [{ ms: 2500, blow: true }, { ms: 2500, blow: true }, { ms: 2500, blow: true }, { ms: 1500 }] },
  pillarAndBookcase: { side: "catcher", storey: 1, at: [20.2, 42.4], look: 160, other: [24, 35], deeds: [{ ms: 1600, to: [22.2, 38.2], turns: true }] },
  pastColumns: { side: "catcher", at: [-4.2, 4], look: 20, deeds: [{ ms: 3300, to: [-6.6, 20], turns: true }] },
  wardrobeInCorner: { side: "catcher", at: [-36, 11], look: 315, deeds: [{ ms: 1300, to: [-39.3, 13], turns: true }, { ms: 1200 }] },
  stairsDown: { side: "hider", storey: 1, at: [-39.35, 16], look: 0, deeds: [{ ms: 4200, to: [-39.35, 30.4], turns: true }, { ms: 900, to: [-36.6, 30.8], turns: true }, { ms: 1800, to: [-36, 23], turns: true }] },
  stairsDownCatcher: { side: "catcher", storey: 1, at: [-39.35, 16], look: 0, deeds: [{ ms: 4200, to: [-39.35, 30.4], turns: true }, { ms: 900, to: [-36.6, 30.8], turns: true }, { ms: 1800, to: [-36, 23], turns: true }] },
  stairsBack: { side: "hider", at: [-36, 30.6], look: 270, other: [-38.5, 17.9], deeds: [{ ms: 900, to: [-39.8, 30.4] }, { ms: 2600, to: [-40.1, 21.4] }, { ms: 300, finger: -210 }, { ms: 2200, stick: 180 }] },
  stairsUpCatcher: { side: "catcher", at: [-35, 27], look: 315, deeds: [{ ms: 1300, to: [-38.6, 30.4], turns: true }, { ms: 3400, to: [-39.35, 17], turns: true }, { ms: 900, to: [-36, 16.4], turns: true }] },
  grandStairs: { side: "hider", storey: 1, at: [0, 41], look: 180, deeds: [{ ms: 4500, to: [0, 22], turns: true }] },
  pew: { side: "hider", at: [-17.4, 16.8], look: 0, deeds: [{ ms: 1200, stick: 0 }, { ms: 1000, stick: 30 }] },
  preyBehindPillar: { side: "catcher", at: [-5.2, 5.3], look: 200, other: [-5.9, 2.4], deeds: [{ ms: 500 }, { ms: 800, strikes: true }] },
  prey: { side: "catcher", at: [0, 5], look: 0, other: [0, 7.2], deeds: [{ ms: 1600, stick: 0 }] },
  besideTable: { side: "hider", at: [13, 0.2], look: 90, deeds: [{ ms: 2400, to: [23, 0.2], turns: true }] },
  amongShelves: { side: "catcher", at: [-21.4, 5], look: 0, deeds: [{ ms: 1500, to: [-21.4, 11], turns: true }, { ms: 900, finger: 90 }] },
  cupboardCorner: { side: "catcher", storey: 1, at: [24.5, 8], look: 330, deeds: [{ ms: 1100, to: [23.2, 12.2], turns: true }, { ms: 1000, finger: 70 }, { ms: 1000, finger: -140 }] },
  amongPartitions: { side: "catcher", storey: 1, at: [24, 20.4], look: 250, deeds: [{ ms: 1300, to: [18, 19.6], turns: true }, { ms: 900, to: [17.6, 16.5], turns: true }, { ms: 900, finger: -90 }] },
  pastBooth: { side: "catcher", at: [-20.8, 11.6], look: 60, deeds: [{ ms: 900, to: [-18.2, 13], turns: true }, { ms: 900, to: [-14.5, 13.2], turns: true }] },
  behindAltar: { side: "catcher", at: [-11.6, 31.2], look: 330, other: [-16.4, 31], deeds: [{ ms: 900, to: [-14, 31.3] }, { ms: 900, to: [-16, 31.3], turns: true }] },
  flickWestStairs: { side: "catcher", at: [-35.4, 33.4], look: 0, deeds: [{ ms: 300 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }] },
  flickArmoury: { side: "catcher", at: [-11.2, 34.7], look: 45, deeds: [{ ms: 300 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }] },
  flickGarden: { side: "catcher", at: [8.6, 41.9], look: 20, deeds: [{ ms: 300 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }] },
  puppet: { side: "catcher", at: [0, 4.6], look: 0, other: [0, 7], isWeak: true, deeds: [{ ms: 3700, strikes: true }, { ms: 9000, presses: "setTransferBtnClick" }] },
  puppetAtWall: { side: "catcher", at: [-6.4, 13], look: 270, other: [-8.4, 13], isWeak: true, deeds: [{ ms: 3700, strikes: true }, { ms: 9000, presses: "setTransferBtnClick" }] },
  flickHall: { side: "catcher", at: [-8.6, 22.3], look: 0, deeds: [{ ms: 300 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }, { ms: 67, finger: 1350 }, { ms: 700 }] },
};
