import { mkdir, writeFile } from "node:fs/promises";
import { modelFolder } from "../modelFolder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { Body } from "./body/Body.ts";
import { puppetPicture } from "./body/puppetPicture.ts";
import { Skin } from "./body/Skin.ts";
import { CAST } from "./cast/CAST.ts";
import { CATCHER_CLIPS, HIDER_CLIPS } from "./clips/clipLists.ts";
import { ownClips } from "./ownClips.ts";
import type { Figure } from "./Figure.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import { HIDER, MONSTER } from "./rig/builds.ts";
import { makeRig, type Build } from "./rig/makeRig.ts";
import { addClips, addSkeleton, makeModelFile, type Marks } from "./writeModel.ts";

const TEXTURES = `${modelFolder}/Assets/Resources/textures/characters`;

const KINDS = {
  hider: { build: HIDER, clips: "clips_hider", detail: 2, wear: { rough: 0.5, dirty: 0.07, streaked: 0.05 } },
  // The player's own catcher stands large before the camera all the time.
  monster: { build: MONSTER, clips: "clips_monster", detail: 2, wear: { rough: 1.4, dirty: 0.6, streaked: 0.2 } },
} as const;

/** What the game finds by name: eyes, throwing hand, chest, and where skills leave the body. */
function marks(build: Build): Marks {
  return {
    sp_head: { bone: "Bip001 Head", at: [0, build.head * 0.5, build.head * 0.3] },
    handPoint: { bone: "Bip001 R Hand", at: [-build.hand * 0.35, -build.hand * 0.45, 0] },
    chestPoint: { bone: "Bip001 Spine1", at: [0, build.torso * 0.25, build.torso * 0.25] },
    releasePoint: { bone: "Bip001 Spine1", at: [0, build.torso * 0.3, build.torso * 0.9] },
  };
}

async function makeFigure(figure: Figure): Promise<void> {
  const kind = KINDS[figure.kind];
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
  // Hiders change their picture when they become puppets, and back.
  if (figure.kind === "hider") {
    await writeFile(`${TEXTURES}/${name}.png`, skin.small().toBuffer("image/png"));
    await writeFile(`${TEXTURES}/r_${figure.id}_zombie.webp`, puppetPicture(skin).toBuffer("image/webp", 85));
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
await mkdir(TEXTURES, { recursive: true });
if (wanted.length === 0 || wanted.includes("clips")) {
  await makeClips("clips_hider", HIDER, HIDER_CLIPS);
  await makeClips("clips_monster", MONSTER, CATCHER_CLIPS);
}
for (const figure of CAST) {
  if (wanted.length > 0 && !wanted.includes(String(figure.id))) continue;
  await makeFigure(figure);
}
