export { SmsPhoneNumberScreen as default } from '@/components/sms/SmsPhoneNumberScreen';
