import { communityPostIdFromPath, communityPostPath, communityUserIdFromPath, communityUserPath } from '.';

test.each([
  ['/community/posts/abc', 'abc'],
  ['/community/posts/abc/', 'abc'],
  ['/community/posts/a%20b%2Fc', 'a b/c'],
  ['/community/posts/', null],
  ['/community/posts//', null],
  ['/community/posts/a/b', null],
  ['/community/posts/a?from=mail', null],
  ['/Community/posts/abc', null],
  ['/community/users/abc', null],
])('the post at %s is %p', (path, id) => expect(communityPostIdFromPath(path)).toBe(id));

test('an id comes back from its path', () => {
  expect(communityPostPath('a b/c')).toBe('/community/posts/a%20b%2Fc');
  expect(communityUserIdFromPath(communityUserPath('ä/?#%'))).toBe('ä/?#%');
});
