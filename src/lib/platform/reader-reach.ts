/** For what phones' screen readers shall pass over, with all that is in it. iOS goes by the one, Android by the other. */
export const UNREAD_PROPS: {
  accessibilityElementsHidden?: true;
  importantForAccessibility?: 'no-hide-descendants';
} = { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' };
