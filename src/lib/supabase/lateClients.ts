import type { FunctionsClient as Functions } from '@supabase/functions-js';
import type { StorageClient as Storage } from '@supabase/storage-js';

/*
 * Take the place of the Supabase library's clients for files and for functions (see metro.config.js). No start needs
 * them: their code is loaded by the first call.
 */

type Bucket = ReturnType<Storage['from']>;

export class StorageClient {
  private readonly settings: ConstructorParameters<typeof Storage>;

  constructor(...settings: ConstructorParameters<typeof Storage>) {
    this.settings = settings;
  }

  from(bucket: string): Bucket {
    // The only call that returns its result directly, so it cannot wait for the code.
    const getPublicUrl = (path: string) => ({
      data: {
        publicUrl: encodeURI(`${this.settings[0]}/object/public/${bucket}/${path.replace(/^\/+/, '')}`),
      },
    });
    const callLate =
      (method: string | symbol) =>
      async (...values: unknown[]) => {
        const library = await import('@supabase/storage-js');
        const files = new library.StorageClient(...this.settings).from(bucket);
        return Reflect.apply(Reflect.get(files, method), files, values);
      };
    return new Proxy({ getPublicUrl, then: undefined } as unknown as Bucket, {
      get: (known, method) => (method in known ? Reflect.get(known, method) : callLate(method)),
    });
  }
}

export class FunctionsClient {
  private readonly settings: ConstructorParameters<typeof Functions>;

  constructor(...settings: ConstructorParameters<typeof Functions>) {
    this.settings = settings;
  }

  async invoke(...call: Parameters<Functions['invoke']>) {
    const library = await import('@supabase/functions-js');
    return new library.FunctionsClient(...this.settings).invoke(...call);
  }
}
