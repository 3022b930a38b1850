import { defineConfig } from '@playwright/test';

const port = process.env['JOURNEYS_PORT'] ?? '4300';
// An address instead of "localhost": without a name server, Node can take seconds to find that.
const baseURL = `http://127.0.0.1:${port}`;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  // On a busy machine a journey can be too slow once. The report then calls it flaky.
  retries: 1,
  reporter: 'list',
  timeout: 90_000,
  // Where many journeys play films at once, a stream takes seconds to show.
  expect: { timeout: 20_000 },
  use: {
    baseURL,
    viewport: { width: 412, height: 915 },
    hasTouch: true,
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env['CHROMIUM_PATH'] ?? '/usr/bin/chromium',
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        // The fake camera shows a moving picture, the fake microphone beeps, and nobody has to allow them.
        '--use-fake-device-for-media-stream=device-count=2,fps=5',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
  // The app is built first. The stand-in world serves it, and answers its requests.
  webServer: {
    command: `ng build && node dev-backend/server.ts --port ${port} --app www`,
    url: `${baseURL}/api/Common/GetAppVersion`,
    timeout: 300_000,
    reuseExistingServer: false,
  },
});
