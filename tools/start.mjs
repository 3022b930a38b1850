// `npm start`: the app at localhost:4200 (or PORT), the world behind it on the next port.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

import { environment, installPackages, root } from './setup.mjs';

installPackages();

const port = Number(process.env.PORT ?? 4200);
for (const needed of [port, port + 1]) {
  const trial = createServer().listen(needed, '127.0.0.1');
  try {
    await once(trial, 'listening');
  } catch {
    console.error(`Port ${needed} is in use. Take another one: PORT=5000 npm start`);
    process.exit(1);
  }
  trial.close();
}

const { PORT, ...env } = { ...environment, BACKEND_PORT: String(port + 1) };
const options = { cwd: root, env, stdio: 'inherit' };
const processes = [
  spawn('node', ['--watch', '--watch-preserve-output', 'dev-backend/server.ts', '--port', env.BACKEND_PORT], options),
  spawn('ng', ['serve', '--host', '127.0.0.1', '--port', String(port), '--proxy-config', 'tools/proxy.mjs'], options),
];

const stop = () => processes.forEach((child) => child.kill());
for (const child of processes) child.on('exit', stop);
process.on('SIGINT', stop);
process.on('SIGTERM', stop);

const address = `http://localhost:${port}`;
while (processes.every(({ exitCode }) => exitCode === null)) {
  await pause(1000);
  if (await fetch(`http://127.0.0.1:${port}`).catch(() => undefined)) {
    console.log(`\nLumavo is at ${address}. Sign in as one of the members listed above.\n`);
    break;
  }
}
