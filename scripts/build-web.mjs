import { buildWeb } from './web-build/web-build.mjs';

process.exit(buildWeb() ? 0 : 1);
