import { defineConfig } from "vitest/config";
import { preloadTags } from "./scripts/preloadTags.ts";

/** A store's own platform object, which comes before the game reads it: `VITE_CHANNEL=ferrun npm run build`. */
const channel = process.env.VITE_CHANNEL;
const adapter = {
  name: "channel-adapter",
  transform: (code: string, id: string) =>
    channel && id.endsWith("/src/account/platform.ts")
      ? `import "./channels/${channel}Adapter.ts";\n${code}`
      : undefined,
};

const preloads = { name: "preloads", apply: "build" as const, transformIndexHtml: preloadTags };

export default defineConfig({
  plugins: [adapter, preloads],
  build: {
    target: ["chrome98", "safari15.4", "firefox100"],
    // The two drawing libraries are large, and needed from the first picture on.
    chunkSizeWarningLimit: 2000,
    reportCompressedSize: false,
  },
  server: { port: 5173 },
  test: {
    include: ["src/**/*.test.ts", "server/**/*.test.ts", "tests/**/*.test.ts"],
    pool: "threads",
    setupFiles: ["tests/failOnErrors.ts"],
    // Only for what hangs: on a busy machine tests take their time.
    testTimeout: 120_000,
    hookTimeout: 120_000,
  },
});
