import { useState } from 'react';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { LinkIcon } from '@/components/design-system/icons';
import { COLLECTION_LINK_ERROR, collectionLink, isCollectionLink } from '@/lib/admin/retailerBench';
import { api } from '@korvanta/api';

import { LinkField } from './LinkField';
import { look, TONES } from '../parts/look';
import { Card } from '../parts/page';
import { CopyMark } from '../parts/rows';
import { ToolButton } from '../parts/ToolButton';
import { useCopyMark } from '../parts/useCopyMark';

/** Makes the link that an ad for a creator's collection points to. */
export function CollectionAdLink() {
  const { copiedId, copy } = useCopyMark(1400);
  const [input, setInput] = useState(collectionLink('361822'));
  const [{ adLink, error }, setOutcome] = useState<{ adLink?: string; error?: string }>({});

  function edit(text: string) {
    setInput(text);
    setOutcome({});
  }

  function generateCollectionRedirect() {
    const link = input.trim();
    if (!isCollectionLink(link)) return setOutcome({ error: COLLECTION_LINK_ERROR });
    setOutcome({
      adLink: api.deeplink.getRedirectUrl({ platform: 'walmart', platform_os: 'web', destination_url: link }),
    });
  }

  return (
    <Card>
      <LinkField
        accessibilityLabel="Collection URL"
        placeholder={collectionLink('...')}
        value={input}
        onChangeText={edit}
      />
      {error && <AlertText style={[look.note, { color: TONES.red.text }]}>{error}</AlertText>}
      <ToolButton
        label="Generate ad URL"
        accessibilityLabel="Generate Walmart collection ad URL"
        icon={LinkIcon}
        onPress={generateCollectionRedirect}
      />
      {adLink && (
        <AppPressable accessibilityRole="button" onPress={() => copy(adLink)} style={look.line}>
          <AppText selectable style={[look.code, look.grow]}>
            {adLink}
          </AppText>
          <CopyMark copied={copiedId !== null} />
        </AppPressable>
      )}
    </Card>
  );
}
