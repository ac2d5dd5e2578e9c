/** Makes all effects, things to pick up, machines and moving cameras. Run with `npx tsx content/effects/build.ts`. */
import { BLOWS } from "./blows.ts";
import { CRYSTALS, writeCrystal } from "./crystal.ts";
import { EFFECTS } from "./effects.ts";
import { writeGate } from "./gate.ts";
import { OWN_SKILLS } from "./ownSkills.ts";
import { writeCameraRig, writeFootprint } from "./rig.ts";
import { writeBossBirth, writeGateShot, writeLookAtBoss, writeOpening } from "./shots.ts";
import { THINGS, writeThing } from "./things.ts";

for (const make of Object.values({ ...EFFECTS, ...BLOWS, ...OWN_SKILLS })) await make().write();
for (const [name, shape] of Object.entries(THINGS)) await writeThing(name, shape());
for (const name of CRYSTALS) await writeCrystal(name);
for (const write of [writeBossBirth, writeOpening, writeGateShot, writeLookAtBoss, writeGate, writeCameraRig, writeFootprint]) await write();
