// `npm start`: the app at localhost:4200 (or PORT), the world behind it on the next port.
import { spawn } from 'node:child_process';
import { setTimeout as pause } from 'node:timers/promises';

import { environment, freePort, installPackages, leaveWith, root } from './setup.mjs';

const port = Number(process.env.PORT ?? 4200);
if (!(port > 0 && port < 65_535)) leaveWith(`PORT=${process.env.PORT} is no port. Try PORT=5000 npm start`);
for (const needed of [port, port + 1]) {
  if (!(await freePort(needed))) leaveWith(`Port ${needed} can't be used. Take another one: PORT=5000 npm start`);
}

installPackages();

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
