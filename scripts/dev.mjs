// npm run dev: the app with hot reload, and the development backend beside it.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { ROOT } from './web-build.mjs';

const BACKEND_PORT = process.env.BACKEND_PORT ?? '4400';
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
