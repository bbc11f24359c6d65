export * from './badge';
export * from './displayBadges';
export * from './progress';
