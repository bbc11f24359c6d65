export { transformBackendDealToProductDeal } from './catalogDeal';
export { catalogMoney } from './dealMoney';
export { transformWalmartDealToProductDeal } from './itemDeal';
export * from './itemPlatforms';
export * from './productAttributes';
export type * from './productDeal';
export type * from './rawDeals';
export { transformRemoteDealToProductDeal } from './remoteDeal';
export * from './subscribeAndSave';
