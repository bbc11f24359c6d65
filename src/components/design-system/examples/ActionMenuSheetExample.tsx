import { useState } from 'react';
import { Platform } from 'react-native';
import { useTranslations } from 'use-intl';

import {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
} from '../action-menu-sheet';
import { Edit, getPlatformShareIcon, Trash2 } from '../icons';
import { PrimaryAction } from '../primary-action';
import { doNothing, ExampleStack } from './exampleParts';

const ShareIcon = getPlatformShareIcon(Platform.OS);
const ICON = { size: ACTION_MENU_ICON_SIZE, color: ACTION_MENU_ICON_COLOR };

export default function ActionMenuSheetExample() {
  const t = useTranslations('native.designSystem');
  const cancelLabel = useTranslations('common')('cancel');
  const [visible, setVisible] = useState(false);
  return (
    <ExampleStack>
      <PrimaryAction label={t('actionMenuOpen')} size="medium" onPress={() => setVisible(true)} />
      <ActionMenuSheet
        visible={visible}
        onClose={() => setVisible(false)}
        title={t('actionMenuTitle')}
        cancelLabel={cancelLabel}
        testID="example-menu"
        actions={[
          { key: 'share', label: t('actionMenuShare'), icon: <ShareIcon {...ICON} />, onPress: doNothing },
          { key: 'edit', label: t('actionMenuEdit'), icon: <Edit {...ICON} />, onPress: doNothing },
          {
            key: 'delete',
            label: t('actionMenuDelete'),
            icon: <Trash2 size={ACTION_MENU_ICON_SIZE} color={ACTION_MENU_DESTRUCTIVE_COLOR} />,
            destructive: true,
            onPress: doNothing,
          },
        ]}
      />
    </ExampleStack>
  );
}
