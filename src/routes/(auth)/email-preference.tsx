export { EmailPreferenceScreen as default } from '@/components/auth/EmailPreferenceScreen';
