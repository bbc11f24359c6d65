export { HouseholdScreen as default } from '@/components/household/HouseholdScreen';
