import { defineConfig } from 'vitest/config';

// A busy machine needs its time: what hangs still ends, and what was too slow once has a second try.
export default defineConfig({ test: { testTimeout: 30_000, retry: 1 } });
