import { dice } from "./dice.ts";
import { type MaterialName, body } from "./materials.ts";
import { ring } from "./ring.ts";
import { Sound } from "./Sound.ts";

/** Impulse of an impact. Hard objects touch for 0.2 ms, soft ones for several. `rough` adds noise. */
export function push(milliseconds: number, rough = 0): Sound {
  const seconds = Math.max(0.00005, milliseconds / 1000);
  const wave = Sound.of(seconds, (time) => Math.sin((Math.PI * time) / seconds) * (1 + rough * dice.between(-1, 1)));
  return wave.gain(
    1 /
      Math.max(
        1,
        wave.samples.reduce((sum, sample) => sum + sample, 0),
      ),
  );
}

/** An impact on a body, at full level. `lowest`: its lowest partial in Hz. `touch`: time of contact in ms. */
export function strike(material: MaterialName, lowest: number, touch = 0.3, length = 1): Sound {
  const blow = push(touch * dice.about(0.2)).add(push(touch * 2.5 + 0.5, 2.5), 0, 0.6);
  return ring(blow, body(material, lowest, length))
    .highpass(lowest * 0.6)
    .to(1);
}
