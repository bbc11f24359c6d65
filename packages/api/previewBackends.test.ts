import { STAGING_VANDRELL_URL } from '@korvanta/constants';

import { fetchPreviewBackends } from './previewBackends';

test('an admin gets the preview backends that are running, or the reason why not', async () => {
  const request = jest.spyOn(globalThis, 'fetch');
  const running = [{ url: 'https://pr-7-preview.shop.test', pr_number: 7 }];
  request.mockResolvedValueOnce(Response.json({ previews: running }));
  expect(await fetchPreviewBackends('token')).toEqual(running);
  expect(request).toHaveBeenCalledWith(`${STAGING_VANDRELL_URL}/previews`, {
    headers: { Authorization: 'Bearer token' },
  });

  request.mockResolvedValueOnce(Response.json({}));
  expect(await fetchPreviewBackends('token')).toEqual([]);
  request.mockResolvedValueOnce(new Response(null, { status: 403 }));
  await expect(fetchPreviewBackends('old')).rejects.toThrow('Failed to fetch preview backends (403)');
});
