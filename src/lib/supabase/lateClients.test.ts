import { StorageClient as LibraryClient } from '@supabase/storage-js';

import { FunctionsClient, StorageClient } from './lateClients';

const ADDRESS = 'https://project.test/v1';

test('an upload and a function call go out as those of the library do', async () => {
  const send = jest.fn(async (_url: unknown, _request?: RequestInit) =>
    Response.json({ Id: '1', Key: 'avatars/me.png' }),
  );
  const upload = await new StorageClient(ADDRESS, {}, send).from('avatars').upload('me.png', 'picture');
  await new FunctionsClient(ADDRESS, { customFetch: send }).invoke('greet');

  expect(upload.data?.fullPath).toBe('avatars/me.png');
  expect(send.mock.calls.map(([url]) => url)).toEqual([
    `${ADDRESS}/object/avatars/me.png`,
    `${ADDRESS}/greet`,
  ]);
});

test('a public address is there at once', () => {
  const [ours, theirs] = [StorageClient, LibraryClient].map((Client) =>
    new Client(ADDRESS).from('avatars').getPublicUrl('/me/new one.png'),
  );
  expect(ours).toEqual(theirs);
});
