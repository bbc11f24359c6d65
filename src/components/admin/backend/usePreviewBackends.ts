import { useQuery } from '@tanstack/react-query';

import { readPreviews } from '@/lib/admin/backendChoice';
import { FOR_ONE_VISIT } from '@/lib/queryClient';
import { supabase } from '@/lib/supabase';
import { fetchPreviewBackends } from '@korvanta/api';

async function loadPreviews() {
  const token = (await supabase.auth.getSession()).data.session?.access_token;
  if (!token) throw new Error('Not signed in');
  return readPreviews(await fetchPreviewBackends(token));
}

/** The backends of open pull requests, asked for once with each visit. */
export function usePreviewBackends() {
  const { data = [], status } = useQuery({
    ...FOR_ONE_VISIT,
    queryKey: ['admin', 'preview-backends'],
    queryFn: loadPreviews,
  });
  return { previews: data, status };
}
