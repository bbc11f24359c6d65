import { useEffect } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useAppConfigInitialized, useAppIconConfig } from '@/stores/app-config-store';

import { syncAppIcon } from './appIconChoice';

/** Keeps the launcher's icon in line with the remote settings and with who is signed in. */
export function AppIconApplier() {
  const config = useAppIconConfig();
  const isConfigured = useAppConfigInitialized();
  const { user, loading } = useAuth();
  const userId = user?.id;

  useEffect(() => {
    if (isConfigured && !loading) void syncAppIcon(config, userId);
  }, [config, isConfigured, loading, userId]);

  return null;
}
