import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { LucideIcon } from 'lucide-react-native';
import Camera from 'lucide-react-native/icons/camera';
import Images from 'lucide-react-native/icons/images';
import Trash from 'lucide-react-native/icons/trash-2';
import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { Check, ChevronRight } from '@/components/design-system/icons';
import { AppBottomSheet, SIDEWAYS_CONTENT } from '@/components/design-system/sheet/AppBottomSheet';
import { SheetHeader } from '@/components/design-system/SheetHeader';
import { tints } from '@/components/design-system/tints';
import { DEFAULT_AVATARS, type AvatarPreset } from '@korvanta/avatars/presets';

const AVATAR_TILE_SIZE = 88;
const AVATAR_TILE_GAP = 12;

const presetCarouselOffset = (index: number) => Math.max(index, 0) * (AVATAR_TILE_SIZE + AVATAR_TILE_GAP);

interface AvatarPickerModalProps {
  visible: boolean;
  currentAvatarUrl: string | null;
  onClose: () => void;
  onTakePhoto: () => void;
  onChooseLibrary: () => void;
  onSelectDefault: (preset: AvatarPreset) => void;
  onRemove: () => void;
}

/** The ways to another picture: a drawn one, a photo, or none. */
export function AvatarPickerModal(props: AvatarPickerModalProps) {
  const t = useTranslations('components.account.avatarForm');
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return (
    <AppBottomSheet
      visible={props.visible}
      onClose={props.onClose}
      maxDynamicContentSize={0.85 * height}
      {...SIDEWAYS_CONTENT}
    >
      <BottomSheetScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 16 }}>
        <SheetHeader title={t('editTitle')} closeLabel={t('actions.cancel')} onClose={props.onClose} />
        <Caption text={t('defaultAvatarsTitle')} />
        <Presets {...props} />
        <Caption text={t('actions.selectImage')} />
        <Choice
          icon={Images}
          label={t('actions.chooseLibrary')}
          onPress={props.onChooseLibrary}
          testID="avatar-choose-library"
        />
        <Caption text={t('actions.takePhoto')} />
        <Choice
          icon={Camera}
          label={t('actions.takePhoto')}
          onPress={props.onTakePhoto}
          testID="avatar-take-photo"
        />
        {!!props.currentAvatarUrl && (
          <Choice icon={Trash} label={t('actions.removePhoto')} onPress={props.onRemove} isDestructive />
        )}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

function Caption({ text }: { text: string }) {
  return (
    <AppText size="xs" style={styles.caption}>
      {text}
    </AppText>
  );
}

/** Opens with the current avatar as the first in view. */
function Presets({ currentAvatarUrl, onSelectDefault }: AvatarPickerModalProps) {
  const t = useTranslations('components.account.avatarForm');
  const row = useRef<ScrollView>(null);
  const current = DEFAULT_AVATARS.findIndex(({ url }) => url === currentAvatarUrl);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.presets}
      onContentSizeChange={() => row.current?.scrollTo({ x: presetCarouselOffset(current), animated: false })}
      testID="avatar-preset-carousel"
    >
      {DEFAULT_AVATARS.map((preset, index) => (
        <AppPressable
          key={preset.id}
          accessibilityRole="button"
          accessibilityLabel={t('defaultAvatarLabel', { name: t(`presetNames.${preset.id as 'style-1'}`) })}
          accessibilityState={{ selected: index === current }}
          onPress={() => onSelectDefault(preset)}
          style={[styles.tile, index === current && styles.chosenTile]}
        >
          <CachedImage
            source={preset.imageUrl}
            style={[styles.picture, { backgroundColor: preset.backgroundColor }]}
            contentFit="cover"
            cachePolicy="disk"
            showLoadingPlaceholder={false}
          />
          {index === current && (
            <View style={styles.check}>
              <Check size={13} color="#FFFFFF" strokeWidth={3} />
            </View>
          )}
        </AppPressable>
      ))}
    </ScrollView>
  );
}

interface ChoiceProps {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
  isDestructive?: boolean;
  testID?: string;
}

function Choice({ icon: Icon, label, isDestructive = false, ...press }: ChoiceProps) {
  const color = isDestructive ? tints.deepRed : greys.ink;
  return (
    <AppPressable
      accessibilityRole="button"
      style={[styles.choice, isDestructive && styles.removal]}
      {...press}
    >
      <Icon size={21} strokeWidth={1.75} color={color} />
      <AppText style={[styles.choiceLabel, { color }]}>{label}</AppText>
      {!isDestructive && <ChevronRight size={16} color={greys.faint} />}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  caption: {
    marginTop: 16,
    marginBottom: 8,
    paddingHorizontal: 20,
    color: greys.muted,
    fontWeight: '600',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
  presets: { gap: AVATAR_TILE_GAP, paddingHorizontal: 20 },
  tile: {
    width: AVATAR_TILE_SIZE,
    height: AVATAR_TILE_SIZE,
    padding: 2,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 24,
  },
  chosenTile: { borderColor: tints.orange },
  picture: { flex: 1, borderRadius: 20, overflow: 'hidden' },
  check: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFFFFF',
    borderRadius: 12,
    backgroundColor: tints.orange,
  },
  choice: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: greys.fill,
  },
  removal: { marginTop: 16, backgroundColor: '#FEF2F2' },
  choiceLabel: { flex: 1, fontWeight: '500' },
});
