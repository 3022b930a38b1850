// `npm test`: all that must hold before a change is merged, the quickest first. `npm test FILE …` runs only these tests.
import { environment, findBrowser, freePort, installPackages, run } from './setup.mjs';

installPackages();

const everything = [
  ['Formatting', 'prettier', '--check', '--log-level=warn', '.'],
  ['Lint', 'eslint', '.'],
  ['Types of the scripts and the stand-in back end', 'tsc', '-p', 'tsconfig.node.json'],
  ['Unit tests', 'ng', 'test'],
  ['Production build and browser journeys', 'playwright', 'test'],
];
const only = (file) =>
  file.startsWith('e2e/')
    ? ['Browser journey', 'playwright', 'test', file]
    : ['Unit test', 'ng', 'test', '--include', file];

const files = process.argv.slice(2);
const steps = files.length ? files.map(only) : everything;
const needsBrowser = steps.some(([, command]) => command === 'playwright');
const browser = needsBrowser && {
  CHROMIUM_PATH: await findBrowser(),
  JOURNEYS_PORT: process.env.JOURNEYS_PORT ?? String((await freePort(4300)) ?? (await freePort())),
};
const env = { ...environment, ...browser };
for (const [title, command, ...args] of steps) {
  console.log(`\n${title}`);
  run(command, args, { env });
}
