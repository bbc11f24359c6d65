/** Everything that screens ask of a deal record, under one import. */
export * from './claimGuide';
export * from './claimGuideMedia';
export * from './dealAnalytics';
export * from './dealClass';
export * from './dealExpiry';
export * from './dealInstructions';
export * from './dealKeys';
export * from './dealPricing';
export * from './dealRetailer';
export * from './foodDeals';
