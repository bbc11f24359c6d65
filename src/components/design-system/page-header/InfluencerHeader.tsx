import { useInfluencerModeStore } from '@/stores/influencer-mode-store';

import { PageHeader } from './PageHeader';

const NO_BUTTONS = [] as const;

/** The bare logo, for recordings of the screen; only while influencer mode is on. */
export function InfluencerHeader({ transparent = false }: { transparent?: boolean }) {
  const isOn = useInfluencerModeStore((state) => state.value);
  return isOn ? <PageHeader rightButtons={NO_BUTTONS} transparent={transparent} /> : null;
}
