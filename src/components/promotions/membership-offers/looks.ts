export const NAVY = '#0B2447';

export const GRADIENT = { start: { x: 0, y: 0 }, end: { x: 1, y: 0.47 } };

export const LOOKS = {
  amazon_prime: { colors: ['#D7F3FD', '#7CD0F5'], text: NAVY, pill: NAVY, pillText: '#fff', tint: '#EDF9FE' },
  walmart_plus: {
    colors: ['#075BD8', '#0441A5'],
    text: '#fff',
    pill: '#FFC220',
    pillText: NAVY,
    tint: '#E8F0FD',
  },
};
