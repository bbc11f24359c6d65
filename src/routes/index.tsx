export { Index as default } from '@/components/app-shell/FirstScreen';
