export { RootLayout as default } from '@/components/app-shell/RootLayout';
