import type { AppIconConfig } from '@/stores/app-config-store';

import { resolveAppIcon } from './appIcons';

const forMia = (...icons: (string | null)[]) => icons.map((icon) => ({ userIds: ['mia'], icon }));

test.each<[string, unknown, string | null, string | null]>([
  ['no settings', null, 'mia', null],
  ['her own before the default', { default: 'Summer', overrides: forMia('Eid') }, 'mia', 'Eid'],
  ['the first entry, even the primary icon', { overrides: forMia(null, 'Summer') }, 'mia', null],
  ['past an unknown name', { default: 'Summer', overrides: forMia('Winter') }, 'mia', 'Summer'],
  ['a guest', { default: 'Summer', overrides: forMia('Eid') }, null, 'Summer'],
  ['damaged entries', { default: 7, overrides: [null, { userIds: 'mia', icon: 'Eid' }] }, 'mia', null],
])('%s', (_, config, userId, icon) => expect(resolveAppIcon(config as AppIconConfig, userId)).toBe(icon));
