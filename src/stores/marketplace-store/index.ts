export { initializeNativeMarketplace } from './initialize';
