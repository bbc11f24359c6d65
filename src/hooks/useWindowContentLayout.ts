import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';

import {
  getWindowContentLayout,
  isDuoDevice,
  type WindowContentLayout,
} from '@/lib/navigation/windowContentLayout';
import { windowGeometryStore } from '@/lib/navigation/windowGeometry';
import { deviceModelId, platformName } from '@/lib/platform/device';

const IS_DUO = isDuoDevice(platformName, deviceModelId);

/** Where header, content, bars and indicators go in the current window. */
export function useWindowContentLayout(): WindowContentLayout {
  return getWindowContentLayout(
    useStore(windowGeometryStore),
    useWindowDimensions(),
    useSafeAreaInsets(),
    IS_DUO,
  );
}
