import { GiveawayScreen } from '@/components/giveaway/GiveawayScreen';

export default GiveawayScreen;
