/** @jest-environment jsdom */
import { canOpenUrl, openUrl } from './openUrl.web';

test.each([
  ['https://www.example.com/deal?a=1', true],
  ['mailto:help@example.com', true],
  ['com.retailer.app://product/1', false],
  ['javascript:alert(1)', false],
  ['https://', false],
  ['/deal/1', false],
  ['', false],
])('%s can be opened: %s', async (url, openable) => {
  const open = jest.spyOn(window, 'open').mockReturnValue({ opener: window } as unknown as Window);
  expect(await canOpenUrl(url)).toBe(openable);
  if (!openable) await expect(openUrl(url)).rejects.toThrow('Could not open URL');
  if (openable && url.startsWith('https')) {
    await openUrl(url);
    expect(open).toHaveBeenCalledWith(url, '_blank');
  }
});
