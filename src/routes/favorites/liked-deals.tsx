import { LikedDealsScreen } from '@/components/favorites/LikedDealsScreen';

export default LikedDealsScreen;
