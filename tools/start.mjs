// `npm start`: the app at localhost:4200 (or PORT), the world behind it on the next port.
import { spawn } from 'node:child_process';

import { environment, installPackages, root } from './setup.mjs';

installPackages();

const port = Number(process.env.PORT ?? 4200);
const options = { cwd: root, env: { ...environment, BACKEND_PORT: String(port + 1) }, stdio: 'inherit' };
const processes = [
  spawn('node', ['--watch', '--watch-preserve-output', 'dev-backend/server.ts', '--port', String(port + 1)], options),
  spawn('ng', ['serve', '--host', '127.0.0.1', '--port', String(port), '--proxy-config', 'tools/proxy.mjs'], options),
];

const stop = () => processes.forEach((child) => child.kill());
for (const child of processes) child.on('exit', stop);
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
