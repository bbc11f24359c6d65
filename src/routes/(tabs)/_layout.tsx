export { TabLayout as default } from '@/components/tab-bar/TabLayout';

export const unstable_settings = { initialRouteName: 'home' };
