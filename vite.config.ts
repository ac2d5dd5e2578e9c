import { defineConfig } from "vitest/config";

export default defineConfig({
  build: {
    target: "es2022",
    // Everything the game needs at the start comes as one script and one picture page, not as dozens of files.
    chunkSizeWarningLimit: 2000,
    reportCompressedSize: false,
  },
  server: { port: 5173 },
  test: {
    include: ["src/**/*.test.ts", "server/**/*.test.ts", "content/**/*.test.ts", "tests/**/*.test.ts"],
    pool: "threads",
    testTimeout: 20_000,
    hookTimeout: 60_000,
  },
});
