import { useAppActivity } from '@/hooks/useAppActivity';
import { useDislikes } from '@/hooks/useDislikes';
import { useFavorites } from '@/hooks/useFavorites';
import { useLikes } from '@/hooks/useLikes';

/** Brings in what the shopper has liked, hidden and followed on another phone, whenever the app comes back. */
export function MarksWatcher() {
  const { refreshLikes } = useLikes();
  const { refreshDislikes } = useDislikes();
  const { refresh: refreshFollows } = useFavorites();
  useAppActivity(({ type }) => {
    if (type !== 'foreground') return;
    void refreshLikes();
    void refreshDislikes();
    void refreshFollows();
  });
  return null;
}
