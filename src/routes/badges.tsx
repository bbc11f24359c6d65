import { BadgesScreen } from '@/components/badges/BadgesScreen';

export default BadgesScreen;
