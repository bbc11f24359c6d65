import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { useUserProfile } from '@/hooks/useUserProfile';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  triggerErrorNotification,
  triggerSelection,
  triggerSuccessNotification,
} from '@/lib/platform/haptics';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';
import {
  featureDisplayBadge,
  isEarned,
  type MyBadge,
  sanitizeDisplayBadges,
  toggleDisplayBadge,
} from '@korvanta/user-badges';

async function saveDisplayBadges(ids: string[]): Promise<void> {
  const { error } = await supabase.rpc('update_my_display_badges', { new_badges: ids });
  if (error) throw error;
}

/** The choice of badges for the profile. It starts anew only when what is saved, or what is earned, changes. */
export function useDisplayBadgeChoice(badges: MyBadge[] | null, onSaved: () => void) {
  const t = useTranslations('components.profile.badges');
  const { track } = useAnalytics();
  const { profile, showSaved } = useUserProfile();
  const [draft, setDraft] = useState<{ basis: string; ids: string[] }>();
  const { isBusy: isSaving, run } = useOneAtATime();

  const earnedIds = (badges ?? []).filter(isEarned).map(({ id }) => id);
  const saved = sanitizeDisplayBadges(profile?.display_badges, earnedIds);
  const basis = JSON.stringify([saved, earnedIds]);
  if (draft && draft.basis !== basis) setDraft(undefined);
  const selection = draft?.ids ?? saved;

  function choose(ids: string[]) {
    triggerSelection();
    setDraft({ basis, ids });
  }

  async function save() {
    await saveDisplayBadges(selection);
    void track('profile_badges_saved', { badges: selection.join(',') });
    triggerSuccessNotification();
    showSaved({ display_badges: selection });
    onSaved();
  }

  function sayItFailed(error: unknown) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to save display badges:', error);
    void track('profile_badges_save_failed');
    triggerErrorNotification();
    showSystemAlert(t('saveErrorTitle'), t('saveErrorMessage'));
  }

  return {
    selection,
    isSaving,
    save: () => run(save, sayItFailed),
    toggle: (id: string) => choose(toggleDisplayBadge(selection, id)),
    feature: (id: string) => choose(featureDisplayBadge(selection, id)),
  };
}
