export { SavingsWrappedScreen as default } from '@/components/savings/SavingsWrappedScreen';
