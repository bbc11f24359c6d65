export { AuthLanding as default } from '@/components/auth/AuthLanding';
