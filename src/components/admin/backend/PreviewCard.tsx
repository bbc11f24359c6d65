import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { ownerColors } from '@/lib/admin/backendChoice';
import type { PreviewBackend } from '@korvanta/api';
import { formatHostname } from '@korvanta/utils/formats';

import { look } from '../parts/look';
import { Chip } from '../parts/page';
import { GitCommitIcon, ToolRow } from '../parts/rows';

export const Host = ({ url }: { url: string }) => (
  <AppText numberOfLines={1} style={look.code}>
    {formatHostname(url)}
  </AppText>
);

function OwnerBadge({ owner }: { owner: string }) {
  const { ground, letter } = ownerColors(owner);
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: ground }]}>
      <AppText style={[look.title, { color: letter }]}>{[...owner.trim()][0]?.toUpperCase() ?? '?'}</AppText>
    </View>
  );
}

interface Props {
  preview: PreviewBackend;
  checked: boolean;
  onPress: () => void;
}

export function PreviewCard({ preview: { pr_number, owner = '', sha, healthy, url }, ...choice }: Props) {
  return (
    <ToolRow
      {...choice}
      leading={<OwnerBadge owner={owner} />}
      title={`PR #${pr_number}`}
      trailing={<Chip dot label={healthy ? 'Healthy' : 'Unhealthy'} tone={healthy ? 'green' : 'red'} />}
    >
      <View style={look.line}>
        {!!owner && (
          <AppText numberOfLines={1} style={[look.note, styles.owner]}>
            {owner}
          </AppText>
        )}
        {!!sha && <GitCommitIcon />}
        {!!sha && <AppText style={look.code}>{sha.slice(0, 7)}</AppText>}
      </View>
      <Host url={url} />
    </ToolRow>
  );
}

const styles = StyleSheet.create({
  badge: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  owner: { flexShrink: 1 },
});
