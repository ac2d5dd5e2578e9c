import plan from "../../content/castle/plan.json";
import type { CameraScene } from "./cameraScenes.ts";

/** A scene for hiders and hunters. */
type Place = Omit<CameraScene, "side">;

const storeyOf = ({ storey }: { storey: number }) => storey as 0 | 1;

/** Distance to both walls in a corner, in metres. */
const IN_CORNER = 0.9;

/** The player backs into a corner of each room. */
function corners(): [string, Place][] {
  return plan.rooms.map((room, i) => {
    const [x0, z0, x1, z1] = room.area;
    const [isEast, isNorth] = [i % 2 === 1, i % 4 > 1];
    const at = [isEast ? x1 - IN_CORNER : x0 + IN_CORNER, isNorth ? z1 - IN_CORNER : z0 + IN_CORNER] as const;
    const look = (Math.atan2(isEast ? -1 : 1, isNorth ? -1 : 1) * 180) / Math.PI;
    return [`corner ${room.name}`, { storey: storeyOf(room), at, look, deeds: [{ ms: 900, stick: 180 }, { ms: 600 }] }];
  });
}

/** The player walks up to each hide point, and looks back into the room. */
function hideouts(): [string, Place][] {
  return plan.hidePoints.map((point) => {
    const [x, z] = point.at;
    return [
      `${point.kind} ${point.name}`,
      {
        storey: storeyOf(point),
        at: [x + 0.6, z - 3.4],
        look: 0,
        deeds: [
          { ms: 900, to: [x, z - 1.1] },
          { ms: 700, finger: 120 },
          { ms: 600, stick: 0 },
        ],
      },
    ];
  });
}

/** The player hides, and comes out again. */
function hidings(): [string, Place][] {
  return plan.hidePoints.map((point) => {
    const [x, z] = point.at;
    const deeds = [
      { ms: 600, to: [x, z - 0.5] as const },
      { ms: 3000, presses: "setHideBtnClick" as const },
      { ms: 1500, presses: "setExHideBtnClick" as const },
      { ms: 1000, stick: 0 },
    ];
    return [`hide ${point.name}`, { storey: storeyOf(point), at: [x, z - 2], look: 0, deeds }];
  });
}

/** A hunter walks up to a hidden hider, waits until it comes out, and strikes. */
function hunts(): [string, Place][] {
  return plan.hidePoints.map((point, i) => {
    const [x, z] = point.at;
    const aside = i % 2 ? 1.8 : -1.2;
    const other = [x, z - 0.7] as const;
    const deeds = [
      { ms: 900, to: [x + aside / 4, z - 2.2] as const, turns: true },
      { ms: 900 },
      { ms: 400, comesOut: true },
      { ms: 500, strikes: true },
      { ms: 500 },
      { ms: 800 },
    ];
    return [
      `hunt ${point.name}`,
      {
        storey: storeyOf(point),
        at: [x + aside, z - 4.2],
        look: (Math.atan2(-aside, 4) * 180) / Math.PI,
        other,
        hides: true,
        deeds,
      },
    ];
  });
}

/** The player goes through each door at an angle, then along the wall. */
function doors(): [string, Place][] {
  return plan.doors.map((door, i) => {
    const [x, z] = door.at;
    const isAlongX = plan.rooms.some(
      ({ area, storey }) => storey === door.storey && (area[1] === z || area[3] === z) && x > area[0] && x < area[2],
    );
    const aside = i % 2 ? 1 : -1;
    const put = (along: number, away: number): readonly [number, number] =>
      isAlongX ? [x + along * aside, z + away] : [x + away, z + along * aside];
    const [from, to] = [put(1.6, -2.2), put(-1.5, 2.2)];
    const look = (Math.atan2(x - from[0], z - from[1]) * 180) / Math.PI;
    return [
      `door ${door.at.join(" ")} ${door.storey}`,
      {
        storey: storeyOf(door),
        at: from,
        look,
        deeds: [
          { ms: 700, to: door.at as [number, number], turns: true },
          { ms: 900, to, turns: true },
        ],
      },
    ];
  });
}

function stairs(): [string, Place][] {
  return plan.stairs.flatMap(({ name, foot, top }): [string, Place][] => {
    const up = Math.sign(top[1] - foot[1]);
    const look = up > 0 ? 0 : 180;
    return [
      [
        `${name} up`,
        { at: [foot[0], foot[1] - up * 1.5], look, deeds: [{ ms: 1800, to: [top[0], top[1]], turns: true }] },
      ],
      [
        `${name} down`,
        {
          storey: 1,
          at: [top[0], top[1] + up * 1.5],
          look: look + 180,
          deeds: [{ ms: 1800, to: [foot[0], foot[1]], turns: true }],
        },
      ],
    ];
  });
}

const gate: [string, Place][] = [
  ["gate ahead", { at: [0, 4], look: 180, deeds: [{ ms: 900, to: [0, 1.2] }, { ms: 500 }] }],
  ["gate behind", { at: [0, 2.5], look: 0, deeds: [{ ms: 700, stick: 180 }, { ms: 500 }] }],
  ["gate aside", { at: [3.4, 1], look: 270, deeds: [{ ms: 700 }, { ms: 600, stick: 180 }] }],
  ["grail", { at: [0, 12.4], look: 180, deeds: [{ ms: 700 }, { ms: 600, stick: 0 }] }],
  ["crypt", { at: [-38.5, 43], look: 135, deeds: [{ ms: 700, stick: 180 }, { ms: 600 }] }],
];

/** All hide points, doors and stairs, a corner of each room, and the gate. */
export const cameraPlaces: Readonly<Record<string, Place>> = Object.fromEntries([
  ...hideouts(),
  ...hidings(),
  ...hunts(),
  ...doors(),
  ...stairs(),
  ...corners(),
  ...gate,
]);
