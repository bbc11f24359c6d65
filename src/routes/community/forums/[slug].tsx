export { CommunityForumScreen as default } from '@/components/community/CommunityForumScreen';
