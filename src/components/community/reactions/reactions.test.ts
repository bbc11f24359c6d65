/*
 * Checks two pure functions with tables of cases: the toggling of one reaction in a list of
 * counts, and the placing of the picker in a 390 by 800 window with a top inset of 40.
 */
import { applyCommunityReactionToggle } from '@/lib/community/reactions';

import { placeReactionPicker } from './pickerPlace';

const entry = (reaction: string, count: number, reacted = false) => ({ reaction, count, reacted });

test.each([
  ['a first reaction', null, true, [entry('fire', 1, true)]],
  [
    'one more, in order',
    [entry('sob', 1), entry('fire', 2)],
    true,
    [entry('fire', 3, true), entry('sob', 1)],
  ],
  ['the last one withdrawn', [entry('fire', 1, true), entry('heart', 4)], false, []],
  ['what the shopper has already', [entry('fire', 2, true), entry('joy', 0)], true, [entry('fire', 2, true)]],
])('toggling: %s', (_, list, reacted, expected) => {
  expect(applyCommunityReactionToggle(list, 'fire', reacted)).toEqual(expected);
});

// The third case sits on the boundary: 130 - 68 - 10 = 52 is not greater than 40 + 12, so the
// bubble goes below, at 130 + 64 + 10 = 204.
test.each([
  ['in the middle without a comment', null, { left: 83, top: 332 }],
  ['above a comment', { x: 16, y: 400 }, { left: 28, top: 322 }],
  ['below one at the top', { x: -20, y: 130 }, { left: 12, top: 204 }],
  ['inside the right edge', { x: 300, y: 400 }, { left: 154, top: 322 }],
  ['in sight for one that is half scrolled away', { x: 16, y: -150 }, { left: 28, top: 52 }],
])('the picker stands %s', (_, corner, place) => {
  const anchor = corner && { ...corner, width: 300, height: 300 };
  expect(placeReactionPicker(anchor, { width: 390, height: 800 }, 40)).toEqual(place);
});
