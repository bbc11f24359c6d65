import { GiveawayCodeScreen } from '@/components/giveaway/GiveawayCodeScreen';

export default GiveawayCodeScreen;
