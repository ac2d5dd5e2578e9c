import { defineConfig } from "vitest/config";

export default defineConfig({
  build: {
    target: "es2022",
    // The two drawing libraries are large, and needed from the first picture on.
    chunkSizeWarningLimit: 2000,
    reportCompressedSize: false,
  },
  server: { port: 5173 },
  test: {
    include: ["src/**/*.test.ts", "server/**/*.test.ts", "content/**/*.test.ts", "tests/**/*.test.ts"],
    pool: "threads",
    setupFiles: ["tests/failOnErrors.ts"],
    testTimeout: 20_000,
    hookTimeout: 60_000,
  },
});
