import { readReply } from './reply';
import { contextOf } from './testing/requestContext';

const read = async (method: 'GET' | 'DELETE', type: string, body: string) =>
  (
    await readReply(
      new Response(body, { headers: { 'content-type': type } }),
      contextOf('/comments/1', { method }),
    )
  ).data;

test('a deletion may be answered with nothing, a read may not', async () => {
  await expect(read('DELETE', 'application/json', '')).resolves.toBeUndefined();
  await expect(read('GET', 'application/json', '')).rejects.toBeDefined();
});

test('the letter case of a content type does not matter', async () => {
  await expect(read('GET', 'Application/JSON', '[1]')).resolves.toEqual([1]);
  await expect(read('GET', 'Text/HTML', '<p>')).rejects.toThrow('web page');
});
