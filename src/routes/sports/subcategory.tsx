import { NotBuiltScreen } from '@/components/app-shell/NotBuiltScreen';

export default NotBuiltScreen;
