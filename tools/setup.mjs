// Installs what a fresh checkout lacks. Runs on any Node from 18 on; everything after it runs on the project's own.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));
const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';

export function leaveWith(reason) {
  console.error(reason);
  process.exit(1);
}

if (parseInt(process.versions.node) < 18) leaveWith(`This is Node ${process.versions.node}. Lumavo needs 18 or later.`);

/** The environment in which the project's own Node and commands come first. */
export const environment = {
  ...process.env,
  PATH: [join(root, 'node_modules', 'node', 'bin'), join(root, 'node_modules', '.bin'), process.env.PATH].join(
    delimiter,
  ),
  NG_CLI_ANALYTICS: 'false',
};

/** Runs a command to its end and leaves with its code when it fails. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, env: environment, stdio: 'inherit', ...options });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1);
}

/** This port, or any; undefined when it is taken. */
export async function freePort(wanted = 0) {
  const trial = createServer().listen(wanted, '127.0.0.1');
  try {
    await once(trial, 'listening');
    return trial.address().port;
  } catch {
    return undefined;
  } finally {
    trial.close();
  }
}

export function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing the packages (a minute or two) …');
  // npm leaves out what its own Node can't run. So the project's Node comes first, and installs the rest.
  const { node } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')).devDependencies;
  const first = mkdtempSync(join(tmpdir(), 'lumavo-'));
  const options = ['--no-audit', '--no-fund', '--loglevel=error'];
  run(npm, ['install', '--prefix', first, `node@${node}`, 'npm@11', ...options], { env: process.env });
  run(join(first, 'node_modules', 'node', 'bin', 'node'), [
    join(first, 'node_modules', 'npm', 'bin', 'npm-cli.js'),
    'ci',
    ...options,
  ]);
  rmSync(first, { recursive: true });
  writeFileSync(stamp, lock);
}

/** Chromium without windows: journeys take a third of the processor in it. */
const HEADLESS = 'chromium-headless-shell';

/** The browser of the journeys: named by CHROMIUM_PATH, on the PATH, or installed on Debian. */
export async function findBrowser() {
  const found = process.env.CHROMIUM_PATH || onPath();
  if (found) return found;
  let complaints = '';
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the browser journeys, once no other installation is running …');
    complaints = (await aptGet('update')) + (await aptGet('install', '-y', HEADLESS));
  }
  return onPath() ?? leaveWith(`${complaints}The journeys need Chromium: install it, or name it in CHROMIUM_PATH.`);
}

/**
 * Answers the error messages. A new machine may still be updating itself, which locks apt-get for minutes: then it is tried
 * again.
 */
async function aptGet(...args) {
  const options = { env: { ...process.env, LC_ALL: 'C' }, stdio: ['ignore', 'ignore', 'pipe'], encoding: 'utf8' };
  const end = Date.now() + 300_000;
  for (;;) {
    const { stderr } = spawnSync('apt-get', ['-qq', ...args], options);
    if (!stderr.includes('Could not get lock') || Date.now() > end) return stderr;
    await pause(3000);
  }
}

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const names = [HEADLESS, 'chromium', 'chromium-browser', 'google-chrome'];
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find((file) => existsSync(file));
}
