import { StyleSheet } from 'react-native';

export const CARD_RADIUS = 21;

/** What a card and its placeholder have in common. */
export const cardFrame = StyleSheet.create({
  card: {
    borderRadius: CARD_RADIUS,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 4px 14px rgba(15, 23, 42, 0.06)',
  },
});
