// `npm test`: all that must hold before a change is merged, the quickest first.
import { environment, findBrowser, installPackages, run } from './setup.mjs';

installPackages();
const browser = findBrowser();

const steps = [
  ['Formatting', 'prettier', '--check', '--log-level=warn', '.'],
  ['Lint', 'eslint', '.'],
  ['Types of the scripts and the stand-in back end', 'tsc', '-p', 'tsconfig.node.json'],
  ['Unit tests', 'ng', 'test'],
  ['Production build', 'ng', 'build'],
  ['Browser journeys', 'playwright', 'test'],
];
for (const [title, command, ...args] of steps) {
  console.log(`\n${title}`);
  run(command, args, { env: { ...environment, CHROMIUM_PATH: browser } });
}
