import type { Body } from '../body/Body.ts';
import { band, buttons, folds, layers, neckline, plain, strands } from '../body/cloth.ts';
import { addBall, addCap, addLock } from '../body/hair.ts';
import { addHead, headSize, skullPoint } from '../body/head.ts';
import { addArm, addFoot, addHand, addLeg, SIDES } from '../body/limbs.ts';
import { addNeck, addSkirt, addTrunk } from '../body/torso.ts';
import type { Figure } from '../Figure.ts';

const LOOKS = [
  { robe: '#e9dfcf', skirt: '#c9574f', sash: '#2f6f73', ribbon: '#c9574f', hair: '#2a1c22' },
  { robe: '#f3d57c', skirt: '#4c93a8', sash: '#e9704f', ribbon: '#f3d57c', hair: '#4a2a20' },
] as const;

/** Yaoyao: small, two buns with ribbons, a robe with sleeves that are far too wide. */
export const HIDER_1001: Figure = {
  id: 1001, kind: 'hider', size: 0.9, skins: 2,
  build: { head: 0.32, shoulder: 0.135, torso: 0.4 },
  shape: (body, skin) => {
    const look = LOOKS[skin - 1] ?? LOOKS[0];
    addHead(body, { skin: '#f3cfb4', eyes: '#7a4a26', brows: look.hair, eyeSize: 1.2, blush: 'rgba(235,110,100,0.45)', lashes: true, smile: 0.7, jaw: 0.34 });
    const robe = body.skin.add(150, 120, layers(plain(look.robe), folds(9, 0.12), neckline('#f3cfb4', look.sash, 0.3, 0.1), band(0.52, 0.74, look.sash), band(0.6, 0.63, look.ribbon)));
    const skirt = body.skin.add(120, 120, layers(plain(look.skirt), folds(11, 0.26), band(0.86, 0.9, look.robe), band(0.94, 1, look.sash)));
    const sleeve = body.skin.add(90, 90, layers(plain(look.robe), folds(6, 0.16), band(0.84, 1, look.sash)));
    const hair = body.skin.add(110, 90, layers(plain(look.hair), strands(60, '#120a10', '#6a4a4a')));
    const skinTone = body.skin.add(24, 24, plain('#f0c8ac'));
    const leg = body.skin.add(60, 60, layers(plain('#ece4dc'), band(0, 0.2, '#d8cfc6')));
    const shoe = body.skin.add(60, 40, layers(plain(look.sash), buttons(1, look.ribbon, 0.5, 0.5, 0.5, 6)));
    const ribbon = body.skin.add(30, 30, plain(look.ribbon));

    addNeck(body, skinTone, 0.036);
    addTrunk(body, { paint: robe, hips: [0.25, 0.2], waist: [0.22, 0.18], chest: [0.265, 0.2], shoulders: [0.29, 0.18] });
    addSkirt(body, { paint: skirt, folds: 9, waves: 0.06, rings: [[0.97, 0.1, 0.085], [0.86, 0.15, 0.135], [0.7, 0.21, 0.2], [0.5, 0.26, 0.25]] });
    dress(body, sleeve, skinTone, leg, shoe);
    addCap(body, { paint: hair, front: 40, side: -4, back: -38, jags: -16, points: 6, thick: 0.13 });
    const { height } = headSize(body);
    for (const side of [1, -1]) {
      const bun = skullPoint(body, 78 * side, 52, 0.34).toArray();
      addBall(body, hair, bun, height * 0.2, ['Bip001 Head'], 10, 8);
      addBall(body, ribbon, skullPoint(body, 78 * side, 50, 0.12).toArray(), [height * 0.14, height * 0.05, height * 0.14], ['Bip001 Head'], 10, 4);
      for (const [spread, long] of [[0.02, 0.3], [0.07, 0.24]] as const) {
        const [x, y, z] = skullPoint(body, 84 * side, 40, 0.16).toArray();
        addLock(body, { paint: ribbon, bones: ['Bip001 Head', 'Hair0'], flat: 0.2, through: [[x, y, z], [x + side * (0.03 + spread), y - long * 0.5, z - 0.03], [x + side * spread, y - long, z - 0.02]], wide: [0.014, 0.022, 0.02], blunt: true });
      }
      const [x, y, z] = skullPoint(body, 62 * side, 6, 0.06).toArray();
      addLock(body, { paint: hair, bones: ['Bip001 Head'], through: [[x, y + 0.05, z], [x + side * 0.006, y - 0.05, z + 0.004], [x - side * 0.008, y - 0.15, z]], wide: [0.018, 0.022, 0] });
    }
    // The bow of the sash, behind.
    const waist = body.rig.bone('Bip001 Spine').at.y + 0.04;
    for (const side of [1, -1]) {
      addLock(body, { paint: ribbon, bones: ['Bip001 Spine'], flat: 0.3, through: [[0, waist, -0.09], [side * 0.09, waist + 0.05, -0.13], [side * 0.17, waist + 0.01, -0.12]], wide: [0.02, 0.05, 0.035], blunt: true });
      addLock(body, { paint: ribbon, bones: ['Tail0', 'Tail1'], flat: 0.2, through: [[side * 0.02, waist, -0.1], [side * 0.06, waist - 0.2, -0.2], [side * 0.08, waist - 0.42, -0.24]], wide: [0.02, 0.035, 0.04], blunt: true });
    }
  },
};

function dress(body: Body, sleeve: ReturnType<Body['skin']['add']>, skin: ReturnType<Body['skin']['add']>, leg: ReturnType<Body['skin']['add']>, shoe: ReturnType<Body['skin']['add']>): void {
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.052, 0.056, 0.066, 0.088, 0.115], 1);
    addHand(body, side, { paint: skin, size: 0.032 });
    addLeg(body, side, leg, [0.07, 0.062, 0.045, 0.046, 0.03]);
    addFoot(body, side, { paint: shoe, size: 0.046, shaft: 0.02, shaftWidth: 0.036 });
  }
}
