import { contentLinkTarget } from './contentLinkTarget';

test.each([
  ['/dp/B0ABCDEFGH?backPath=https://evil.example', { route: '/deal/B0ABCDEFGH' }],
  ['/giveaway?from=calendar', { route: '/giveaway?from=calendar' }],
  ['/blog/authors/lena-voss', { url: 'https://korvanta.example/blog/authors/lena-voss' }],
  ['/blog/free-burger-days', { route: '/article/free-burger-days' }],
  ['/admin', { url: 'https://korvanta.example/admin' }],
  ['//evil.example/dp/B0ABCDEFGH', { url: 'https://evil.example/dp/B0ABCDEFGH' }],
  ['https://korvanta.example/dp/B0ABCDEFGH', { url: 'https://korvanta.example/dp/B0ABCDEFGH' }],
])('%s leads to %j', (link, target) => expect(contentLinkTarget(link)).toEqual(target));
