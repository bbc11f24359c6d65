import { NotBuiltScreen } from '@/components/app-shell/NotBuiltScreen';
import { usePopToTopOnSameTabPress } from '@/components/tab-bar/tabStack';

export default function CollectionsScreen() {
  usePopToTopOnSameTabPress('home');
  return <NotBuiltScreen />;
}
