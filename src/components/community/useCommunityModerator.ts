import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/hooks/useAuth';
import { queryClient } from '@/lib/queryClient';
import { api } from '@korvanta/api';

/**
 * Whether the member may delete others' posts. The backend is asked once for each member, and again after a failure.
 */
export function useCommunityModerator(): boolean {
  const userId = useAuth().user?.id;
  const { data } = useQuery(
    {
      queryKey: ['community-moderator', userId],
      queryFn: async () => (await api.community.getMe()).can_moderate === true,
      enabled: userId !== undefined,
      staleTime: Infinity,
      gcTime: Infinity,
      refetchOnWindowFocus: false,
    },
    queryClient,
  );
  return data === true;
}
