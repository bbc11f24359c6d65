import { getAvatarCandidates, getGravatarUrl } from './candidates';
import { getAvatarColor, getAvatarDetails, getInitials } from './letters';
import { getOAuthAvatarUrl } from './oauthAvatar';
import { DEFAULT_AVATARS, LEGACY_DEFAULT_AVATARS, resolveAvatarImageUrl } from './presets';

test.each([
  [undefined, 61],
  ['Abc', 251],
  ['  a   B c ', 239],
])('the name %p has the hue %i', (name, hue) => expect(getAvatarColor(name)).toBe(`hsl(${hue}, 48%, 32%)`));

test.each([
  ['ada b. minsworth', 'x@y.z', 'AM'],
  ['Ada', null, 'A'],
  ['🦊 fox', null, '🦊F'],
  ['  ', 'mia@y.z', 'M'],
  [null, null, ''],
])('%p with %p has the letters %p', (name, email, letters) => expect(getInitials(name, email)).toBe(letters));

test('a letter avatar takes the first two words and a gradient of its name', () => {
  expect(getAvatarDetails('ada b. minsworth').initials).toBe('AB');
  expect(getAvatarDetails('abc').colors).toEqual(['#6D65D8', '#AC67C8']);
  expect(getAvatarDetails(' ')).toEqual(getAvatarDetails('Korvanta User'));
});

const GRAVATAR =
  'https://gravatar.com/avatar/ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad?d=404&s=200';

test.each([
  ['an own picture comes first', 'own', ['own', 'google', GRAVATAR]],
  ['none was ever set', null, ['google', GRAVATAR]],
  ['a removed one keeps Google’s away', '', [GRAVATAR]],
  ['the same address counts once', 'google', ['google', GRAVATAR]],
])('%s', (_, avatarUrl, candidates) => {
  expect(getAvatarCandidates({ avatarUrl, oauthAvatarUrl: 'google', email: ' ABC ' })).toEqual(candidates);
});

test('no address has no Gravatar', () => expect(getGravatarUrl(' ')).toBeNull());

test.each([
  [{ avatar_url: null, picture: 'https://p' }, 'https://p'],
  [{ avatar_url: 'http://a', picture: 'https://p' }, null],
  [{ picture: 7 }, null],
])('%j brings the picture %p', (user_metadata, picture) => {
  expect(getOAuthAvatarUrl({ user_metadata })).toBe(picture);
});

test('stored values lead to their presets only when they match exactly', () => {
  const [last, sky] = [DEFAULT_AVATARS[35]!, LEGACY_DEFAULT_AVATARS[1]!];
  expect(last.url).toMatch(/\/primary\/avatar-style-36\/public\?preset=style-36$/);
  expect(sky.url).toMatch(/\/korvantaorangeman\/public\?preset=sky$/);
  expect(resolveAvatarImageUrl(sky.url)).toMatch(/\/second\/avatar-mascot-sky-v2\/public$/);
  expect(resolveAvatarImageUrl(`${last.url}&v=1`)).toBe(`${last.url}&v=1`);
});
