// npm run dev: the app with hot reload, and the development backend beside it.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';

import { ROOT } from './web-build/web-build.mjs';

/** The app has to know the backend's address before either starts. */
async function freePort(port) {
  const isFree = await new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)));
    probe.listen(port);
  });
  return isFree ? port : freePort(port + 1);
}

const BACKEND_PORT = String(await freePort(Number(process.env.PORT) || 4400));
const children = [
  spawn(process.execPath, ['--import', 'tsx', '--watch-path=dev-backend', 'dev-backend/main.ts'], {
    cwd: ROOT,
    stdio: 'inherit',
    env: { ...process.env, PORT: BACKEND_PORT },
  }),
  spawn(process.execPath, [join(ROOT, 'node_modules/expo/bin/cli'), 'start', '--web'], {
    cwd: ROOT,
    stdio: 'inherit',
    env: { NEXT_PUBLIC_SERVICES_ORIGIN: `http://localhost:${BACKEND_PORT}`, ...process.env },
  }),
];
const stop = () => children.forEach((child) => child.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of children) child.on('exit', stop);
