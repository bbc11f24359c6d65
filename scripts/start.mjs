// npm start: builds the web app where needed, and serves it with the development backend on one address.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { buildWeb, ROOT } from './web-build/web-build.mjs';

if (!buildWeb({ withSettings: true })) process.exit(1);

const backend = spawn(process.execPath, ['--import', 'tsx', join(ROOT, 'dev-backend/main.ts')], {
  cwd: ROOT,
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal));
backend.on('exit', (code) => process.exit(code ?? 0));
