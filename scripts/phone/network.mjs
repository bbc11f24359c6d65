// The phone's network: the development backend, in this very process.
import { Buffer } from 'node:buffer';

import { awaitAnswer } from './clock.mjs';
import { here, run, value } from './engine.mjs';

const { Backend } = await import('../../dev-backend/backend.ts');

/** Where the app looks for its services unless told otherwise. */
export const ORIGIN = 'http://localhost:4400';
const services = new Backend().createApp({ serve: (c) => c.notFound() }, () => {});

export async function ask(url, init) {
  const { origin } = new URL(url);
  if (origin !== ORIGIN) throw new Error(`Nobody answers at ${origin}`);
  return services.fetch(new Request(url, init));
}

const phoneSide = run(`({
  bytes: (length) => new Uint8Array(length),
  promise: (begin) => new Promise(begin),
  error: (text) => new Error(text),
  Response: class extends expo.SharedObject {
    get _rawHeaders() { return this.answer?.headers ?? []; }
    get status() { return this.answer?.status ?? -1; }
    get statusText() { return ''; }
    get url() { return this.answer?.url ?? ''; }
    get redirected() { return false; }
    async text() { return this.answer.text; }
    async arrayBuffer() { return this.answer.bytes.buffer; }
    async startStreaming() { return this.answer.bytes; }
    async cancelStreaming() {}
  },
})`);

async function load(url, { method, headers }, body) {
  const answer = await ask(url, { method, headers: [...headers].map(([name, text]) => [name, text]), body });
  const data = Buffer.from(await answer.arrayBuffer());
  const bytes = phoneSide.bytes(data.length);
  bytes.set(data);
  return { headers: value([...answer.headers]), status: answer.status, url, text: data.toString(), bytes };
}

export const fetchModule = {
  NativeResponse: phoneSide.Response,
  NativeRequest: class extends here.expo.SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    start(url, init, body) {
      return phoneSide.promise((done, fail) => {
        awaitAnswer(load(url, init, body ? Buffer.from(body) : undefined)).then(
          (answer) => {
            this.response.answer = answer;
            done();
          },
          (error) => fail(phoneSide.error(`Network request failed: ${error.message}`)),
        );
      });
    }
    cancel() {}
  },
};
