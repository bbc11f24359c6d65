export { dealTypeBadgesOf } from './badges/dealBadgeFacts';
