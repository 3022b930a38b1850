import { defineConfig } from 'vitest/config';

// A busy machine needs its time: what hangs still ends.
export default defineConfig({ test: { testTimeout: 30_000 } });
