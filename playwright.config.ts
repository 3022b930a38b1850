import { defineConfig } from '@playwright/test';

const port = process.env['JOURNEYS_PORT'] ?? '4300';
// Not by name: where no name server answers, Node can wait seconds for the other address of "localhost".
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
        // A moving picture and a beep, which nobody has to allow.
        '--use-fake-device-for-media-stream=device-count=2,fps=5',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
  // The app as it is now, with the stand-in back end behind it.
  webServer: {
    command: `ng build && node dev-backend/server.ts --port ${port} --app www`,
    url: `${baseURL}/api/Common/GetAppVersion`,
    timeout: 300_000,
    reuseExistingServer: false,
  },
});
