import { APP_ICON_PREVIEWS } from '@/constants/appIconPreviews';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { createKeyValueStore } from './createKeyValueStore';

/* The icon in the browser's tab stands in for the one in the launcher, and like it outlasts the page. */

const PICTURES = {
  ...APP_ICON_PREVIEWS,
  ElevenEleven: require('../../../assets/icons/alternate/eleven-eleven.png'),
  ElevenElevenV2: require('../../../assets/icons/alternate/eleven-eleven-v2.png'),
  BlackFriday: require('../../../assets/icons/alternate/black-friday.png'),
  Clearance: require('../../../assets/icons/alternate/clearance.png'),
  CyberMonday: require('../../../assets/icons/alternate/cyber-monday.png'),
  Eid: require('../../../assets/icons/alternate/eid.png'),
  PrimeDay: require('../../../assets/icons/alternate/prime-day.png'),
  SinglesDay: require('../../../assets/icons/alternate/singles-day.png'),
  SinglesDayV2: require('../../../assets/icons/alternate/singles-day-v2.png'),
  Summer: require('../../../assets/icons/alternate/summer.png'),
  SummerV2: require('../../../assets/icons/alternate/summer-v2.png'),
  ValentinesDay: require('../../../assets/icons/alternate/valentines-day.png'),
};

const launcher = createKeyValueStore('launcher');
const link = document.querySelector<HTMLLinkElement>('link[rel~="icon"]');
const primaryAddress = link?.href;

export const supportsAlternateIcons = link !== null;

export const getAppIconName = (): string | null => launcher.getString('icon') ?? null;

function showIcon(): void {
  const picture = ownEntry(PICTURES, getAppIconName() ?? '');
  if (link) link.href = picture?.uri ?? picture ?? primaryAddress;
}

export async function setAlternateAppIcon(name: string | null): Promise<void> {
  if (name === null) launcher.remove('icon');
  else launcher.set('icon', name);
  showIcon();
}

if (getAppIconName() !== null) showIcon();
