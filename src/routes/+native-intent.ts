export { redirectSystemPath } from '@/components/app-shell/redirectSystemPath';
