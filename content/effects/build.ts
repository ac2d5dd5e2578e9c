/** Makes all effects, items, machines and camera rigs. Run with `npm run content -- effects`. */
import { BLOWS } from "./blows.ts";
import { CASTLE_EFFECTS } from "./castleEffects.ts";
import { CATCHER_POWERS } from "./catcherPowers.ts";
import { CRYSTALS, writeCrystal } from "./crystal.ts";
import { writeGate } from "./gate.ts";
import { OWN_SKILLS } from "./ownSkills.ts";
import { POTIONS } from "./potions.ts";
import { RELICS } from "./relics.ts";
import { writeCameraRig, writeFootprint } from "./rig.ts";
import { writeBossBirth, writeGateShot, writeLookAtBoss, writeOpening } from "./shots.ts";
import { THINGS, writeThing } from "./things.ts";
import { WEAPONS } from "./weapons.ts";

const effects = { ...WEAPONS, ...RELICS, ...POTIONS, ...BLOWS, ...CATCHER_POWERS, ...OWN_SKILLS, ...CASTLE_EFFECTS };
for (const make of Object.values(effects)) await make().write();
for (const [name, shape] of Object.entries(THINGS)) await writeThing(name, shape());
for (const name of CRYSTALS) await writeCrystal(name);
for (const write of [writeBossBirth, writeOpening, writeGateShot, writeLookAtBoss, writeGate, writeCameraRig, writeFootprint]) await write();
