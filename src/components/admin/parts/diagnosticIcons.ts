import PowerGlyph from 'lucide-react-native/icons/power';
import RadioGlyph from 'lucide-react-native/icons/radio';
import ServerGlyph from 'lucide-react-native/icons/server';
import SettingsGlyph from 'lucide-react-native/icons/settings';

import { line } from '@/components/design-system/iconShapes';

export const Power = line(PowerGlyph);
export const Radio = line(RadioGlyph);
export const Server = line(ServerGlyph);
export const Settings = line(SettingsGlyph);
