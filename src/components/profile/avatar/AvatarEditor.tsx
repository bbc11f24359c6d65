import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import type { AvatarController } from '@/hooks/useAvatarUpload';

const AvatarPickerModal = lazySheet(async () => ({
  Sheet: (await import('./AvatarPickerModal')).AvatarPickerModal,
}));
const AvatarPreviewModal = lazySheet(async () => ({
  Sheet: (await import('./AvatarPreviewModal')).AvatarPreviewModal,
}));

/** The two sheets by which a picture is changed, wired to a screen's controller. */
export function AvatarEditor({ avatar }: { avatar: AvatarController }) {
  /** A picker on its way down takes no second choice. */
  function choose(action: () => unknown) {
    if (!avatar.isPickerVisible) return;
    avatar.hideAvatarOptions();
    action();
  }

  return (
    <>
      <AvatarPickerModal
        visible={avatar.isPickerVisible}
        currentAvatarUrl={avatar.avatarUrl}
        onClose={avatar.hideAvatarOptions}
        onTakePhoto={() => choose(() => avatar.pickImage('camera'))}
        onChooseLibrary={() => choose(() => avatar.pickImage('library'))}
        onSelectDefault={(preset) => choose(() => avatar.selectDefaultAvatar(preset))}
        onRemove={() => choose(avatar.removeAvatar)}
      />
      <AvatarPreviewModal
        visible={avatar.previewUri !== null}
        imageUri={avatar.previewUri}
        isUploading={avatar.isUploading}
        onSave={() => void avatar.confirmUpload()}
        onClose={avatar.cancelPreview}
      />
    </>
  );
}
