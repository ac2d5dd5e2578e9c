import { dimmed } from "../gltf/dimmed.ts";
import { EffectFile, shape } from "./EffectFile.ts";
import { beam, disc, flash, ring, ripple, sigil } from "./glowShapes.ts";
import { smoke } from "./particles.ts";
import { POWERS } from "./powers.ts";
import { strike } from "./recipes.ts";

const { holy, hunger, curse, relic } = POWERS;


/** Effects of the castle: clues, deaths and transformations, hide points, the exit. */
export const CASTLE_EFFECTS: Record<string, () => EffectFile> = {
  // Clues and traces of other players.
  ClueGlow_ef: () =>
    new EffectFile("ClueGlow_ef", 4)
      .glow(beam(holy.rim, 0.35, 2.4, 0.15), {})
      .circle(holy.rim, 0.55, 6, { turn: 360 })
      .emit({ max: 16, rate: 8, extent: [0.5, 0.2, 0.5], life: [1, 2], colours: [holy.heart, holy.rim], size: [0.08, 0.02] }),
  ClueFail_ef: () =>
    strike("ClueFail_ef", hunger).emit(
      {
        ...smoke,
        max: 14,
        rate: 0,
        burst: 14,
        duration: 0.1,
        loop: false,
        life: [0.9, 1.6],
        colours: ["#40202a", "#0a0608"],
        size: [0.6, 1.5],
      },
      { position: [0, 1, 0] },
    ),

  // Deaths and transformations.
  ef_3d_puppet_ef: () =>
    new EffectFile("ef_3d_puppet_ef", 3)
      .emit(
        {
          ...smoke,
          max: 22,
          rate: 8,
          speed: [0.2, 0.6],
          extent: [0.6, 1.2, 0.6],
          life: [1, 1.8],
          colours: ["#3a1a4a", "#0a060e"],
          size: [0.5, 1.1],
        },
        { position: [0, 0.8, 0] },
      )
      .emit(
        { max: 20, rate: 10, speed: [0.3, 0.9], extent: [0.5, 1.4, 0.5], colours: [curse.heart, curse.rim], size: [0.09, 0.02] },
        { position: [0, 0.8, 0] },
      ),
  // The soul has left: a flash and sparks.
  ef_puppet_birth: () =>
    new EffectFile("ef_puppet_birth", 1.8, false)
      .light(relic.rim, 3, 9, [[0, 0], [0.12, 1], [0.5, 0.5], [1.8, 0]], { position: [0, 1.2, 0] })
      .glow(flash(relic.heart, 0.9), { scale: [[0, 0.1], [0.12, 1.3], [0.45, 0]] }, { position: [0, 0.4, 0] })
      .glow(beam(relic.rim, 0.5, 5, 0.25), { scale: [[0, 0.05], [0.2, 1], [1, 1], [1.6, 0]] })
      .glow(ripple(relic.rim), { scale: [[0, 0.1], [0.6, 1.6], [1.1, 0]] }, { position: [0, 0.06, 0] })
      .emit(
        { max: 40, rate: 0, burst: 40, duration: 0.1, loop: false, direction: "out", speed: [1.4, 3.2], gravity: 2, life: [0.5, 1.1], extent: [0.3, 0.2, 0.3], colours: [relic.heart, relic.rim], picture: "spark", size: [0.1, 0.02] },
        { position: [0, 0.5, 0] },
      ),
  // One of the threads that pull the puppet up, from where it is tied.
  ef_puppet_thread: () => new EffectFile("ef_puppet_thread", 1).glow(beam("#8f7cba", 0.011, 4.5)),
  ef_role_door_flee: () =>
    new EffectFile("ef_role_door_flee", 1.5, false)
      .light(holy.heart, 2.4, 12, [[0, 0], [0.3, 1], [1.1, 1], [1.5, 0]])
      // Must be visible to players who run into it.
      .glow(beam(dimmed(holy.rim, 0.35), 0.9, 4, 0.5), {
        scale: [
          [0, 0.1],
          [0.5, 1],
          [1.1, 1.1],
          [1.5, 0],
        ],
      })
      .glow(flash(holy.heart, 0.9), { scale: [[0, 0], [0.4, 0.1], [0.6, 1.2], [1.2, 0]] }, { position: [0, 0.9, 0] })
      .circle(
        holy.rim,
        1.1,
        8,
        {
          turn: 270,
          scale: [
            [0, 0],
            [0.3, 1],
            [1.2, 1.2],
            [1.5, 0],
          ],
        },
      )
      .emit({
        max: 70,
        rate: 70,
        duration: 1,
        loop: false,
        speed: [2, 5],
        spread: 6,
        life: [0.6, 1],
        extent: [0.9, 0.2, 0.9],
        colours: [holy.heart, holy.rim],
        size: [0.14, 0.03],
      }),

  // Hide points: a will-o'-the-wisp marks them, green as the light that leads there; dust covers a hider who enters.
  ef_hide_01: () =>
    new EffectFile("ef_hide_01", 3)
      .halo("#b8f0d0", 0.13)
      .halo("#1f7a4c", 0.5)
      .emit({
        max: 22,
        rate: 10,
        speed: [0.1, 0.3],
        orbit: 90,
        extent: [0.4, 0.3, 0.4],
        life: [0.8, 1.5],
        colours: ["#d8ffe6", "#1fae68"],
        size: [0.12, 0.02],
      }),
  ef_hide_02: () =>
    new EffectFile("ef_hide_02", 1)
      .emit({
        ...smoke,
        max: 16,
        rate: 0,
        burst: 16,
        duration: 1,
        direction: "out",
        speed: [0.5, 1.2],
        drag: 0.7,
        life: [0.5, 1],
        extent: [0.4, 1, 0.4],
        colours: ["#6a6076", "#1a1620"],
        size: [0.4, 1],
      })
      .emit({
        max: 20,
        rate: 0,
        burst: 20,
        duration: 1,
        direction: "out",
        speed: [0.8, 2],
        life: [0.3, 0.7],
        colours: ["#d8f4ff", "#2a6ab8"],
        size: [0.1, 0.02],
      }),
  ef_hide_into_01: () =>
    new EffectFile("ef_hide_into_01", 1)
      .glow(
        ring("#4a9ad8", 0.5, 0.8, 0.5),
        {
          turn: 240,
          scale: [
            [0, 1.3],
            [0.7, 0.1],
            [1, 0],
          ],
        },
        { rotation: [90, 0, 0] },
      )
      .emit({
        ...smoke,
        max: 14,
        rate: 0,
        burst: 14,
        duration: 1,
        direction: "out",
        speed: [-0.9, -0.4],
        life: [0.5, 0.9],
        extent: [1.2, 1.6, 1.2],
        colours: ["#4a4458", "#0c0a12"],
        size: [0.9, 0.3],
      }),
  hidpoint: () =>
    new EffectFile("hidpoint", 2)
      .glow(beam("#4a9ad8", 0.4, 2.6, 0.2))
      .glow(
        ring("#bfe8ff", 0.3, 0.55, 0.6),
        {
          scale: [
            [0, 0.6],
            [1, 1.2],
            [2, 0.6],
          ],
        },
        { position: [0, 0.05, 0] },
      )
      .glow(
        shape()
          .colour("#bfe8ff")
          .lathe(
            [
              [0, 0],
              [0.16, 0.26],
              [0, 0.3],
            ],
            4,
            true,
          ),
        {
          turn: 360,
          rise: [
            [0, 0],
            [1, 0.2],
            [2, 0],
          ],
        },
        { position: [0, 2.5, 0] },
      ),

  // The open exit: light pours through the gate.
  dooref: () => openGate("dooref"),
  doorefs: () => openGate("doorefs"),
};

function openGate(name: string): EffectFile {
  // Inside the gateway, so that it is behind a hider who leaves, and doesn't shine through the hider from outside.
  const upright = { position: [0, 0.6, -1.08], rotation: [90, 0, 0] } as const;
  return new EffectFile(name, 6, true, false)
    // Faint, so that the night outside stays visible.
    .glow(disc("#4a4232", 1.7), {}, upright)
    .glow(sigil("#8a6626", 1.45, 8), { turn: 360 }, upright)
    .glow(ring("#1c3444", 1.1, 1.9, 0.4), {}, upright)
    .emit(
      {
        max: 60,
        rate: 26,
        direction: [0, 0, 1],
        speed: [0.6, 1.6],
        spread: 12,
        life: [1, 2.2],
        shape: "box",
        extent: [2.4, 2.6, 0.1],
        colours: [holy.heart, holy.rim],
        size: [0.12, 0.02],
      },
      { position: [0, 0.4, -1] },
    )
    .light(holy.heart, 2, 9, [], { position: [0, 0.8, 1] });
}
