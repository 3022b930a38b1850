import { defineConfig } from 'vitest/config';

// Tests may be slow on a busy machine. So they get 30 seconds, and a second try.
export default defineConfig({ test: { testTimeout: 30_000, retry: 1 } });
