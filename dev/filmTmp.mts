import { createCanvas, loadImage } from "@napi-rs/canvas";
import { writeFileSync } from "node:fs";
import { openExhibit } from "../scripts/openExhibit.ts";
const [settings, out, films = "2", least = "1.6", kind = "blow"] = process.argv.slice(2);
const t0 = Date.now(); const log = (...a: unknown[]) => console.log(((Date.now() - t0) / 1000).toFixed(0), ...a);
const page = await openExhibit("match/live", settings, { width: 600, height: 338 });
log("open");
const find = `(async () => { const m = game.match; const me = m.roleEntity; const until = Date.now() + 20000;
  for (let i = 0; i < 1200; i++) {
    if (${JSON.stringify(kind)} === "work" && me.stateSystem.isControlMachine && !window.worked) { window.worked = true; return "works"; }
    if (!me.stateSystem.isControlMachine) window.worked = false;
    for (const c of ${JSON.stringify(kind)} === "work" ? [] : m.monsterCampEntities) {
      const s = c.sp && c.bttree?.database.getDataByName("SelSkill");
      if (s && !s.isEffect && /01$/.test(String(s.skillCfg.id)) && s.skillCfg.id !== 200401 && c.filmed !== s && c.hatredSystem.target === me) {
        const d = c.transform.position.distanceTo(me.transform.position);
        if (d > ${least} && d < 4) { c.filmed = s; return [c.roleData.cfg.name, s.skillCfg.id, d.toFixed(2), Math.round(me.attrSystem.healthPoint)].join(" "); }
      }
    }
    const near = m.monsterCampEntities.some((c) => c.sp && c.transform.position.distanceTo(me.transform.position) < 6); await game.step(near ? 5 / 60 : 1); if (Date.now() > until) return '';
  } return ""; })()`;
let n = 0;
for (let tries = 0; n < Number(films) && tries < 30; tries++) {
  const what = await page.evaluate<string>(find);
  if (!what) { log(await page.evaluate('Math.round(game.match.roleEntity.transform.position.x) + " " + game.match.curPhase')); continue; }
  log(what);
  const shots: Buffer[] = [], notes: string[] = [];
  for (let i = 0; i < 15; i++) {
    notes.push(await page.evaluate<string>(`(() => { const m = game.match, me = m.roleEntity; const l = m.monsterCampEntities.filter((c) => c.filmed); return l.map((c) => c.transform.position.distanceTo(me.transform.position).toFixed(2)).join(" ") + " hp " + Math.round(me.attrSystem.healthPoint); })()`));
    shots.push(await page.screenshot());
    await page.evaluate(`game.step(${kind === "work" ? 15 : 4} / 60)`);
  }
  const canvas = createCanvas(3000, 338 * 3);
  const g = canvas.getContext("2d");
  for (const [i, shot] of shots.entries()) { const [x, y] = [(i % 5) * 600, Math.floor(i / 5) * 338]; g.drawImage(await loadImage(shot), x, y, 600, 338); g.fillStyle = "yellow"; g.font = "18px sans-serif"; g.fillText(`${i * 67} ms  ${notes[i]}`, x + 6, y + 330); }
  writeFileSync(`${out}-${++n}.png`, canvas.toBuffer("image/png"));
  log(n, notes.join(" | "));
}
await page.context().browser()!.close();
process.exit(0);
