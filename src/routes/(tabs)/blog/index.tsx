import { CommunityScreen } from '@/components/blog/CommunityScreen';

export default CommunityScreen;
