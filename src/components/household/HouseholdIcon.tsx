import type { LucideIcon, LucideProps } from 'lucide-react-native';
import Baby from 'lucide-react-native/icons/baby';
import Briefcase from 'lucide-react-native/icons/briefcase';
import Heart from 'lucide-react-native/icons/heart';
import PawPrint from 'lucide-react-native/icons/paw-print';
import Pill from 'lucide-react-native/icons/pill';
import ShoppingBasket from 'lucide-react-native/icons/shopping-basket';
import SprayCan from 'lucide-react-native/icons/spray-can';
import { createElement } from 'react';

import type { HouseholdIconName } from '@/constants/aisles';
import { ownEntry } from '@korvanta/utils/ownEntry';

export const HOUSEHOLD_ICONS: Readonly<Record<HouseholdIconName, LucideIcon>> = {
  ShoppingBasket,
  SprayCan,
  Heart,
  Pill,
  Baby,
  PawPrint,
  Briefcase,
};

export const getHouseholdIcon = (iconName?: string): LucideIcon =>
  ownEntry(HOUSEHOLD_ICONS, iconName) ?? ShoppingBasket;

/** The glyph of an aisle that has no picture. */
export function HouseholdIcon({ iconName, ...props }: LucideProps & { iconName?: string }) {
  return createElement(getHouseholdIcon(iconName), props);
}
