import { HarlidGiveawayScreen } from '@/components/giveaway/HarlidGiveawayScreen';

export default HarlidGiveawayScreen;
