export type Band = "low" | "band" | "high";

/** Samples between two updates of a moving frequency. */
const UPDATE_INTERVAL = 16;

/** State-variable filter, which is stable for fast changes of its frequency. */
export function filter(
  samples: Float32Array,
  band: Band,
  frequency: number | ((time: number) => number),
  sharpness: number,
  rate: number,
): Float32Array {
  const result = new Float32Array(samples.length);
  const damping = 1 / sharpness;
  let first = 0;
  let second = 0;
  let warped = 0;
  let scale = 0;
  for (let i = 0; i < samples.length; i++) {
    if (i === 0 || (typeof frequency !== "number" && i % UPDATE_INTERVAL === 0)) {
      const hertz = typeof frequency === "number" ? frequency : frequency(i / rate);
      warped = Math.tan(Math.PI * Math.min(0.47, Math.max(1, hertz) / rate));
      scale = 1 / (1 + warped * (warped + damping));
    }
    const input = samples[i];
    const rest = input - second;
    const middle = scale * (first + warped * rest);
    const low = second + warped * middle;
    first = 2 * middle - first;
    second = 2 * low - second;
    result[i] = band === "low" ? low : band === "band" ? middle * damping : input - damping * middle - low;
  }
  return result;
}
