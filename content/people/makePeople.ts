import { mkdir, writeFile } from 'node:fs/promises';
import { ModelFile } from '../gltf/ModelFile.ts';
import { Body } from './body/Body.ts';
import { Skin } from './body/Skin.ts';
import { CAST } from './cast/CAST.ts';
import { CATCHER_CLIPS, HIDER_CLIPS } from './clips/clipLists.ts';
import type { Figure } from './Figure.ts';
import type { ClipPlan } from './motion/ClipPlan.ts';
import { HIDER, MONSTER } from './rig/builds.ts';
import { makeRig, type Build } from './rig/makeRig.ts';
import { addClips, addSkeleton, makeModelFile, type Marks } from './writeModel.ts';

const MODELS = 'public/scene/Conventional';
const CHARACTERS = `${MODELS}/Assets/Resources`;

const KINDS = {
  hider: { build: HIDER, clips: 'clips_hider' },
  monster: { build: MONSTER, clips: 'clips_monster' },
} as const;

/** What the game finds by name: eyes, throwing hand, chest, and where skills leave the body. */
function marks(build: Build): Marks {
  return {
    sp_head: { bone: 'Bip001 Head', at: [0, build.head * 0.5, build.head * 0.3] },
    handPoint: { bone: 'Bip001 R Hand', at: [-build.hand * 0.35, -build.hand * 0.45, 0] },
    chestPoint: { bone: 'Bip001 Spine1', at: [0, build.torso * 0.25, build.torso * 0.25] },
    releasePoint: { bone: 'Bip001 Spine1', at: [0, build.torso * 0.3, build.torso * 0.9] },
  };
}

async function makeFigure(figure: Figure, skinNumber: number): Promise<void> {
  const kind = KINDS[figure.kind];
  const build = { ...kind.build, ...figure.build };
  const rig = makeRig(build);
  const skin = new Skin();
  const body = new Body(rig, skin);
  figure.shape(body, skinNumber);
  const mesh = body.finish();
  const name = `r_${figure.id}_${skinNumber}`;
  const picture = skin.canvas.toBuffer('image/png');
  const file = makeModelFile({
    name, rig, size: figure.size, mesh, picture, marks: marks(build),
    clipsFrom: `scene/Conventional/${kind.clips}.lh`, ...(figure.clips ? { clips: figure.clips } : {}),
  });
  await file.write(`${MODELS}/${name}.lh`);
  await writeFile(`${CHARACTERS}/textures/characters/${name}.png`, picture);
  console.log(name, mesh.triangleCount, 'triangles', Math.round(picture.length / 1024), 'KB picture');
}

async function makeClips(name: string, build: Build, plans: readonly ClipPlan[]): Promise<void> {
  const rig = makeRig(build);
  const file = new ModelFile();
  addClips(file, rig, addSkeleton(file, rig, file.node('root'), 1), plans);
  await file.write(`${MODELS}/${name}.lh`);
}

const wanted = process.argv.slice(2);
await mkdir(`${CHARACTERS}/textures/characters`, { recursive: true });
if (wanted.length === 0 || wanted.includes('clips')) {
  await makeClips('clips_hider', HIDER, HIDER_CLIPS);
  await makeClips('clips_monster', MONSTER, CATCHER_CLIPS);
}
for (const figure of CAST) {
  if (wanted.length > 0 && !wanted.includes(String(figure.id))) continue;
  for (let skin = 1; skin <= figure.skins; skin += 1) await makeFigure(figure, skin);
}
