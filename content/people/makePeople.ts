import { mkdir, writeFile } from "node:fs/promises";
import { modelFolder } from "../modelFolder.ts";
import { skillRows } from "../skillRows.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { Body } from "./body/Body.ts";
import { puppetPicture } from "./body/puppetPicture.ts";
import { Skin } from "./body/Skin.ts";
import { CAST } from "./cast/CAST.ts";
import { gesture } from "./clips/gesture.ts";
import { HIDER_ENDINGS } from "./clips/hiderEndings.ts";
import { HIDER_HURT } from "./clips/hiderHurt.ts";
import { HIDER_MOVING, hiderRun, hiderStand } from "./clips/hiderMoving.ts";
import { STAND_POSE } from "./clips/hiderPoses.ts";
import { HIDER_USING } from "./clips/hiderUsing.ts";
import { lunge } from "./clips/lunge.ts";
import { MONSTER_CLIPS, monsterStand, monsterWalk } from "./clips/monsterClips.ts";
import { PUPPET } from "./clips/puppet.ts";
import type { Figure } from "./Figure.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import { HIDER, MONSTER } from "./rig/builds.ts";
import { makeRig, type Build } from "./rig/makeRig.ts";
import { addClips, addSkeleton, makeModelFile, type Marks } from "./writeModel.ts";

const TEXTURE_FOLDER = `${modelFolder}/Assets/Resources/textures/characters`;

const KIND_SETTINGS = {
  hider: { build: HIDER, clips: "clips_hider", detail: 2, wear: { rough: 0.5, dirty: 0.07, streaked: 0.05 } },
  // In full detail, since the player's own hunter is always close to the camera.
  monster: { build: MONSTER, clips: "clips_monster", detail: 2, wear: { rough: 1.4, dirty: 0.6, streaked: 0.2 } },
} as const;

/** Nodes that the game finds by name: eyes, throwing hand, chest, and the origin of skills. */
function marks(build: Build): Marks {
  return {
    sp_head: { bone: "Bip001 Head", at: [0, build.head * 0.5, build.head * 0.3] },
    handPoint: { bone: "Bip001 R Hand", at: [-build.hand * 0.35, -build.hand * 0.45, 0] },
    chestPoint: { bone: "Bip001 Spine1", at: [0, build.torso * 0.25, build.torso * 0.25] },
    releasePoint: { bone: "Bip001 Spine1", at: [0, build.torso * 0.3, build.torso * 0.9] },
  };
}

/** Longest leap, in ticks. */
const MAX_LEAP_TICKS = 76;
/** Ticks in a second. */
const TICK_RATE = 60;

/** Adds the blow on the run to the clips of an attacker whose skill leaps. `size`: scale of the shared skeleton. */
function withLunge(clips: readonly ClipPlan[], skill: number, size = 1): readonly ClipPlan[] {
  const blow = clips.find(({ name }) => name === "attack1");
  if (!blow) return clips;
  const { skillSlidingDistance: way, skillSlidingTime: time } = skillRows[skill];
  return way ? [...clips, lunge(blow, (way / time) * (TICK_RATE / size), Math.min(MAX_LEAP_TICKS, time) / TICK_RATE)] : clips;
}

/** A skill by which puppets strike; its leap holds for all of them. */
const PUPPET_SKILL = 800101;

const HIDER_CLIPS: readonly ClipPlan[] = [...HIDER_MOVING, ...HIDER_USING, ...HIDER_HURT, ...HIDER_ENDINGS, ...withLunge(PUPPET, PUPPET_SKILL)];

/** Length of a fidget, in milliseconds. */
const HABIT_TIME = 2600;

/** The clips that a character doesn't share: its way of running and standing, and its skills. */
function ownClips({ id, kind, size, gait, stance, habit, running, clips: more = [] }: Figure): ClipPlan[] {
  const clips = withLunge(more, id * 100 + 1, size);
  const move = kind === "hider" ? hiderRun(size, gait, running) : monsterWalk(size, gait, { ...stance, ...running });
  if (!stance) return [move, ...clips];
  const stand = kind === "hider" ? hiderStand(stance) : monsterStand(stance);
  if (!habit) return [move, stand, ...clips];
  // Different delays, so that neighbours don't fidget at the same time.
  stand.habit = { clip: "relax", after: 2 + ((id * 3) % 5) };
  return [move, stand, gesture("relax", HABIT_TIME, { ...STAND_POSE, ...stance }, habit, { loop: true }), ...clips];
}

async function makeFigure(figure: Figure): Promise<void> {
  const kind = KIND_SETTINGS[figure.kind];
  const build = { ...kind.build, ...figure.build };
  const rig = makeRig(build);
  const skin = new Skin(kind.detail);
  const body = new Body(rig, skin);
  figure.shape(body);
  const mesh = body.finish();
  skin.age(kind.wear);
  const name = `r_${figure.id}_1`;
  const file = makeModelFile({
    name,
    rig,
    size: figure.size,
    mesh,
    marks: marks(build),
    picture: skin.canvas.toBuffer("image/webp", 88),
    ...(skin.glowing && { glowPicture: skin.glowing.toBuffer("image/webp", 85) }),
    ...(figure.aura && { aura: figure.aura }),
    clipsFrom: `scene/Conventional/${kind.clips}.lh`,
    clips: ownClips(figure),
  });
  await file.write(`${modelFolder}/${name}.lh`);
  // Hiders exchange their picture when they become puppets, and back.
  if (figure.kind === "hider") {
    await writeFile(`${TEXTURE_FOLDER}/${name}.png`, skin.small().toBuffer("image/png"));
    await writeFile(`${TEXTURE_FOLDER}/r_${figure.id}_zombie.webp`, puppetPicture(skin).toBuffer("image/webp", 85));
  }
  console.log(name, mesh.triangleCount, "triangles");
}

async function makeClips(name: string, build: Build, plans: readonly ClipPlan[]): Promise<void> {
  const rig = makeRig(build);
  const file = new ModelFile();
  addClips(file, rig, addSkeleton(file, rig, file.node("root"), 1), plans);
  await file.write(`${modelFolder}/${name}.lh`);
}

const wanted = process.argv.slice(2);
await mkdir(TEXTURE_FOLDER, { recursive: true });
if (wanted.length === 0 || wanted.includes("clips")) {
  await makeClips("clips_hider", HIDER, HIDER_CLIPS);
  await makeClips("clips_monster", MONSTER, MONSTER_CLIPS);
}
for (const figure of CAST) {
  if (wanted.length > 0 && !wanted.includes(String(figure.id))) continue;
  await makeFigure(figure);
}
