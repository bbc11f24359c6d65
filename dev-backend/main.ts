import { startDevBackend } from './start';

const TRIES = 20;

async function main(): Promise<void> {
  const wanted = Number(process.env.PORT) || 4400;
  for (let port = wanted; port < wanted + TRIES; port++) {
    try {
      const { url } = await startDevBackend({ port });
      if (port !== wanted) console.log(`Port ${wanted} is taken, using ${port}.`);
      console.log(`Korvanta runs at ${url} (control page: ${url}/control)`);
      return;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    }
  }
  throw new Error(`Ports ${wanted} to ${wanted + TRIES - 1} are all taken.`);
}

main().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
